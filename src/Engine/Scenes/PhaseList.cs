/*
 * Runs one hook over components in wake order, while hooks may add or remove some. Add only queues
 * and Remove leaves a null hole, so neither shifts the list under Run; Settle closes the holes and
 * merges the queue before the next pass. A component added during a pass therefore has its first
 * turn in a later one.
 */
using System.Collections.Generic;

namespace Engine;

/// <summary>The running components that have one hook, in the order in which they woke.</summary>
internal sealed class PhaseList(Hook hook)
{
    static readonly Comparer<Component?> byWaking = Comparer<Component?>.Create((a, b) => a!.WakeNumber.CompareTo(b!.WakeNumber));

    readonly List<Component?> items = [];
    readonly List<Component> added = [];
    bool hasHoles;
    bool running;

    public void Clear()
    {
        items.Clear();
        added.Clear();
        hasHoles = false;
    }

    public void Add(Component component)
    {
        if (component.Hooks.Has(hook)) added.Add(component);
    }

    public void Remove(Component component)
    {
        // A component still waiting in added has no place in items yet, so taking it from the
        // queue is enough.
        if (!component.Hooks.Has(hook) || added.Remove(component)) return;
        var index = items.IndexOf(component);
        if (index < 0) return;
        items[index] = null;
        hasHoles = true;
    }

    public void Run()
    {
        if (running) return;
        Settle();
        running = true;
        for (var i = 0; i < items.Count; i++)
            if (items[i] is { Started: true } component) component.Call(hook);
        running = false;
    }

    void Settle()
    {
        if (hasHoles) items.RemoveAll(static item => item == null);
        hasHoles = false;
        if (added.Count == 0) return;
        var sorted = true;
        foreach (var component in added)
        {
            // Holes are gone by now, so the last item is not null. Number 3 arriving behind 7, as
            // when an older component is enabled again, calls for the sort.
            if (items.Count > 0 && items[^1]!.WakeNumber > component.WakeNumber) sorted = false;
            items.Add(component);
        }
        added.Clear();
        if (!sorted) items.Sort(byWaking);
    }
}
