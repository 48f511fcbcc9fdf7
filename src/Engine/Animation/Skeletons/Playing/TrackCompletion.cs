using System;

namespace Engine;

/// <summary>The end of a pass of a motion. A routine that yields it goes on after the next one, or when the motion is replaced.</summary>
public sealed class TrackCompletion : IWaitable
{
    readonly TrackEntry entry;
    Action<TrackEntry>? listeners;

    internal TrackCompletion(TrackEntry entry) => this.entry = entry;

    public void Add(Action<TrackEntry> listener) => listeners += listener;

    internal void Raise()
    {
        if (listeners == null) return;
        foreach (var listener in Delegate.EnumerateInvocationList(listeners)) Guard.Run(listener, entry);
    }

    void IWaitable.Begin(ref WaitState state) => state.Number = entry.Passes;

    bool IWaitable.IsOver(ref WaitState state) => entry.Passes > state.Number || entry.IsReplaced || entry.IsComplete;
}
