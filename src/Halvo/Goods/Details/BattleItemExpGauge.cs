using Engine;

namespace Halvo;

/// <summary>How far a piece of gear is on its way to the next level.</summary>
public sealed class BattleItemExpGauge : Component, IUiComponent
{
    [Layout] Image gauge = null!;

    /// <summary>How wide the full gauge is.</summary>
    [Layout] float fullWidth = 100;

    [Layout] Text? gaugeText = null;

    /// <param name="current">Of the present step.</param>
    /// <param name="max">The whole step; gear without one has an empty gauge.</param>
    public void SetValue(int current, int max) => Show($"{current}/{max}", max > 0 ? (float)current / max : 0);

    public void SetMaxLevel() => Show("Lv Max", 1);

    void Show(string text, float part)
    {
        if (gaugeText != null) gaugeText.Value = text;
        gauge.Rect.Width = part * fullWidth;
    }
}
