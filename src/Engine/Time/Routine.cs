using System;
using System.Collections;
using System.Collections.Generic;

namespace Engine;

/// <summary>A running routine. May have ended by the time the starter gets it.</summary>
public sealed class Routine : IWaitable
{
    const int StepsPerFrame = 1000;

    readonly List<IEnumerator> stack = [];
    IWaitable? wait;
    WaitState state;
    bool stepping;
    bool stopped;

    internal Routine(SceneObject owner, IEnumerator steps)
    {
        Owner = owner;
        stack.Add(steps);
    }

    public bool Done { get; private set; }

    /// <summary>The error that ended it, if one did.</summary>
    public Exception? Error { get; private set; }

    internal SceneObject Owner { get; }

    internal bool WaitsForFrameEnd { get; private set; }

    internal bool Listed { get; set; }

    /// <summary>Ends the routine and runs its clean-up blocks, innermost first. An ended one is left alone.</summary>
    public void Stop()
    {
        if (Done) return;
        stopped = true;
        if (!stepping) End();
    }

    internal void Step()
    {
        if (Done || stepping) return;
        if (wait != null)
        {
            if (!wait.IsOver(ref state)) return;
            wait = null;
            state = default;
        }
        WaitsForFrameEnd = false;
        stepping = true;
        try
        {
            Run();
        }
        catch (Exception error)
        {
            Error = error;
            Log.Exception(error);
            stopped = true;
        }
        stepping = false;
        if (stopped || stack.Count == 0) End();
    }

    void Run()
    {
        for (var steps = 0; !stopped; steps++)
        {
            if (steps == StepsPerFrame)
            {
                Log.Warning($"A routine of {Owner.Name} took {StepsPerFrame} steps in one frame and goes on in the next: {stack[^1]}");
                return;
            }
            var top = stack[^1];
            if (!top.MoveNext())
            {
                stack.RemoveAt(stack.Count - 1);
                Dispose(top);
                if (stack.Count == 0) return;
                continue;
            }
            switch (top.Current)
            {
                case IEnumerator nested:
                    stack.Add(nested);
                    continue;
                case IWaitable next:
                    state = default;
                    next.Begin(ref state);
                    if (next is not WaitSeconds && next.IsOver(ref state)) continue;
                    wait = next;
                    return;
                case WaitFrameEnd:
                    WaitsForFrameEnd = true;
                    return;
                default:
                    return;
            }
        }
    }

    void End()
    {
        if (Done) return;
        Done = true;
        wait = null;
        for (var i = stack.Count - 1; i >= 0; i--) Dispose(stack[i]);
        stack.Clear();
        Routines.Ended(this);
    }

    /// <summary>Only routines written as iterator methods have clean-up blocks; other iterators belong to somebody else.</summary>
    static void Dispose(IEnumerator steps)
    {
        if (steps is not IDisposable disposable || steps.GetType().Name[0] != '<') return;
        try
        {
            disposable.Dispose();
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    void IWaitable.Begin(ref WaitState waiting)
    {
    }

    bool IWaitable.IsOver(ref WaitState waiting) => Done;
}
