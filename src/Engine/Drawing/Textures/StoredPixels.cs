using System;
using System.IO;
using System.Runtime.InteropServices;
using System.Threading;
using System.Threading.Tasks;

namespace Engine;

/// <summary>The pixels of a picture in a pack, read as fine as the window shows them. What nobody looks at need not lie in memory.</summary>
/// <param name="width">Of the picture; its stored pixels are <paramref name="density"/> times as many.</param>
/// <param name="height">Of the picture.</param>
/// <param name="density">Stored pixels for each of the picture, in each direction.</param>
/// <param name="read">Fetches what is stored, on any thread.</param>
sealed class StoredPixels(int width, int height, int density, Func<PixelRows> read)
{
    /// <summary>Bytes that may wait for their first drawing. More is read when it is drawn: of what a screen holds, much stays hidden.</summary>
    const long MostAhead = 48 << 20;

    static long allAhead;

    Errand? ahead;

    /// <summary>Premultiplied pixels from the bottom, and their smaller sizes.</summary>
    public readonly record struct Reading(PixelBlock Pixels, bool IsOpaque, float Fineness);

    sealed record Errand(Task<Reading> Reading, long Size);

    /// <summary>Real pixels for each of the picture's: never fewer than it has, never more than are stored.</summary>
    public float Fineness => Math.Clamp(Screen.Sharpness, 1, density);

    /// <summary>Reads on another thread for a page that is drawn now or perhaps soon, and leaves it where the device fetches it.</summary>
    public void Begin(TexturePage page, bool isDrawn)
    {
        if (ahead != null || !isDrawn && Interlocked.Read(ref allAhead) > MostAhead) return;
        var reading = new Task<Reading>(() =>
        {
            var read = Read();
            TexturePage.Waiting.Enqueue(page);
            return read;
        });
        var errand = new Errand(reading, (long)(width * height * Fineness * Fineness) * sizeof(uint));
        if (Interlocked.CompareExchange(ref ahead, errand, null) != null) return;
        Interlocked.Add(ref allAhead, errand.Size);
        reading.Start(TaskScheduler.Default);
    }

    public bool IsBegun => ahead != null;

    public Reading Take()
    {
        if (End()?.GetAwaiter().GetResult() is not { } known) return Read();
        if (known.Fineness == Fineness) return known;
        // The window has got another size since then.
        known.Pixels.Dispose();
        return Read();
    }

    public void Forget() => End()?.ContinueWith(static read => read.Result.Pixels.Dispose(), TaskScheduler.Default);

    Task<Reading>? End()
    {
        if (Interlocked.Exchange(ref ahead, null) is not { } errand) return null;
        Interlocked.Add(ref allAhead, -errand.Size);
        return errand.Reading;
    }

    /// <summary>A damaged picture is reported and shows nothing, but keeps its size: what uses it goes on.</summary>
    Reading Read()
    {
        var fineness = Fineness;
        var (wide, high) = ((int)MathF.Round(width * fineness), (int)MathF.Round(height * fineness));
        var pixels = new PixelBlock(wide, high);
        try
        {
            using var rows = read();
            PictureSize.Fit(rows, width * density, height * density, MemoryMarshal.Cast<Color32, uint>(pixels[0]), wide, high);
        }
        catch (Exception error) when (error is InvalidDataException or IOException or ObjectDisposedException)
        {
            // When the program has closed its assets, what still stands there shows nothing.
            if (error is not ObjectDisposedException) Log.Error(error.Message);
            pixels[0].Clear();
        }
        SmallerSizes.Fill(pixels);
        return new(pixels, GraphicsDevice.IsOpaque(pixels[0]), fineness);
    }
}
