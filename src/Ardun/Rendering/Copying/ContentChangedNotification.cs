/*
 * Keeps weak references to listeners and calls the living ones in the order they joined. Removal
 * during Notify only blanks an entry; a later Notify sweeps out blank and dead ones once the list
 * is long.
 */
using System;
using System.Collections.Generic;

namespace Ardun.Rendering;

/// <summary>Tells listeners that it does not keep alive. A listener may leave while it is told; one that joins hears of the next change.</summary>
public sealed class ContentChangedNotification<T> : INotifyContentChanged<T>
{
    const int MostDeadEntries = 100;

    readonly List<WeakReference<IReceiveContentChanged<T>>?> refs = [];
    bool notifying;

    /// <summary>
    /// A listener added twice is told twice, and RemoveListener takes away one entry.
    /// </summary>
    public void AddListener(IReceiveContentChanged<T> listener) => refs.Add(new WeakReference<IReceiveContentChanged<T>>(listener));

    public void RemoveListener(IReceiveContentChanged<T> listener)
    {
        var index = refs.FindIndex(entry => entry != null && entry.TryGetTarget(out var target) && ReferenceEquals(target, listener));
        if (index < 0) return;
        // Removing the entry now would shift the later ones, and the loop in Notify would skip a
        // listener.
        if (notifying) refs[index] = null;
        else refs.RemoveAt(index);
    }

    public void Notify(T content, object? parameter = null)
    {
        var hasDead = false;
        notifying = true;
        try
        {
            // The count is fixed beforehand, so listeners added meanwhile are not reached.
            for (int i = 0, count = refs.Count; i < count; i++)
            {
                if (refs[i] is { } entry && entry.TryGetTarget(out var listener)) listener.OnContentChanged(content, parameter);
                else hasDead = true;
            }
        }
        finally
        {
            notifying = false;
        }
        if (hasDead && refs.Count > MostDeadEntries) refs.RemoveAll(entry => entry == null || !entry.TryGetTarget(out _));
    }
}
