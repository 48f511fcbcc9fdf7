/*
 * Builds a window from a header panel and a content panel below it. Children go to the content
 * panel, while the two panels themselves are attached through the base class. Layout gives both
 * one width, stacks them and fits the window around them; AddChildAuto and ToggleMinimize call it,
 * but after a plain AddChild the caller has to. Update moves the window with the header and then
 * calls UpdateWindow, where derived classes add their work.
 */
using System;
using Engine;

namespace Halvo;

/// <summary>A window that can be moved by its header, folded up and closed.</summary>
public class DebugUiWindow : DebugUiControl
{
    public const float DefaultHeaderSize = 50;

    const float TitleSize = 37.5f;

    readonly DebugUiPanel _headerPanel = new(DebugUiPanel.Unbounded, DebugUiPanel.Unbounded, true, true, true) { backgroundColor = new Color32(0, 0, 128, 128), draggable = true };
    readonly DebugUiPanel _contentPanel = new(0, 0, false, false, false);
    /// <summary>
    /// The pointer as of the last update of a drag; the window moves by the difference.
    /// </summary>
    float _prevPointerX, _prevPointerY;

    /// <param name="manager">Measures the title.</param>
    /// <param name="title">Also the name.</param>
    /// <param name="headerHeight">All headers are equally high.</param>
    public DebugUiWindow(DebugUiManager manager, string title, float headerHeight = DefaultHeaderSize) : base(string.IsNullOrEmpty(title) ? "Window" : title)
    {
        // Set at the start of each drag, or the window would jump by the way since the last one.
        _headerPanel.onDragStart = () => (_prevPointerX, _prevPointerY) = (pointerX, pointerY);
        // Using the header brings the window to the front.
        _headerPanel.onEventConsume = SetAsLastSibling;
        // Only hides the window; setting enabled brings it back with its content.
        _headerPanel.AddChildAuto(new DebugUiButton("Ｘ", DefaultHeaderSize, DefaultHeaderSize, false) { onClick = () => enabled = false });
        _headerPanel.AddChildAuto(new DebugUiButton("＿", DefaultHeaderSize, DefaultHeaderSize, false) { onClick = ToggleMinimize });
        _headerPanel.AddChildAuto(new DebugUiText(manager, title, TitleSize, DebugUiText.DefaultLineHeight, false, false));
        _headerPanel.AdjustSize();
        // The override of AddChild would put the header into the content panel.
        base.AddChild(_headerPanel, 0, 0);
        base.AddChild(_contentPanel, 0, 0);
        (borderEnabled, backgroundEnabled) = (true, true);
        Layout();
    }

    public float lineSpace
    {
        set => _contentPanel.lineSpace = value;
    }

    public Color32 headerColor
    {
        set => _headerPanel.backgroundColor = value;
    }

    public override void AddChild(DebugUiControl child, float offsetX, float offsetY) => _contentPanel.AddChild(child, offsetX, offsetY);

    public override void RemoveChild(DebugUiControl child) => _contentPanel.RemoveChild(child);

    /// <summary>A line goes on until it is broken.</summary>
    public void AddChildAuto(DebugUiControl child)
    {
        // The last call shrank the panel to its content. Without the full size, the next control
        // would find no room and break the line.
        _contentPanel.SetSize(DebugUiPanel.Unbounded, DebugUiPanel.Unbounded);
        _contentPanel.AddChildAuto(child);
        _contentPanel.AdjustSize();
        Layout();
    }

    public void BreakLine() => _contentPanel.BreakLine();

    public void AddToNextX(float dx) => _contentPanel.AddToNextX(dx);

    public void AddToNextY(float dy) => _contentPanel.AddToNextY(dy);

    public void SetAutoPosition(float x, float y) => _contentPanel.SetAutoPosition(x, y);

    public void ToggleMinimize()
    {
        // Layout has to follow, as a folded window is only as high as its header.
        _contentPanel.ToggleEnabled();
        Layout();
    }

    public void Layout()
    {
        var (edge, inner) = (2 * borderWidth, _headerPanel.width);
        // Starts from the header's present width, so the window grows with its content but does
        // not become narrower again. A header of 300 over content of 420 makes both 420.
        if (_contentPanel.enabled) inner = _contentPanel.width = MathF.Max(inner, _contentPanel.width);
        _headerPanel.width = inner;
        _headerPanel.SetLocalPosition(edge, edge);
        // With a border of 2 and a header 54 high, the content starts at 4 + 54 + 2 = 60.
        _contentPanel.SetLocalPosition(edge, edge + _headerPanel.height + borderWidth);
        AdjustSize();
    }

    /// <summary>Once a frame while the window is there.</summary>
    protected virtual void UpdateWindow() { }

    /// <summary>
    /// Sealed, so that a derived class cannot lose the dragging; it overrides UpdateWindow instead.
    /// </summary>
    protected sealed override void Update()
    {
        if (_headerPanel.isDragging)
        {
            // A pointer going from 100 to 108 moves the window by 8. The top stops at 0, so the
            // header cannot slip out above, where it could no longer be grasped.
            SetLocalPosition(localLeftX + pointerX - _prevPointerX, MathF.Max(0, localTopY + pointerY - _prevPointerY));
            (_prevPointerX, _prevPointerY) = (pointerX, pointerY);
        }
        UpdateWindow();
    }
}
