using System;
using Engine;

namespace Halvo;

/// <summary>How much of a mission is done.</summary>
public sealed class MissionGauge : BaseScript, IUiComponent
{
    [Layout] UiRect totalImage = null!;
    [Layout] Image currentImage = null!;
    [Layout] Sprite openSprite = null!;
    [Layout] Sprite doneSprite = null!;
    [Layout] Text valueText = null!;
    [Layout] string valueTextFormat = "{0} / {1}";
    [Layout] string completedFormat = "達成済み";

    float part;

    /// <summary>A mission that wants nothing is done.</summary>
    public void SetValue(int current, int total)
    {
        current = Math.Max(0, current);
        SetPart(total <= 0 ? 1 : Math.Min(1, (float)current / total));
        valueText.Value = current >= total ? completedFormat : string.Format(valueTextFormat, current, total);
    }

    public void SetPart(float part)
    {
        this.part = part;
        currentImage.Rect.Width = totalImage.Width * part;
        currentImage.Object.Active = part > 0;
    }

    public void SetCompleted(bool isCompleted) => currentImage.Sprite = isCompleted ? doneSprite : openSprite;

    public Tween Fill(double seconds) => this.TweenTo(gauge => gauge.part, (gauge, value) => gauge.SetPart(value), 1f, seconds);
}
