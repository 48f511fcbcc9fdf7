using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.Threading;

namespace Engine;

/// <summary>Owns the frame. The window program runs it in real time; a test steps it by hand.</summary>
public sealed partial class EngineHost : IDisposable
{
    readonly List<FramePart>[] parts = new List<FramePart>[Enum.GetValues<FramePhase>().Length];
    double steppedTime;
    bool quitting;

    public EngineHost(HostOptions options)
    {
        Options = options;
        MainThread.Claim();
        Log.Reset();
        Lifecycle.Reset();
        SceneObject.ResetEvents();
        World.Reset();
        Routines.Reset();
        Screens.Reset();
        ResetDrawing();
        Layouts.Reset();
        var clock = Stopwatch.StartNew();
        Time.Reset(options.Window ? () => clock.Elapsed.TotalSeconds : () => steppedTime);
        Current = this;
        Reset?.Invoke();
        for (var i = 0; i < parts.Length; i++) parts[i] = [];
        AddParts();
        foreach (var name in options.First) Assets.Foresee(name);
        OpenPlatform();
    }

    /// <summary>The host of the running game.</summary>
    public static EngineHost Current { get; private set; } = null!;

    /// <summary>A new host begins: process-wide values clear themselves.</summary>
    public static event Action? Reset;

    /// <summary>Every two seconds while the device holds more pictures than a screen needs: whoever keeps drawn ones for later gives them up.</summary>
    public static event Action? Crowded;

    public static void RaiseCrowded() => Crowded?.Invoke();

    public HostOptions Options { get; }

    public bool Paused { get; private set; }

    /// <summary>Adds a room of the engine to the frame.</summary>
    public T Add<T>(T part) where T : FramePart
    {
        parts[(int)part.Phase].Add(part);
        return part;
    }

    /// <summary>One whole frame of the given length in seconds.</summary>
    public void Step(float seconds = 1 / 30f)
    {
        if (Paused || quitting) return;
        steppedTime += seconds;
        Time.Advance(seconds);
        MainThread.RunPosted();
        Run(FramePhase.Input);
        // The window may have been minimised just now.
        if (Paused || quitting) return;
        Lifecycle.RunStarts();
        Lifecycle.RunUpdates();
        Routines.Step();
        // The game may have ended itself: nothing is there any more to go on with.
        if (quitting) return;
        Run(FramePhase.Tweens);
        Run(FramePhase.Animation);
        Lifecycle.RunStarts();
        Lifecycle.RunLateUpdates();
        if (quitting) return;
        Run(FramePhase.Layout);
        Run(FramePhase.Draw);
        Routines.StepFrameEnd();
        Run(FramePhase.Present);
    }

    /// <summary>Steps until the condition holds; false when both the game's clock and the real one have used up the time.</summary>
    public bool StepUntil(Func<bool> condition, float seconds = 5, float step = 1 / 30f)
    {
        var started = Stopwatch.GetTimestamp();
        for (var passed = 0f; !condition(); passed += step)
        {
            if (passed > seconds && Stopwatch.GetElapsedTime(started).TotalSeconds > seconds) return false;
            Step(step);
            Thread.Sleep(1);
        }
        return true;
    }

    /// <summary>Pausing tells all components and stops the frames; the world outside goes on.</summary>
    public void SetPaused(bool paused)
    {
        if (Paused == paused) return;
        Paused = paused;
        foreach (var list in parts)
            foreach (var part in list) part.Pause(paused);
        Lifecycle.Tell(Hook.Pause, paused);
    }

    /// <summary>The system asks to free memory.</summary>
    public void RaiseLowMemory()
    {
        GlyphAtlas.GiveUp();
        Graphics?.GiveUpUnseen();
        Lifecycle.Tell(Hook.LowMemory);
    }

    public bool HasQuit => quitting;

    public void Quit()
    {
        if (quitting) return;
        quitting = true;
        Lifecycle.Tell(Hook.Quit);
        foreach (var list in parts)
            foreach (var part in list) Guard.Run(part.Quit);
        CloseGraphics();
    }

    public void Dispose() => Quit();

    void Run(FramePhase phase)
    {
        var list = parts[(int)phase];
        for (var i = 0; i < list.Count; i++)
        {
            try
            {
                list[i].Step(this);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }
}
