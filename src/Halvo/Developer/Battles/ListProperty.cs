/*
 * A Collection whose four overrides call a handler after the change is made, so that a listener
 * already sees the new content. Adding, inserting, removing, clearing and setting by index all
 * pass through them.
 */
using System;
using System.Collections.Generic;
using System.Collections.ObjectModel;

namespace Halvo;

/// <summary>A list that tells after each change.</summary>
public sealed class ListProperty<T> : Collection<T>
{
    readonly Action? onChange;

    public ListProperty(Action? onChange) => this.onChange = onChange;

    /// <summary>Works on the given list itself.</summary>
    public ListProperty(IList<T> list, Action? onChange) : base(list) => this.onChange = onChange;

    /// <summary>Empty, with room for so many.</summary>
    public ListProperty(int count) : base(new List<T>(count)) { }

    protected override void ClearItems()
    {
        // Read before the items go. Clearing three items tells once, clearing an empty list not at
        // all.
        var hadAny = Count > 0;
        base.ClearItems();
        if (hadAny) onChange?.Invoke();
    }

    protected override void InsertItem(int index, T item)
    {
        base.InsertItem(index, item);
        onChange?.Invoke();
    }

    protected override void RemoveItem(int index)
    {
        base.RemoveItem(index);
        onChange?.Invoke();
    }

    protected override void SetItem(int index, T item)
    {
        base.SetItem(index, item);
        // Tells even if the new item equals the old one.
        onChange?.Invoke();
    }
}
