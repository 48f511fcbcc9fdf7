/*
 * Keeps a tween's callbacks in one list tagged by event, created on the first Add and filtered by
 * Run.
 */
using System;
using System.Collections.Generic;

namespace Engine;

internal enum TweenEvent
{
    Begin,
    Update,
    Complete,
    End,
}

/// <summary>The handlers of one tween, in the order in which they were added.</summary>
internal struct TweenHandlers
{
    List<(TweenEvent Event, Action Action)>? list;

    public void Add(TweenEvent kind, Action action, bool replace = false)
    {
        list ??= [];
        if (replace) list.RemoveAll(handler => handler.Event == kind);
        list.Add((kind, action));
    }

    public readonly void Run(TweenEvent kind)
    {
        if (list == null) return;
        // Handlers added by a running handler wait for the next Run; the second bound covers a
        // replace that shortens the list.
        var count = list.Count;
        for (var i = 0; i < count && i < list.Count; i++)
            if (list[i].Event == kind) Guard.Run(list[i].Action);
    }
}
