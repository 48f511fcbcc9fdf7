/*
 * Gives the records within the window a row and takes it back when they leave.
 * UpdateScrollListItems gets the range from FindVisible, hands rows outside it to Return and fills
 * new indexes through Obtain. Idle rows wait in one stack per template, and Make copies the
 * template when that stack is empty. didDisplayDataRange has to agree with the rows in _items,
 * because indexes inside it are taken as already shown.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Halvo;

public abstract partial class ResizableScrollList<T>
{
    readonly List<ResizableScrollListItem<T>> _items = [];
    readonly Dictionary<SceneObject, Stack<ResizableScrollListItem<T>>> _poolingItems = [];

    /// <summary>Empty ranges have their end before their start.</summary>
    public Range? didDisplayDataRange { get; private set; }

    /// <summary>The rows in use, in no order.</summary>
    public IReadOnlyList<ResizableScrollListItem<T>> instantiatedItems => _items;

    /// <summary>The rows in use, in the order of their records: a new list.</summary>
    public List<ResizableScrollListItem<T>> displayedItems => [.. _items.Where(static item => item.dataIndex != null).OrderBy(static item => item.dataIndex)];

    /// <summary>An idle row for the record, or a new one.</summary>
    protected virtual ResizableScrollListItem<T> Obtain(T data)
    {
        var template = data.itemPrefab ?? throw new InvalidOperationException("error: itemPrefab is null.");
        var item = Pool(template).TryPop(out var idle) ? idle : Make(template);
        _items.Add(item);
        return item;
    }

    /// <summary>
    /// Clearing leaves itemPrefab set, so the row finds the stack of its own template again.
    /// </summary>
    protected virtual void Return(ResizableScrollListItem<T> item)
    {
        _items.Remove(item);
        item.ClearData();
        Pool(item.itemPrefab!).Push(item);
    }

    /// <summary>Makes rows ahead of the first records.</summary>
    public void Prepare(SceneObject template, int amount = 1)
    {
        for (var i = 0; i < amount; i++)
        {
            var item = Make(template);
            item.OnHideItem();
            Pool(template).Push(item);
        }
    }

    public void RecycleAllItems()
    {
        // Without this, the next update would see an unchanged range and leave it without rows.
        didDisplayDataRange = null;
        while (_items.Count > 0) Return(_items[0]);
    }

    /// <summary>Gives every record within sight a row. The list does it by itself whenever the content moves; after a jump it may be done at once.</summary>
    public void UpdateScrollListItems()
    {
        if (_itemsData.Count == 0) return;
        if (FindVisible() is not { } visible)
        {
            RecycleAllItems();
            return;
        }
        if (visible == didDisplayDataRange) return;
        // Runs backwards because Return takes the row out of this list.
        for (var i = _items.Count - 1; i >= 0; i--)
            if (_items[i].dataIndex is { } index && !visible.Contain(index)) Return(_items[i]);
        for (var i = visible.start; i <= visible.end; i++)
        {
            // These kept their rows. From 3..7 to 5..9, rows 3 and 4 are returned and only 8 and 9
            // are filled.
            if (didDisplayDataRange?.Contain(i) == true) continue;
            var record = _itemsData[i];
            Obtain(record.data).UpdateData(i, record.data, record.position, record.size);
        }
        if (_shouldSortSiblingIndex)
        {
            _items.Sort(static (a, b) => a.dataIndex.GetValueOrDefault() - b.dataIndex.GetValueOrDefault());
            for (var i = 0; i < _items.Count; i++) _items[i].Object.SiblingIndex = i;
        }
        didDisplayDataRange = visible;
    }

    Range? FindVisible()
    {
        var window = Length(scrollRect.Viewport!.Size);
        // The vertical position is 1 at the top, hence the reversal. With content 1000, window 400
        // and position 0.75, the window covers 150 to 550.
        var start = (Length(Content.Size) - window) * (IsVertical ? 1 - scrollRect.VerticalPosition : scrollRect.HorizontalPosition);
        var (first, last) = (-1, -1);
        for (var i = 0; i < _itemsData.Count; i++)
        {
            var record = _itemsData[i];
            var lead = IsVertical ? -record.position.Y : record.position.X;
            // The first record whose end reaches the window; below, the last one that begins
            // before the window ends. Touching the edge counts.
            if (first < 0 && lead + Length(record.size) >= start) first = i;
            if (lead <= start + window) last = i;
        }
        // In a gap wider than the window, last is first - 1: a range that holds nothing.
        return first < 0 || last < 0 ? null : new Range(first, last);
    }

    Stack<ResizableScrollListItem<T>> Pool(SceneObject template)
    {
        if (!_poolingItems.TryGetValue(template, out var pool)) _poolingItems[template] = pool = new Stack<ResizableScrollListItem<T>>();
        return pool;
    }

    ResizableScrollListItem<T> Make(SceneObject template)
    {
        var made = SceneObject.Instantiate(template, Content.Object);
        if (made.Get<ResizableScrollListItem<T>>() is not { } item)
        {
            // Destroyed before the throw, so that a template without the row component leaves no
            // copy in the content.
            made.Destroy();
            throw new InvalidOperationException("error: itemPrefab has not ReusableScrollRectItem<T> component.");
        }
        item.Initialize(this, template);
        return item;
    }
}
