using System;
using System.Threading;
using SkiaSharp;

namespace Engine;

/// <summary>Decodes the pictures of a film on a thread of its own, a few ahead of the one that shows.</summary>
sealed class VideoDecoder : IDisposable
{
    const int Ahead = 4;

    readonly VideoFile file;
    readonly Color32[][] pictures = new Color32[Ahead][];
    readonly int[] numbers = new int[Ahead];
    readonly Lock gate = new();
    readonly SemaphoreSlim work = new(0);
    int wanted;
    int shown = -1;
    volatile bool stopped;

    public VideoDecoder(VideoFile file)
    {
        this.file = file;
        for (var i = 0; i < Ahead; i++)
        {
            pictures[i] = new Color32[file.Width * file.Height];
            numbers[i] = -1;
        }
        new Thread(Run) { IsBackground = true, Name = "Video" }.Start();
        work.Release();
    }

    /// <summary>What went wrong, if anything did.</summary>
    public string? Failure { get; private set; }

    /// <summary>The newest picture up to the given one that is ready; null when it shows already. It stays as it is until the next call.</summary>
    public Color32[]? Take(int frame)
    {
        lock (gate)
        {
            wanted = frame;
            var best = -1;
            for (var i = 0; i < Ahead; i++)
                if (numbers[i] >= 0 && numbers[i] <= frame && (best < 0 || numbers[i] > numbers[best])) best = i;
            if (work.CurrentCount == 0) work.Release();
            if (best < 0 || best == shown) return null;
            shown = best;
            return pictures[best];
        }
    }

    public void Dispose()
    {
        stopped = true;
        work.Release();
    }

    void Run()
    {
        try
        {
            while (!stopped)
            {
                if (Next() is var (slot, frame) && slot >= 0)
                {
                    Decode(frame, pictures[slot]);
                    lock (gate) numbers[slot] = frame;
                }
                else work.Wait();
            }
        }
        catch (Exception error)
        {
            if (!stopped) Failure = error.Message;
        }
        file.Dispose();
    }

    /// <summary>The next picture that is missing and a place whose picture nobody needs any more.</summary>
    (int Slot, int Frame) Next()
    {
        lock (gate)
        {
            for (var frame = wanted; frame < Math.Min(wanted + Ahead - 1, file.FrameCount); frame++)
            {
                if (Array.IndexOf(numbers, frame) >= 0) continue;
                for (var slot = 0; slot < Ahead; slot++)
                {
                    if (slot == shown || numbers[slot] >= wanted && numbers[slot] < wanted + Ahead - 1) continue;
                    numbers[slot] = -1;
                    return (slot, frame);
                }
            }
            return (-1, 0);
        }
    }

    unsafe void Decode(int frame, Color32[] into)
    {
        var data = file.ReadFrame(frame);
        if (data.Length == 0) return;
        using var codec = SKCodec.Create(new SKMemoryStream(data)) ?? throw new InvalidOperationException($"picture {frame} is damaged");
        var info = new SKImageInfo(file.Width, file.Height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        fixed (Color32* first = into) codec.GetPixels(info, (nint)first);
    }
}
