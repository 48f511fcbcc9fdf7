/*
 * Lays out the entries of a list and lets them scroll when they are higher than maxHeight.
 * AdjustSize measures the content, shrinks the panel, adds the bar and records where each child
 * lay. Scroll computes new places from that record and not from the present ones, so repeated
 * scrolling adds up no error. Update turns a drag of the bar into a ratio for Scroll, or tells the
 * owner's side when the owner is no longer shown.
 */
using System;
using System.Collections.Generic;
using Engine;
using Halvo.Extensions;

namespace Halvo;

/// <summary>The entries of an open drop-down list. Rows that would be cut by an edge are hidden.</summary>
public sealed class DebugUiDropDownListPanel : DebugUiPanel
{
    public const float ScrollBarWidth = 50;

    const float ScrollingHeight = 200;

    readonly DebugUiPanel _scrollBar;
    /// <summary>
    /// In the order of EnumerateChildren, with the scroll bar included, so a child added later
    /// needs a new AdjustSize.
    /// </summary>
    readonly List<ChildSize> _sizes = [];
    float _dragPointerOrigin, _dragPositionOrigin, _contentHeight;

    public DebugUiDropDownListPanel() : base(Unbounded, Unbounded, true, true, false)
    {
        backgroundColor = new Color32(0, 0, 0, 224);
        // So that it takes no room in the first row.
        _scrollBar = new DebugUiPanel(-borderWidth, 0, true, true, true) { draggable = true, backgroundColor = new Color32(192, 192, 96, 192) };
        _scrollBar.onDragStart = () => (_dragPointerOrigin, _dragPositionOrigin) = (_scrollBar.pointerY, _scrollBar.localTopY);
        AddChildAuto(_scrollBar);
    }

    /// <summary>Content that is higher scrolls.</summary>
    public float maxHeight { get; set; } = float.MaxValue;

    /// <summary>The panel is not among its children, but goes with it.</summary>
    public DebugUiControl? owner { get; init; }

    public Action? onOwnerGone { get; init; }

    public override void AdjustSize()
    {
        // Emptied first, so that a bar from an earlier layout does not count as content.
        _scrollBar.SetSize(0, 0);
        base.AdjustSize();
        _contentHeight = height;
        _scrollBar.enabled = height > maxHeight;
        if (!_scrollBar.enabled) return;
        // Placed at the old right edge, before the panel is widened by the width of the bar.
        _scrollBar.SetLocalPosition(width, 0);
        SetSize(width + ScrollBarWidth, MathF.Min(height, ScrollingHeight));
        // The bar takes the same share of the panel as the panel does of the content: 200 of 800
        // gives 200 * 200 / 800 = 50.
        _scrollBar.SetSize(ScrollBarWidth, height * height / _contentHeight);
        _sizes.Clear();
        foreach (var child in EnumerateChildren()) _sizes.Add(new ChildSize(child.localTopY, child.height));
        Scroll(0);
    }

    /// <param name="ratio">0 the top, 1 the bottom.</param>
    public void Scroll(float ratio)
    {
        foreach (var (index, child) in EnumerateChildren().WithIndex())
        {
            var size = _sizes[index];
            // Skipped only after its index has been counted, which keeps the record in step.
            if (child == _scrollBar) continue;
            // With content 800, height 200 and ratio 0.5 the shift is 300: an entry at 330 moves
            // to 30, while one at 480 that is 40 high would end at 220 and is hidden.
            var y = size.y - (_contentHeight - height) * ratio;
            child.enabled = y >= 0 && y + size.height <= height;
            if (child.enabled) child.localTopY = y;
        }
    }

    protected override void Update()
    {
        if (owner is { isShown: false }) onOwnerGone?.Invoke();
        else if (_scrollBar.isDragging)
        {
            var room = height - _scrollBar.height;
            // The place at the start of the drag plus the way of the pointer since then, kept
            // inside the panel. With a room of 150, a top of 75 is the ratio 0.5.
            var top = Math.Clamp(_dragPositionOrigin + _scrollBar.pointerY - _dragPointerOrigin, 0, room);
            _scrollBar.SetLocalPosition(width - ScrollBarWidth, top);
            Scroll(top / room);
        }
    }

    readonly record struct ChildSize(float y, float height);
}
