/*
 * Shows a long list of records with few items by reusing those that scroll out of sight. Each
 * change of the records takes the same path: Release empties the items whose index will shift, the
 * data changes, UpdateBasics fits content length and item count, and UpdateItems fills the free
 * items. Scrolling enters through OnValueChanged and only refills. An item's place in _items says
 * nothing about its record; dataIndex alone links the two.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A long list of items of one size, in rows or columns. It makes as many items as fill its window, and one set more.</summary>
public abstract class ScrollList<T> : BaseScript, IUiComponent
{
    [Layout] ScrollView? _scrollRect = null;
    [Layout] ScrollListDirection _direction = ScrollListDirection.Vertical;
    [Layout] ScrollListUpDown _upDown = ScrollListUpDown.Up;
    [Layout] Template? _itemPrefab = null;
    [Layout] Vector2 _itemSize = default;
    [Layout] Vector2 _itemMargin = default;

    /// <summary>Items side by side across the direction.</summary>
    [Layout] int _itemsPerSet = 1;

    [Layout] Vector2 _padding = default;
    [Layout] Vector2 _lastPadding = default;
    /// <summary>
    /// Remaining distance, in units of the content, below which onReachingEnd is raised.
    /// </summary>
    [Layout] int _triggerThreshold = 400;

    readonly List<ScrollListItem<T>> _items = [];
    readonly List<T> _itemsData = [];
    UiRect _content = null!;
    /// <summary>
    /// Content length minus window, set by UpdateBasics. UpdateItems multiplies the scroll position
    /// by it to get a distance.
    /// </summary>
    float _scrollLength;
    /// <summary>
    /// Item plus margin along the direction. It must be above 0, because the item count and the
    /// first visible set are found by dividing by it.
    /// </summary>
    float _setSize;

    /// <summary>The end is near; raised at every step there.</summary>
    [Layout] public ScrollListEvent onReachingEnd { get; private set; } = new();

    public int itemsCount => _itemsData.Count;

    public ScrollView scrollRect => _scrollRect!;

    protected IReadOnlyList<ScrollListItem<T>> Items => _items;

    protected UiRect Content => _content;

    protected bool IsVertical => _direction == ScrollListDirection.Vertical;

    protected Vector2 ItemSize => _itemSize;

    public void Append(IEnumerable<T> records) => InsertAt(_itemsData.Count, records);

    public void Prepend(IEnumerable<T> records) => InsertAt(0, records);

    /// <summary>
    /// Inserting at 2 while 0 to 5 are shown empties the items of 2 to 5 and leaves 0 and 1 alone.
    /// The index may run from 0 to itemsCount.
    /// </summary>
    public void InsertAt(int index, IEnumerable<T> records)
    {
        Release(index);
        // ToList reads the whole sequence before the list changes, so records may even be derived
        // from this list's own data.
        _itemsData.InsertRange(index, records.ToList());
        UpdateBasics(true);
        UpdateItems();
    }

    /// <summary>
    /// The range must lie within the records, or RemoveRange throws. Items before the index keep
    /// what they show.
    /// </summary>
    public void RemoveAt(int index, int count)
    {
        Release(index);
        _itemsData.RemoveRange(index, count);
        UpdateBasics(true);
        UpdateItems();
    }

    public void Clear(bool isNotifyWhenDestroyItem)
    {
        if (_content.IsGone()) return;
        // Without records UpdateBasics needs 0 items and destroys those it has; the flag decides
        // whether OnWillItemDestroy is called first.
        _itemsData.Clear();
        UpdateBasics(isNotifyWhenDestroyItem);
        // The start is 1 for a vertical list, whose position counts from the bottom, and 0 for a
        // horizontal one.
        if (IsVertical) scrollRect.VerticalPosition = 1;
        else scrollRect.HorizontalPosition = 0;
    }

    public void RecycleAllItems()
    {
        foreach (var item in _items) item.ClearData();
    }

    /// <summary>Where the item of a record lies in the content.</summary>
    public Vector3 GetItemPosition(int itemDataIndex)
    {
        // With 3 per set, record 7 is set 2, place 1. For items of 100, margins of 10 and a
        // padding of 20, a vertical list puts it at x = 110, y = -(20 + 10 + 220) = -250.
        var (set, place) = Math.DivRem(itemDataIndex, _itemsPerSet);
        return IsVertical
            ? new Vector3(place * (_itemSize.X + _itemMargin.X), -(_padding.Y + _itemMargin.Y + set * _setSize), 0)
            : new Vector3(_padding.X + _itemMargin.X + set * _setSize, place * (_itemSize.Y + _itemMargin.Y) * (_upDown == ScrollListUpDown.Up ? 1 : -1), 0);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Without both references the list stays unprepared: no content, no items and no scroll
        // listener.
        if (_scrollRect == null || _itemPrefab == null)
        {
            Debug.LogError("Scroll Rect and Item Prefab must be set for Scroll List to work.");
            return;
        }
        _content = _scrollRect.Content!;
        UpdateBasics(true);
        _scrollRect.OnValueChanged.Add(OnValueChanged);
    }

    protected override void Format()
    {
        Clear(false);
        base.Format();
    }

    /// <summary>The items from an index on give their records up.</summary>
    void Release(int index)
    {
        // An idle item has a null index, which fails the comparison, so it is passed over.
        foreach (var item in _items)
            if (item.dataIndex >= index) item.ClearData();
    }

    float Along(Vector2 value) => IsVertical ? value.Y : value.X;

    /// <summary>The length of the content, and as many items as the window needs.</summary>
    public void UpdateBasics(bool isNotifyWhenDestroyItem)
    {
        var sets = (_itemsData.Count + _itemsPerSet - 1) / _itemsPerSet;
        _setSize = Along(_itemSize) + Along(_itemMargin);
        var length = Along(_lastPadding) + sets * _setSize + Along(_itemMargin) + Along(_padding);
        _content.SizeDelta = IsVertical ? _content.SizeDelta with { Y = length } : _content.SizeDelta with { X = length };
        var window = Along(scrollRect.Viewport!.Size);
        _scrollLength = length - window;

        var needed = Math.Min((int)MathF.Ceiling(window / _setSize) + 1, sets) * _itemsPerSet;
        // With the same number of items, they keep their records and are not redrawn. Any other
        // number ends in RecycleAllItems, so UpdateItems must follow to fill them again.
        if (needed == _items.Count) return;
        while (_items.Count < needed)
        {
            var made = SceneObject.Instantiate(_itemPrefab!, _content.Object);
            if (made.Get<ScrollListItem<T>>() is not { } item)
            {
                Debug.LogError("No ScrollListItem<T> component found on item prefab.");
                made.Destroy();
                return;
            }
            item.scrollList = this;
            _items.Add(item);
        }
        for (var i = needed; i < _items.Count; i++)
        {
            if (isNotifyWhenDestroyItem) _items[i].OnWillItemDestroy();
            _items[i].Object.Destroy();
        }
        _items.RemoveRange(needed, _items.Count - needed);
        RecycleAllItems();
    }

    /// <summary>Gives the records within sight to items that are free.</summary>
    public void UpdateItems()
    {
        var part = IsVertical ? 1 - scrollRect.VerticalPosition : scrollRect.HorizontalPosition;
        // With a scroll length of 1000 and a vertical position of 0.75, 250 are scrolled; less
        // margin 10 and padding 20 that is 220, or set 2 for sets of 110. At 3 per set the first
        // record is 6.
        var start = part * _scrollLength - Along(_itemMargin) - Along(_padding);
        // Near the start the distance falls below 0, and Max holds the index at 0.
        var first = Math.Max(_itemsPerSet * (int)MathF.Floor(start / _setSize), 0);
        var last = Math.Min(first + _items.Count - 1, _itemsData.Count - 1);
        var free = 0;
        for (var index = first; index <= last; index++)
        {
            // A record already on an item is not updated again, so scrolling redraws only what
            // newly comes into sight.
            if (IsShown(index)) continue;
            while (free < _items.Count && _items[free].dataIndex is { } held && held >= first && held <= last) free++;
            if (free == _items.Count) return;
            SetupItem(_items[free++], index);
        }
    }

    public void SetupItem(ScrollListItem<T> item, int itemDataIndex)
    {
        item.Rect.LocalPosition = GetItemPosition(itemDataIndex);
        item.UpdateData(itemDataIndex, _itemsData[itemDataIndex]);
    }

    bool IsShown(int index)
    {
        foreach (var item in _items)
            if (item.dataIndex == index) return true;
        return false;
    }

    void OnValueChanged(Vector2 position)
    {
        UpdateItems();
        var left = (IsVertical ? position.Y : 1 - position.X) * (Along(_content.Size) - Along(scrollRect.Viewport!.Size));
        // An empty list raises nothing. As the event repeats, a listener that loads more must
        // ignore it while a load is running.
        if (_itemsData.Count > 0 && left < _triggerThreshold) onReachingEnd.Raise();
    }
}
