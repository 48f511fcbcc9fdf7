using System.Numerics;
using Engine;

namespace Halvo;

public static class TweenUtil
{
    /// <summary>A light that sweeps over a gauge again and again: it grows on its way to the right edge and shrinks away there.</summary>
    public static Sequence ChargeGaugeEffect(float duration, UiRect rect)
    {
        rect.X = 0;
        rect.LocalScale = new Vector3(0, 1, 1);
        var width = rect.Object.Parent is { HasRect: true } parent ? parent.Rect.Width : 0;
        return new Sequence()
            .Append(rect.ScaleXTo(1, duration / 2))
            .Join(rect.MoveXTo(width, duration))
            .Append(rect.ScaleXTo(0, duration / 2))
            .Loops();
    }
}
