/*
 * Keeps one item of a scroll list centred and its index in displayItemDataIndex. The two buttons,
 * the end of a drag and DisplayItem restart the timer routine and then go through
 * SetItemCenterInScrollRect, which starts the tween, stores the index, raises the hook and sets
 * the buttons. The timer routine calls that same method directly. A drag suspends the buttons and
 * stops timer and tween, so that nothing else moves the content under the finger.
 */
using System;
using System.Collections;
using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>Shows one item at a time. A drag, a button or the clock brings the next one.</summary>
public abstract class SnapScrollList<T> : ScrollList<T>, IBeginDrag, IEndDrag
{
    /// <summary>Seconds; 0 = never by itself.</summary>
    [Layout] float _itemChangePeriod = 0;

    [Layout] float _itemChangeDuration = 0.3f;
    [Layout] ButtonBase? _nextButton = null;
    [Layout] ButtonBase? _backButton = null;
    [Layout] EventHook _onChangeDisplayItem = new();

    ButtonManager? _buttonManager;
    Vector2 _dragBeginPos;
    Routine? _coChangeItemInterval;

    public int displayItemDataIndex { get; private set; }

    ButtonManager Buttons => _buttonManager ??= Managers.Get<ButtonManager>();

    public void DisplayItem(int itemDataIndex)
    {
        StartChangeItemInterval();
        SetItemCenterInScrollRect(itemDataIndex);
    }

    public void StartChangeItemInterval()
    {
        StopChangeItemInterval();
        _coChangeItemInterval = StartRoutine(CoChangeItemInterval());
    }

    public void StopChangeItemInterval() => _coChangeItemInterval?.Stop();

    [Layout] public void OnClickNextButton(Pointer pointer) => DisplayItem(Math.Min(displayItemDataIndex + 1, itemsCount - 1));

    [Layout] public void OnClickBackButton(Pointer pointer) => DisplayItem(Math.Max(displayItemDataIndex - 1, 0));

    public virtual void OnBeginDrag(Pointer pointer)
    {
        Buttons.Suspend();
        StopChangeItemInterval();
        Tweens.Kill(Content);
        _dragBeginPos = Place;
    }

    public virtual void OnEndDrag(Pointer pointer)
    {
        // Comes before the early return, so that Suspend from OnBeginDrag is undone even when no
        // item is active.
        Buttons.Resume();
        if (GetNearestItem()?.dataIndex is not { } nearest) return;
        var way = IsVertical ? _dragBeginPos.Y - Place.Y : Place.X - _dragBeginPos.X;
        // A negative way asks for the next item. With item 2 shown and the content pulled from X
        // -200 to -230, way is -30; if item 2 is still nearest the target is 3, so a short pull
        // turns too. A long pull goes to the nearest item itself.
        var target = way == 0 ? 0
            : nearest != displayItemDataIndex ? nearest
            : displayItemDataIndex + (way > 0 ? -1 : 1);
        DisplayItem(Math.Clamp(target, 0, itemsCount - 1));
    }

    public ScrollListItem<T>? GetNearestItem()
    {
        ScrollListItem<T>? nearest = null;
        var least = float.MaxValue;
        foreach (var item in Items)
        {
            if (!item.Object.Active) continue;
            // Comes to 0 for a centred item. With items as large as the viewport, lying at X 0,
            // 100, 200 and 300, and the content at -230, the distances are 230, 130, 30 and 70, so
            // the third wins.
            var place = Place + new Vector2(item.Rect.LocalPosition.X, item.Rect.LocalPosition.Y) + (ItemSize - scrollRect.Viewport!.Size) / 2;
            var distance = MathF.Abs(IsVertical ? place.Y : place.X);
            if (distance >= least) continue;
            (nearest, least) = (item, distance);
        }
        return nearest;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Inertia would go on moving the content after release, against the tween that centres the
        // item.
        if (scrollRect != null) scrollRect.Inertia = false;
        _nextButton?.onClick.Add(OnClickNextButton);
        _backButton?.onClick.Add(OnClickBackButton);
    }

    Vector2 Place => new(Content.LocalPosition.X, Content.LocalPosition.Y);

    void SetItemCenterInScrollRect(int itemDataIndex)
    {
        var place = GetItemPosition(itemDataIndex);
        Tweens.Kill(Content);
        Content.MoveTo(IsVertical ? new Vector2(Content.X, -place.Y) : new Vector2(-place.X, Content.Y), _itemChangeDuration).Ease(Ease.InOutSine);
        // Stored when the tween starts, not when it ends, so that listeners of the hook and
        // SetupButton already see the new index.
        displayItemDataIndex = itemDataIndex;
        _onChangeDisplayItem.Raise();
        SetupButton();
    }

    void SetupButton()
    {
        if (_nextButton != null) _nextButton.Object.Active = itemsCount != displayItemDataIndex + 1;
        if (_backButton != null) _backButton.Object.Active = displayItemDataIndex > 0;
    }

    IEnumerator CoChangeItemInterval()
    {
        if (_itemChangePeriod <= 0) yield break;
        while (true)
        {
            yield return new WaitSeconds(_itemChangePeriod);
            // Wraps from the last item to the first, while the buttons stop at the ends.
            // DisplayItem would stop this very routine and start another.
            SetItemCenterInScrollRect(displayItemDataIndex + 1 < itemsCount ? displayItemDataIndex + 1 : 0);
        }
    }
}
