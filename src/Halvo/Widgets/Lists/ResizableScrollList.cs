using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>
/// A long list of records of any size. Only those within sight have a row, which is used again for others when it leaves.
/// Rows hang from the upper left corner of the content, so their templates have anchor and pivot there.
/// </summary>
public abstract partial class ResizableScrollList<T> : BaseScript where T : class, IResizableScrollListItemData
{
    readonly List<ReusableScrollRectItemDataWithPosition<T>> _itemsData = [];

    [Layout] public ScrollView scrollRect { get; private set; } = null!;
    [Layout] ResizableScrollListDirection _direction = ResizableScrollListDirection.Vertical;
    [Layout] float _firstMargin = 0;
    [Layout] float _itemMargin = 0;
    [Layout] float _lastMargin = 0;
    [Layout] bool _shouldSortSiblingIndex = false;
    [Layout] int _triggerReachingStartThreshold = 200;
    [Layout] int _triggerReachingEndThreshold = 200;

    [Layout] public ResizableScrollListEvent onWillValueChanged { get; private set; } = new();

    [Layout] public ResizableScrollListEvent onDidValueChanged { get; private set; } = new();

    /// <summary>The content is pulled far beyond its start; raised as long as it moves there.</summary>
    [Layout] public ResizableScrollListEvent onReachingStart { get; private set; } = new();

    /// <summary>The content is pulled far beyond its end; raised as long as it moves there.</summary>
    [Layout] public ResizableScrollListEvent onReachingEnd { get; private set; } = new();

    public IReadOnlyList<ReusableScrollRectItemDataWithPosition<T>> itemsData => _itemsData;

    public float firstMargin
    {
        get => _firstMargin;
        set
        {
            _firstMargin = value;
            RebuildLayout();
        }
    }

    public float lastMargin
    {
        get => _lastMargin;
        set
        {
            _lastMargin = value;
            RebuildLayout();
        }
    }

    bool IsVertical => _direction == ResizableScrollListDirection.Vertical;

    UiRect Content => scrollRect.Content!;

    public void Append(IEnumerable<T> records) => InsertAt(_itemsData.Count, records);

    public void Append(IEnumerable<T> records, OffsetParam? offsetParam)
    {
        if (offsetParam == null) Append(records);
        else InsertAtWithOffset(_itemsData.Count, records, offsetParam);
    }

    public void Prepend(IEnumerable<T> records) => InsertAt(0, records);

    /// <summary>The content stays where it is, so what comes in above pushes the visible rows down; see <see cref="InsertAtWithOffset"/>.</summary>
    public void InsertAt(int index, IEnumerable<T> records)
    {
        Insert(index, records);
        UpdateScrollListItems();
    }

    /// <summary>Brings a chosen record to a chosen place of the window.</summary>
    public void InsertAtWithOffset(int index, IEnumerable<T> records, OffsetParam offsetParam)
    {
        Insert(index, records);
        SetContentPosition(offsetParam.dataIndex, offsetParam.itemAnchor, offsetParam.offset, offsetParam.withinViewport);
        UpdateScrollListItems();
    }

    public virtual void RemoveAt(int index, int count)
    {
        for (var i = _items.Count - 1; i >= 0; i--)
            if (_items[i].dataIndex >= index) Return(_items[i]);
        if (didDisplayDataRange is { } shown) didDisplayDataRange = shown with { end = Math.Min(index - 1, shown.end) };
        _itemsData.RemoveRange(index, count);
        RebuildLayout();
    }

    public void ClearData()
    {
        _itemsData.Clear();
        RecycleAllItems();
        UpdateItemsDataRect();
    }

    [Obsolete("The list is emptied with ClearData.", error: true)]
    public void Clear() => ClearData();

    /// <summary>Measures and places all records again.</summary>
    public void RebuildLayout()
    {
        UpdateItemsDataRect();
        UpdateScrollListItems();
    }

    public void SetSizeDirty(int dataIndex) => _itemsData[dataIndex].isSizeDirty = true;

    protected override void OnCreate()
    {
        base.OnCreate();
        var content = Content;
        if (IsVertical) (content.Pivot, content.AnchorMin, content.AnchorMax) = (content.Pivot with { Y = 1 }, content.AnchorMin with { Y = 1 }, content.AnchorMax with { Y = 1 });
        else (content.Pivot, content.AnchorMin, content.AnchorMax) = (content.Pivot with { X = 0 }, content.AnchorMin with { X = 0 }, content.AnchorMax with { X = 0 });
        scrollRect.OnValueChanged.Add(OnValueChanged);
    }

    protected override void OnDestroy()
    {
        ClearData();
        _items.Clear();
        _poolingItems.Clear();
        onReachingStart.Clear();
        onReachingEnd.Clear();
        base.OnDestroy();
    }

    void Insert(int index, IEnumerable<T> records)
    {
        _itemsData.InsertRange(index, records.Select(static record => new ReusableScrollRectItemDataWithPosition<T>(record)).ToList());
        RecycleAllItems();
        UpdateItemsDataRect();
    }

    void UpdateItemsDataRect()
    {
        var place = _itemsData.Count == 0 ? 0 : _firstMargin;
        for (var i = 0; i < _itemsData.Count; i++)
        {
            var record = _itemsData[i];
            record.dataIndex = i;
            if (record.isSizeDirty)
            {
                var item = Obtain(record.data);
                record.size = item.UpdateSize(i, record.data);
                Return(item);
            }
            record.position = IsVertical ? new Vector2(0, -place) : new Vector2(place, 0);
            place += Length(record.size) + (i < _itemsData.Count - 1 ? _itemMargin : _lastMargin);
        }
        Content.SizeDelta = IsVertical ? Content.SizeDelta with { Y = place } : Content.SizeDelta with { X = place };
        foreach (var item in _items)
            if (item.dataIndex is { } index) item.UpdatePosition(_itemsData[index].position, _itemsData[index].size);
    }

    float Length(Vector2 size) => IsVertical ? size.Y : size.X;

    /// <summary>The record to bring to a place of the window.</summary>
    /// <param name="dataIndex">Its index after the insertion.</param>
    /// <param name="itemAnchor">The point of its row that counts: 0 its beginning, 1 its end.</param>
    /// <param name="offset">How far that point shall be from the beginning of the window.</param>
    /// <param name="withinViewport">Shows no empty space before the first or after the last record.</param>
    public sealed record OffsetParam(int dataIndex, float itemAnchor, float offset, bool withinViewport);

    /// <summary>Indexes of records, both ends included.</summary>
    public readonly record struct Range(int start, int end)
    {
        public bool Contain(int value) => start <= value && value <= end;
    }
}
