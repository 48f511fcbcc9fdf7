/*
 * Draws two values on one scale as bars in the same rectangle, and writes two texts over them. The
 * drawing itself is done by the static helpers of DebugUiGauge, which also limit each bar to the
 * frame, so the values may lie outside min and max.
 */
using System.Globalization;
using Engine;

namespace Halvo;

/// <summary>Two bars over each other: a value and, say, its peak. The peak is written only where there is no label.</summary>
public class DebugUiDualGauge : DebugUiControl
{
    readonly float _min, _max;
    readonly string _format;

    public DebugUiDualGauge(float min, float max, float width, float height, bool asInteger) : base("DualGauge")
    {
        (_min, _max, _format, borderEnabled, backgroundEnabled) = (min, max, asInteger ? "F0" : "F1", true, true);
        SetSize(width, height);
    }

    public float primaryValue { get; set; }

    public float secondaryValue { get; set; }

    public string? label { get; set; }

    public Color32 textColor { get; set; } = Color32.White;

    public Color32 primaryGaugeColor { get; set; } = new(0, 255, 0, 128);

    public Color32 secondaryGaugeColor { get; set; } = new(255, 0, 0, 128);

    protected override void Draw(float offsetX, float offsetY, DebugPrimitiveRenderer2D renderer)
    {
        var (x, y) = (localLeftX + offsetX, localTopY + offsetY);
        // Drawn first, so that the primary bar lies over it. On a scale from -20 to 80 a value of
        // 30 gives (30 + 20) / 100 = 0.5.
        DebugUiGauge.DrawBar(renderer, this, x, y, (secondaryValue - _min) / (_max - _min), secondaryGaugeColor);
        DebugUiGauge.DrawBar(renderer, this, x, y, (primaryValue - _min) / (_max - _min), primaryGaugeColor);
        var primary = Write(primaryValue);
        // Without a label the primary value moves to the left place and the secondary one takes
        // the right.
        if (string.IsNullOrEmpty(label)) DebugUiGauge.DrawReadout(renderer, this, x, y, primary, Write(secondaryValue), textColor);
        else DebugUiGauge.DrawReadout(renderer, this, x, y, label, primary, textColor);
    }

    /// <summary>
    /// A peak that starts from float.MinValue would otherwise show as a long row of digits.
    /// </summary>
    string Write(float value) => value <= float.MinValue ? "-∞" : value.ToString(_format, CultureInfo.InvariantCulture);
}
