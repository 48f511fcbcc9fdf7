using System;
using System.Runtime.InteropServices;
using System.Threading;

namespace Engine;

/// <summary>
/// The pixels of a picture on their way to the device, with its smaller sizes. They are large and soon gone, and their memory goes back
/// to the system at once: the garbage collector would keep as much as the busiest moment needed.
/// </summary>
sealed unsafe class PixelBlock : IDisposable
{
    readonly int width;
    readonly int height;
    Color32* first;

    public PixelBlock(int width, int height)
    {
        (this.width, this.height) = (width, height);
        var count = 0;
        for (var size = 0; size <= SmallerSizes.Count; size++) count += Width(size) * Height(size);
        first = (Color32*)NativeMemory.Alloc((nuint)count, (nuint)sizeof(Color32));
    }

    ~PixelBlock() => Free();

    /// <summary>The whole picture is size 0, its half 1.</summary>
    public Span<Color32> this[int size]
    {
        get
        {
            ObjectDisposedException.ThrowIf(first == null, this);
            var start = first;
            for (var before = 0; before < size; before++) start += Width(before) * Height(before);
            return new Span<Color32>(start, Width(size) * Height(size));
        }
    }

    public int Width(int size) => Math.Max(1, width >> size);

    public int Height(int size) => Math.Max(1, height >> size);

    public void Dispose()
    {
        Free();
        GC.SuppressFinalize(this);
    }

    /// <summary>Once, whoever comes first: freed twice, it would take somebody else's memory along.</summary>
    void Free()
    {
        fixed (Color32** place = &first) NativeMemory.Free((void*)Interlocked.Exchange(ref *(nint*)place, 0));
    }
}
