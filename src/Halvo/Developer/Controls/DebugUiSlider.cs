/*
 * Adds input to the gauge: during a drag the pointer's place across the width sets value in each
 * update, over whatever was written there. Otherwise value is left alone, and the drawing stays
 * with the base class.
 */
using System;
using Engine;

namespace Halvo;

/// <summary>A gauge that can be dragged.</summary>
public sealed class DebugUiSlider : DebugUiGauge
{
    public DebugUiSlider(string text, float min, float max, float width, float height, Mode mode) : base(text, "Slider", min, max, width, height, mode) =>
        (eventEnabled, draggable, sliderColor) = (true, true, gaugeColor);

    public Color32 sliderColor { get; set; }

    public Color32 activeSliderColor { get; set; } = new(255, 64, 64, 255);

    protected override void Update()
    {
        // Overwrites gaugeColor in each update, so a lasting colour has to go into sliderColor.
        gaugeColor = isDragging ? activeSliderColor : sliderColor;
        if (!isDragging) return;
        var share = (localPointerX - localLeftX) / width;
        // Half the width on a Log10 scale from 1 to 10000 gives 100, not about 5000. A pointer
        // beyond the edges gives a share outside 0 to 1, which the clamp then catches.
        var wanted = mode == Mode.Log10 ? MathF.Pow(10, float.Lerp(MathF.Log10(min), MathF.Log10(max), share)) : float.Lerp(min, max, share);
        value = Math.Clamp(wanted, min, max);
        if (mode == Mode.Integer) value = MathF.Round(value);
    }
}
