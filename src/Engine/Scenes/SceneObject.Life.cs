using System;

namespace Engine;

/// <summary>How a tree wakes, is switched on and off, and ends. Hooks run for parents first.</summary>
public sealed partial class SceneObject
{
    void RefreshActive()
    {
        var now = active && !Asleep && (Parent == null || Parent.ActiveInHierarchy);
        if (now == ActiveInHierarchy) return;
        if (!now) OnLeaving(null);
        SetActiveInHierarchy(now);
        TreeChanged();
        RunSwitchHooks();
    }

    void SetActiveInHierarchy(bool value)
    {
        ActiveInHierarchy = value;
        foreach (var child in Children)
            if (child.active && !child.Asleep) child.SetActiveInHierarchy(value);
    }

    /// <summary>Enable or disable hooks of the whole subtree, parents first.</summary>
    void RunSwitchHooks()
    {
        for (var i = 0; i < components.Count; i++) Lifecycle.Refresh(components[i]);
        if (!ActiveInHierarchy) Engine.Routines.StopAll(this);
        foreach (var child in Children) child.RunSwitchHooks();
    }

    /// <summary>Creation hooks for the whole tree, then enabling.</summary>
    internal void Wake()
    {
        MarkAwake();
        SetActiveInHierarchy(active && (Parent == null || Parent.ActiveInHierarchy));
        TreeChanged();
        RunCreateHooks();
        MarkWaking(false);
        if (!Gone) RunSwitchHooks();
    }

    void MarkAwake()
    {
        Asleep = false;
        Waking = true;
        foreach (var child in Children) child.MarkAwake();
    }

    void MarkWaking(bool value)
    {
        Waking = value;
        foreach (var child in Children) child.MarkWaking(value);
    }

    void MarkAsleep()
    {
        Asleep = true;
        ActiveInHierarchy = false;
        foreach (var child in Children) child.MarkAsleep();
    }

    void RunCreateHooks()
    {
        for (var i = 0; i < components.Count; i++) Lifecycle.Create(components[i]);
        foreach (var child in Children) child.RunCreateHooks();
    }

    /// <summary>Ends the whole tree at once: hooks, routines, parent, and <c>IsGone()</c> for ever after.</summary>
    public override void Destroy()
    {
        if (ending || Gone) return;
        MarkEnding();
        OnLeaving(null);
        RunDisableHooks();
        RunEnd();
        TreeChanged();
        if (Parent != null) Parent.children.Remove(this);
        else World.Remove(this);
        Parent = null;
        Placement.Above = null;
    }

    void MarkEnding()
    {
        ending = true;
        foreach (var component in components) component.Ending = true;
        foreach (var child in Children) child.MarkEnding();
    }

    void RunDisableHooks()
    {
        for (var i = 0; i < components.Count; i++) Lifecycle.Refresh(components[i]);
        Engine.Routines.StopAll(this);
        foreach (var child in Children) child.RunDisableHooks();
    }

    void RunEnd()
    {
        for (var i = 0; i < components.Count; i++) Lifecycle.End(components[i]);
        foreach (var child in Children) child.RunEnd();
        ActiveInHierarchy = false;
        MarkGone();
    }

    /// <summary>Told before an object (component null) or a component goes or is switched off: pointers held there end their drags first.</summary>
    internal static event Action<SceneObject, Component?>? Leaving;

    internal void OnLeaving(Component? component) => Leaving?.Invoke(this, component);

    internal static void ResetEvents() => Leaving = null;
}
