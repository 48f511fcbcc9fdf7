/*
 * Works out where the content must lie to bring a record to a chosen place, and answers scrolling.
 * OnValueChanged refreshes the rows between its two events, then reports pulls beyond either end.
 */
using System;
using System.Numerics;

namespace Halvo;

public abstract partial class ResizableScrollList<T>
{
    public Vector2 GetItemPosition(int dataIndex) => _itemsData[dataIndex].position;

    /// <summary>Scrolls there at once; the rows follow later in the frame.</summary>
    public void SetContentPosition(int dataIndex, float itemAnchor, float offset, bool withinViewport) =>
        Content.AnchoredPosition = GetContentPosition(dataIndex, itemAnchor, offset, withinViewport);

    /// <summary>Where the content has to lie so that a record is at a chosen place; see <see cref="OffsetParam"/>.</summary>
    public Vector2 GetContentPosition(int dataIndex, float itemAnchor, float offset, bool withinViewport)
    {
        if (dataIndex < 0 || dataIndex >= _itemsData.Count) throw new ArgumentOutOfRangeException(nameof(dataIndex), "dataIndex is out of itmesData range.");
        var record = _itemsData[dataIndex];
        var lead = IsVertical ? -record.position.Y : record.position.X;
        // Lead 500, size 100, anchor 0.5 and offset 200 give 350.
        var way = lead + Length(record.size) * itemAnchor - offset;
        if (withinViewport)
        {
            var room = Length(Content.Size) - Length(scrollRect.Viewport!.Size);
            // With content 1000 and window 400, 750 becomes 600. The inner Max matters when the
            // content is shorter than the window: Clamp throws if its upper bound is below the
            // lower.
            way = Math.Clamp(way, 0, Math.Max(0, room));
        }
        return IsVertical ? Content.AnchoredPosition with { Y = way } : Content.AnchoredPosition with { X = -way };
    }

    void OnValueChanged()
    {
        onWillValueChanged.Raise();
        UpdateScrollListItems();
        onDidValueChanged.Raise();
        if (_itemsData.Count == 0) return;
        var scrolled = IsVertical ? Content.AnchoredPosition.Y : -Content.AnchoredPosition.X;
        var length = Length(Content.Size);
        if (scrolled < -_triggerReachingStartThreshold) onReachingStart.Raise();
        // With content 1000, window 400 and threshold 200, raised once scrolled passes 800. Min
        // lets short content count from its resting place too.
        if (scrolled + Math.Min(length, Length(scrollRect.Viewport!.Size)) > length + _triggerReachingEndThreshold) onReachingEnd.Raise();
    }
}
