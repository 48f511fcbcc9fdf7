using System;
using Engine;

namespace Halvo;

/// <summary>A gauge whose filling is as wide as its share of the base.</summary>
public sealed class CommonGauge : BaseScript
{
    [Layout] UiRect? baseImage = null;
    [Layout] UiRect currentImage = null!;

    int currentValue;
    int totalValue;
    OnValueChanged? onValueChanged;

    public delegate void OnValueChanged(int current, int total);

    /// <summary>Nothing happens for a total of 0.</summary>
    public void SetValue(int current, int total)
    {
        if (total == 0) return;
        (currentValue, totalValue) = (current, total);
        SetValue(Math.Max(current, 0) < total ? Math.Max(current, 0) / (float)total : 1);
    }

    /// <param name="value">0 to 1.</param>
    public void SetValue(float value)
    {
        if (baseImage == null) return;
        currentImage.Size = currentImage.Size with { X = baseImage.Width * value };
        onValueChanged?.Invoke(currentValue, totalValue);
    }

    public void SetMax() => SetValue(1, 1);

    public void SetOnValueCanged(OnValueChanged onValueChanged) => this.onValueChanged = onValueChanged;
}
