using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A long list of items of one size, in rows or columns. It makes as many items as fill its window, and one set more.</summary>
public abstract partial class ScrollList<T> : BaseScript, IUiComponent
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
    [Layout] int _triggerThreshold = 400;

    readonly List<ScrollListItem<T>> _items = [];
    readonly List<T> _itemsData = [];
    UiRect _content = null!;
    float _scrollLength;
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

    public void InsertAt(int index, IEnumerable<T> records)
    {
        Release(index);
        _itemsData.InsertRange(index, records.ToList());
        UpdateBasics(true);
        UpdateItems();
    }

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
        _itemsData.Clear();
        UpdateBasics(isNotifyWhenDestroyItem);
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
        var (set, place) = Math.DivRem(itemDataIndex, _itemsPerSet);
        return IsVertical
            ? new Vector3(place * (_itemSize.X + _itemMargin.X), -(_padding.Y + _itemMargin.Y + set * _setSize), 0)
            : new Vector3(_padding.X + _itemMargin.X + set * _setSize, place * (_itemSize.Y + _itemMargin.Y) * (_upDown == ScrollListUpDown.Up ? 1 : -1), 0);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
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
        foreach (var item in _items)
            if (item.dataIndex >= index) item.ClearData();
    }

    float Along(Vector2 value) => IsVertical ? value.Y : value.X;
}
