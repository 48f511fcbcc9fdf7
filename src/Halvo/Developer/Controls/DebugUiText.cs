/*
 * Shows a text in a box, upright or turned. The size is either given or measured once in the
 * second constructor, so changing text later leaves the box as it was.
 */
using Engine;

namespace Halvo;

public sealed class DebugUiText : DebugUiControl
{
    /// <summary>The font's own.</summary>
    public const float DefaultLineHeight = float.NaN;

    /// <summary>
    /// A share of the font size, for both sides together.
    /// </summary>
    const float Margin = 0.1f;

    readonly float _fontSize;
    readonly bool _rotateToVertical;

    public DebugUiText(string text, float fontSize, float width, float height, bool rotateToVertical, bool backgroundEnabled) : base(string.IsNullOrEmpty(text) ? "Text" : text)
    {
        (this.text, _fontSize, _rotateToVertical, this.backgroundEnabled) = (text, fontSize, rotateToVertical, backgroundEnabled);
        SetSize(width, height);
    }

    /// <summary>As large as the text is now.</summary>
    public DebugUiText(DebugUiManager manager, string text, float fontSize, float lineHeight, bool rotateToVertical, bool backgroundEnabled) : this(text, fontSize, 0, 0, rotateToVertical, backgroundEnabled)
    {
        this.lineHeight = lineHeight;
        // The manager's renderer is used because the control is not attached to anything yet.
        var size = manager.primitiveRenderer.MeasureText(text, fontSize, lineHeight);
        var margin = Margin * fontSize;
        // Turned text swaps its sides: 80 by 20 at font size 20 has a margin of 2 and becomes 22
        // wide and 82 high.
        if (rotateToVertical) SetSize(size.Y + margin, size.X + margin);
        else SetSize(size.X + margin, size.Y + margin);
    }

    public string text { get; set; }

    public Color32 color { get; set; } = Color32.White;

    /// <summary>
    /// The default is NaN, which equals nothing, so a test for it needs float.IsNaN.
    /// </summary>
    public float lineHeight { get; set; } = DefaultLineHeight;

    protected override void Draw(float offsetX, float offsetY, DebugPrimitiveRenderer2D renderer) =>
        DrawTextMultiLine(renderer, text, color, _fontSize, localLeftX + offsetX, localTopY + offsetY, width, height, true, _rotateToVertical, lineHeight);
}
