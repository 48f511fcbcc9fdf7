using System;
using System.Diagnostics;
using Engine;

namespace Halvo.Desktop;

/// <summary>Writes into the log how long the player has waited for the first picture.</summary>
internal sealed class StartClock() : FramePart(FramePhase.Present)
{
    bool isDone;

    public override void Step(EngineHost host)
    {
        if (isDone || World.Find<SplashAnimation>() is not { isPlaying: true }) return;
        isDone = true;
        using var process = Process.GetCurrentProcess();
        Log.Info($"First picture after {(DateTime.Now - process.StartTime).TotalMilliseconds:0} ms, {process.TotalProcessorTime.TotalMilliseconds:0} ms of work.");
    }
}
