using System;
using System.Buffers;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Memory for stored contents on their way to somewhere else: it goes back at once, unlike what the garbage collector knows.</summary>
sealed unsafe class NativeBytes(int length) : MemoryManager<byte>
{
    byte* first = (byte*)NativeMemory.Alloc((nuint)length);

    public override Span<byte> GetSpan() => new(first, length);

    public override MemoryHandle Pin(int elementIndex = 0) => new(first + elementIndex);

    public override void Unpin()
    {
    }

    protected override void Dispose(bool disposing)
    {
        NativeMemory.Free(first);
        first = null;
    }
}
