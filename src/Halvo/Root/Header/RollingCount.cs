using Engine;

namespace Halvo;

/// <summary>A number that runs to its new value when the player can see it.</summary>
public sealed class RollingCount : Component
{
    const double Duration = 0.4;

    [Layout] Text text = null!;

    long shown;
    Tween? roll;

    public void Show(long value)
    {
        roll?.Kill();
        if (IsActiveAndEnabled) roll = Tweens.To(() => shown, Write, value, Duration).Target(this);
        else Write(value);
    }

    protected override void OnDisable() => roll?.Finish();

    void Write(long value)
    {
        shown = value;
        text.Value = value.ToString(Const.ThreeDigitComma);
    }
}
