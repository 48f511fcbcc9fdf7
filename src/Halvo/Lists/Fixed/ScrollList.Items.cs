/*
 * Keeps a small set of items moving over a long list of records. UpdateBasics measures the content
 * and fits the number of items to the window; UpdateItems then hands the visible records to items
 * that are idle or out of sight. Scrolling needs only UpdateItems, but a change in the records
 * needs both, in this order.
 */
using System;
using System.Numerics;
using Engine;

namespace Halvo;

public abstract partial class ScrollList<T>
{
    /// <summary>The length of the content, and as many items as the window needs.</summary>
    public void UpdateBasics(bool isNotifyWhenDestroyItem)
    {
        // Rounds up: 7 records in sets of 3 give (7 + 2) / 3 = 3 sets. _itemsPerSet must be at
        // least 1.
        var sets = (_itemsData.Count + _itemsPerSet - 1) / _itemsPerSet;
        _setSize = Along(_itemSize) + Along(_itemMargin);
        var length = Along(_lastPadding) + sets * _setSize + Along(_itemMargin) + Along(_padding);
        _content.SizeDelta = IsVertical ? _content.SizeDelta with { Y = length } : _content.SizeDelta with { X = length };
        var window = Along(scrollRect.Viewport!.Size);
        _scrollLength = length - window;

        // The extra set covers a window that cuts a set at both edges. With a window of 250 and
        // sets of 110, a scroll of 100 shows 100 to 350, which touches 4 sets although 250 / 110
        // rounds up to 3.
        var needed = Math.Min((int)MathF.Ceiling(window / _setSize) + 1, sets) * _itemsPerSet;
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
        var start = part * _scrollLength - Along(_itemMargin) - Along(_padding);
        var first = Math.Max(_itemsPerSet * (int)MathF.Floor(start / _setSize), 0);
        var last = Math.Min(first + _items.Count - 1, _itemsData.Count - 1);
        var free = 0;
        for (var index = first; index <= last; index++)
        {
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
        // Distance still to scroll: at a vertical position of 0.1, with content of 3250 and a
        // window of 250, 300 are left, which is below a threshold of 400.
        var left = (IsVertical ? position.Y : 1 - position.X) * (Along(_content.Size) - Along(scrollRect.Viewport!.Size));
        if (_itemsData.Count > 0 && left < _triggerThreshold) onReachingEnd.Raise();
    }
}
