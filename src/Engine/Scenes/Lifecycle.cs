/*
 * Drives components through their hooks and keeps the lists that the frame phases run over. Create
 * gives a component its wake number, Refresh compares what its switches ask for with Running and
 * calls the enable or disable hook on a difference, and Destroy and End take it down. A component
 * that begins to run is queued for RunStarts, and the update phases pass over it until it has
 * started. The state is static and unlocked, so calls must not overlap between threads.
 */
using System.Collections.Generic;

namespace Engine;

/// <summary>Wakes, starts, updates and ends components.</summary>
internal static class Lifecycle
{
    static readonly PhaseList updates = new(Hook.Update);
    static readonly PhaseList lateUpdates = new(Hook.LateUpdate);
    static readonly PhaseList notices = new(Hook.Pause);
    static List<Component> starts = [];
    static List<Component> startsInProgress = [];
    static long wakeCount;

    /// <summary>The object whose creation hook is running.</summary>
    public static SceneObject? Maker { get; private set; }

    public static void Reset()
    {
        updates.Clear();
        lateUpdates.Clear();
        notices.Clear();
        starts.Clear();
        startsInProgress.Clear();
        Maker = null;
    }

    public static void Create(Component component)
    {
        if (component.Created || component.Ending) return;
        // Set before the hook runs, so that EnsureCreated called from inside it returns at once
        // instead of recursing.
        component.Created = true;
        component.WakeNumber = ++wakeCount;
        if (!component.Hooks.Has(Hook.Create)) return;
        // Creation hooks can nest when one adds further components, so the earlier maker is put
        // back afterwards.
        var before = Maker;
        Maker = component.Object;
        component.Call(Hook.Create);
        Maker = before;
    }

    /// <summary>Brings the hooks of one component in line with its switches.</summary>
    public static void Refresh(Component component)
    {
        var wanted = component is { Created: true, Enabled: true, Ending: false } && component.Object.ActiveInHierarchy && !component.Object.Waking;
        if (wanted == component.Running) return;
        // Switched before the hook, so that a Refresh from inside it finds the state already
        // reached and does not call it again.
        component.Running = wanted;
        var hooks = component.Hooks;
        if (wanted)
        {
            updates.Add(component);
            lateUpdates.Add(component);
            // A component disabled and enabled again before its start is queued twice; RunStarts
            // skips the second entry because Started is set by then.
            if (!component.Started) starts.Add(component);
            if (hooks.Has(Hook.Enable)) component.Call(Hook.Enable);
        }
        else
        {
            updates.Remove(component);
            lateUpdates.Remove(component);
            if (hooks.Has(Hook.Disable)) component.Call(Hook.Disable);
        }
    }

    public static void Destroy(Component component)
    {
        if (component.Ending || component is Placement) return;
        // From here on Refresh wants the component off whatever its switches say, and a second
        // Destroy returns at once.
        component.Ending = true;
        component.Object.OnLeaving(component);
        End(component);
        component.Object.Detach(component);
    }

    /// <summary>Disable and destroy hooks, then gone.</summary>
    public static void End(Component component)
    {
        Refresh(component);
        if (component.Created && component.Hooks.Has(Hook.Destroy)) component.Call(Hook.Destroy);
        component.MarkGone();
    }

    public static void RunStarts()
    {
        (starts, startsInProgress) = (startsInProgress, starts);
        // After the swap, a start hook that enables another component adds to the other list: this
        // loop is not disturbed, and the newcomer starts in the next RunStarts.
        foreach (var component in startsInProgress)
        {
            if (component.Started || !component.Running) continue;
            component.Started = true;
            if (component.Hooks.Has(Hook.Start)) component.Call(Hook.Start);
        }
        startsInProgress.Clear();
    }

    public static void RunUpdates() => updates.Run();

    public static void RunLateUpdates() => lateUpdates.Run();

    /// <summary>Pause, quit and low memory reach every component that has woken, also inactive ones.</summary>
    public static void Tell(Hook hook, bool argument = false)
    {
        // Gathered first, since a hook may add or destroy components; Gone is tested in the loop
        // for those that ended meanwhile.
        var list = new List<Component>();
        World.Collect(list);
        foreach (var component in list)
            if (component is { Created: true, Gone: false } && component.Hooks.Has(hook)) component.Call(hook, argument);
    }
}
