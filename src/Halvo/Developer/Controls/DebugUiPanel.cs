using System;

namespace Halvo;

/// <summary>Places controls one after another, in lines.</summary>
public class DebugUiPanel : DebugUiControl
{
    /// <summary>As a size: as large as the content wants it.</summary>
    public const float Unbounded = float.MaxValue;

    float _x, _y, _currentLineHeight;

    public DebugUiPanel(float width, float height, bool borderEnabled, bool backgroundEnabled, bool blockRaycast) : base("Panel")
    {
        SetSize(width, height);
        (this.borderEnabled, this.backgroundEnabled, eventEnabled) = (borderEnabled, backgroundEnabled, blockRaycast);
        (_x, _y, lineSpace) = (Edge, Edge, borderWidth);
    }

    public float lineSpace { get; set; }

    float Edge => borderEnabled ? 2 * borderWidth : 0;

    /// <summary>On a line of its own if this one has no room.</summary>
    public void AddChildAuto(DebugUiControl control)
    {
        if (_x + borderWidth + control.width > (borderEnabled ? width - 2 * borderWidth : width)) BreakLine();
        var (controlWidth, controlHeight) = (control.width, control.height);
        AddChild(control, _x, _y);
        _x += controlWidth + borderWidth;
        _currentLineHeight = MathF.Max(_currentLineHeight, controlHeight);
    }

    public void BreakLine() => (_x, _y, _currentLineHeight) = (Edge, _y + _currentLineHeight + lineSpace, 0);

    public void SetAutoPosition(float x, float y) => (_x, _y) = (x, y);

    public void AddToNextX(float dx) => _x += dx;

    public void AddToNextY(float dy) => _y += dy;
}
