/*
 * Turns pages on top of the column scroll. PageChangeAnimation puts the content at the new column
 * at once, moves the items of the new page to a common X outside the view and lets a Sequence
 * carry them back to their places. Meanwhile the shield is on and the pager buttons are hidden,
 * until OnSlideComplete undoes both. After a plain drag, UpdatePerFrame and OnFixed keep buttons
 * and page count in step with the content.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Engine;

namespace Halvo;

/// <summary>Has pages: buttons turn them, and the items of the new page slide in one after another.</summary>
public class HorizontalPagerScrollRect : HorizontalFixedScrollRect
{
    const double PauseSeconds = 0.2;
    const double SlideSeconds = 0.2;
    const double NextSeconds = 0.05;

    /// <summary>"1/3".</summary>
    [Layout] AutoNarrowText? _pageCount = null;

    [Layout] ButtonBase? _leftPagerButton = null;
    [Layout] ButtonBase? _rightPagerButton = null;
    [Layout] int _itemPerPage = 1;

    /// <summary>Items in a column.</summary>
    [Layout] int _itemsPerSet = 1;

    /// <summary>Keeps touches away while a page slides in.</summary>
    readonly ShieldObject sliding = new(ShieldObject.Type.None);

    Sequence? _slideSequence;

    public delegate void OnSlideDelegate();

    public event OnSlideDelegate? onSlideStart;

    public event OnSlideDelegate? onSlideEnd;

    public int itemPerPage => _itemPerPage;

    [Layout] public void OnTapPrevButton() => PageChangeAnimation(Column - _itemPerPage, isMoveFromHead: true);

    [Layout] public void OnTapNextButton() => PageChangeAnimation(Column + _itemPerPage, isMoveFromHead: false);

    public override void FixContentPosition(bool isForce)
    {
        base.FixContentPosition(isForce);
        // An unforced fix has just started its glide here; OnFixed updates the buttons when it
        // ends.
        if (Horizontal && isForce) UpdatePagerStatus();
    }

    public void UpdatePagerStatus()
    {
        var total = _itemsPerSet * (int)(Content!.Width / _itemWidth);
        // The first item of the last page: with 10 items and 4 per page it is 6.
        var last = Math.Max(total - _itemPerPage, 0);
        // Column is negative when a content narrower than the view lies at its right, hence the
        // lower bound.
        var place = Math.Clamp(_itemsPerSet * Column, 0, last);
        Show(_leftPagerButton, place > 0);
        Show(_rightPagerButton, place < last);
        // Both divisions round up, so _itemPerPage must be at least 1. With 10 items and 4 per
        // page, places 0, 4 and 6 give 1/3, 2/3 and 3/3.
        if (_pageCount != null) _pageCount.Value = string.Create(CultureInfo.InvariantCulture, $"{(place + _itemPerPage - 1) / _itemPerPage + 1}/{(total + _itemPerPage - 1) / _itemPerPage}");
    }

    public void HidePagerButton()
    {
        Show(_leftPagerButton, false);
        Show(_rightPagerButton, false);
    }

    protected virtual void OnStartSlideItem()
    {
        HidePagerButton();
        onSlideStart?.Invoke();
    }

    protected virtual void OnEndSlideItem() => onSlideEnd?.Invoke();

    protected override void UpdatePerFrame()
    {
        base.UpdatePerFrame();
        if (!isFixed) UpdatePagerStatus();
    }

    protected override void OnFixed() => UpdatePagerStatus();

    protected override void OnDisable()
    {
        _slideSequence?.Finish();
        base.OnDisable();
    }

    /// <param name="newIndex">The first column to be seen.</param>
    /// <param name="isMoveFromHead">The items come from the left.</param>
    public void PageChangeAnimation(int newIndex, bool isMoveFromHead)
    {
        // Must come before the places are read below: places taken in mid-slide would become the
        // targets of the new one.
        _slideSequence?.Finish();
        StopMovement();
        var items = new List<UiRect>();
        foreach (var child in Content!.Object.Children) items.Add(child.Rect);
        // The order decides who lands first: the rightmost column when items come from the left,
        // otherwise the leftmost, and the upper item within a column.
        var sorted = (isMoveFromHead ? items.OrderByDescending(static item => item.LocalPosition.X) : items.OrderBy(static item => item.LocalPosition.X)).ThenByDescending(static item => item.LocalPosition.Y).ToList();
        var first = Math.Max(newIndex, 0);
        Content.X = items.Count > _itemPerPage ? Within(-first * _itemWidth) : 0;
        RaiseValueChanged(Normalized);
        sliding.Enable(ShieldObject.Type.Clear);
        // Column follows from Content.X, so this has to stay after the jump. With one item per
        // column and Column 4 the limit is 3: items 0 to 3 stay put, 4 and later slide in.
        var limit = _itemsPerSet * (Column - 1);
        OnStartSlideItem();

        // With width 100, one item per column, 3 per page and first 3, the page spans 300 to 600;
        // items start at 100 or at 800.
        var start = _itemWidth * (isMoveFromHead ? first - _itemsPerSet - 1 : first + _itemsPerSet + _itemPerPage + 1);
        _slideSequence = new Sequence().Wait(PauseSeconds);
        for (var i = 0; i < sorted.Count; i++)
        {
            var item = sorted[i];
            var place = item.LocalPosition;
            var index = place.X / _itemWidth * _itemsPerSet;
            item.Object.Name = string.Create(CultureInfo.InvariantCulture, $"ItemIndex:{index}");
            if (index <= limit) continue;
            item.LocalPosition = place with { X = start, Z = 0 };
            // The moves begin together after the pause and differ in length: 0.2 s for i = 0, 0.3
            // s for i = 2.
            _slideSequence.Insert(PauseSeconds, item.MoveLocalTo(place, SlideSeconds + NextSeconds * i).Ease(Ease.OutQuad));
        }
        _slideSequence.OnEnd(OnSlideComplete);
    }

    void OnSlideComplete()
    {
        // Cleared before the end event, so that a listener may turn the next page at once.
        _slideSequence = null;
        sliding.Dispose();
        OnEndSlideItem();
        UpdatePagerStatus();
    }

    static void Show(ButtonBase? button, bool isShown)
    {
        if (button == null) return;
        button.Object.Active = isShown;
        if (button.Object.ActiveInHierarchy) button.SetInteractable(true);
    }
}
