using System.Collections;
using System.Collections.Generic;

namespace Engine;

/// <summary>Steps all routines once a frame, in the order in which they finished their first step.</summary>
public static class Routines
{
    static readonly List<Routine> running = [];
    static SceneObject? host;

    /// <summary>Starts a routine on a hidden object that lives as long as the program.</summary>
    public static Routine Start(IEnumerator steps) => Start(Host, steps);

    /// <summary>Starts a routine that ends with the object's deactivation.</summary>
    public static Routine Start(SceneObject owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        if (!owner.ActiveInHierarchy)
        {
            Log.Error($"A routine cannot start on {owner.Name}, which is not active: {steps}");
            routine.Stop();
            return routine;
        }
        (owner.Routines ??= []).Add(routine);
        routine.Step();
        if (!routine.Done)
        {
            running.Add(routine);
            routine.Listed = true;
        }
        return routine;
    }

    static SceneObject Host
    {
        get
        {
            if (!host.IsGone()) return host;
            host = new SceneObject("RoutineHost") { HideFlags = HideFlags.Hidden | HideFlags.NotUnloaded };
            World.KeepAlive(host);
            return host;
        }
    }

    internal static void Step()
    {
        var count = running.Count;
        for (var i = 0; i < count; i++)
            if (!running[i].WaitsForFrameEnd) running[i].Step();
        Sweep();
    }

    internal static void StepFrameEnd()
    {
        var count = running.Count;
        for (var i = 0; i < count; i++)
            if (running[i].WaitsForFrameEnd) running[i].Step();
        Sweep();
    }

    internal static void StopAll(SceneObject owner)
    {
        if (owner.Routines is not { Count: > 0 } list) return;
        for (var i = list.Count - 1; i >= 0; i--)
            if (i < list.Count) list[i].Stop();
    }

    internal static void Ended(Routine routine) => routine.Owner.Routines?.Remove(routine);

    internal static void Reset()
    {
        running.Clear();
        host = null;
    }

    static void Sweep()
    {
        var kept = 0;
        for (var i = 0; i < running.Count; i++)
            if (!running[i].Done) running[kept++] = running[i];
        running.RemoveRange(kept, running.Count - kept);
    }
}
