using System;
using System.Diagnostics;
using Engine;

namespace Halvo.Desktop.Bench;

/// <summary>Whole frames in milliseconds, picture and swap included.</summary>
/// <param name="Engine">The median without waiting for the picture to be complete.</param>
/// <param name="Bytes">Managed memory allocated in a frame, on average.</param>
public readonly record struct FrameFigures(double Median, double Slow, double Best, double Engine, long Bytes, int DrawCalls)
{
    public static FrameFigures Measure(EngineHost host, int frames = 300, int before = 60)
    {
        for (var i = 0; i < before; i++)
        {
            host.Step();
            host.FinishPicture();
        }
        var whole = new double[frames];
        var own = new double[frames];
        var calls = host.DrawCalls;
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < frames; i++)
        {
            var start = Stopwatch.GetTimestamp();
            host.Step();
            own[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            host.FinishPicture();
            whole[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        Array.Sort(whole);
        Array.Sort(own);
        return new FrameFigures(whole[frames / 2], whole[frames * 9 / 10], whole[0], own[frames / 2], bytes / frames, (host.DrawCalls - calls) / frames);
    }
}
