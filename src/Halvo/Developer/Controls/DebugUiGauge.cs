/*
 * Shows a value as a bar between min and max with a text and the number over it. The value is
 * stored as it is given, and only the bar is limited when drawn. The two static helpers take the
 * control as an argument, because DebugUiDualGauge uses them without deriving from this class.
 * DebugUiSlider derives from it and changes value by dragging.
 */
using System;
using System.Globalization;
using Engine;

namespace Halvo;

/// <summary>A labelled bar with its value.</summary>
public class DebugUiGauge : DebugUiControl
{
    readonly string _text;

    public DebugUiGauge(string text, float min, float max, float width, float height, Mode mode) : this(text, "Gauge", min, max, width, height, mode) { }

    /// <summary>
    /// The fallback serves only as the name of the control; an empty text is still drawn as empty.
    /// </summary>
    private protected DebugUiGauge(string text, string fallbackName, float min, float max, float width, float height, Mode mode) : base(string.IsNullOrEmpty(text) ? fallbackName : text)
    {
        (_text, this.min, this.max, this.mode, borderEnabled, backgroundEnabled) = (text, min, max, mode, true, true);
        SetSize(width, height);
    }

    public enum Mode
    {
        Float = 0,
        Integer = 1,
        /// <summary>
        /// Equal steps of the bar are equal factors of the value, so min and max must be above
        /// zero.
        /// </summary>
        Log10 = 2,
    }

    /// <summary>May lie outside the bar.</summary>
    public float value { get; set; }

    public Color32 textColor { get; set; } = Color32.White;

    public Color32 gaugeColor { get; set; } = new(255, 0, 0, 128);

    protected float min { get; }

    protected float max { get; }

    protected Mode mode { get; }

    protected override void Draw(float offsetX, float offsetY, DebugPrimitiveRenderer2D renderer)
    {
        var (x, y) = (localLeftX + offsetX, localTopY + offsetY);
        // From 1 to 1000 in Log10 a value of 10 fills (1 - 0) / (3 - 0), a third. A value of 0
        // gives minus infinity and a negative one NaN, and DrawBar shows both as empty.
        var share = mode == Mode.Log10 ? (MathF.Log10(value) - MathF.Log10(min)) / (MathF.Log10(max) - MathF.Log10(min)) : (value - min) / (max - min);
        DrawBar(renderer, this, x, y, share, gaugeColor);
        DrawReadout(renderer, this, x, y, _text, value.ToString(mode == Mode.Integer ? "F0" : "F2", CultureInfo.InvariantCulture), textColor);
    }

    internal static void DrawBar(DebugPrimitiveRenderer2D renderer, DebugUiControl gauge, float x, float y, float share, Color32 color)
    {
        var b = gauge.borderWidth;
        renderer.color = color;
        // Clamp lets NaN through, so it is caught before; it also arises as 0 / 0 when value, min
        // and max are equal. With a width of 204 and a border of 2, a share of 0.25 is 50 wide.
        renderer.AddRectangle(x + b, y + b, (float.IsNaN(share) ? 0 : Math.Clamp(share, 0, 1)) * (gauge.width - 2 * b), gauge.height - 2 * b);
    }

    internal static void DrawReadout(DebugPrimitiveRenderer2D renderer, DebugUiControl gauge, float x, float y, string? left, string right, Color32 color)
    {
        var b = gauge.borderWidth;
        // Follows the height inside the border: 54 with a border of 2 gives 50 * 0.8 = 40.
        var fontSize = (gauge.height - 2 * b) * 0.8f;
        DrawTextSingleLine(renderer, left, color, fontSize, x + 2 * b, y + 2 * b, gauge.width - 2 * b, gauge.height - 2 * b, true, false);
        DrawTextSingleLine(renderer, right, color, fontSize, x + 2 * b, y + 2 * b, gauge.width - 2 * b, gauge.height - 2 * b, false, false);
    }
}
