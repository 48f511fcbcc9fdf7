/*
 * Tweens the added colour of a whiteout picture, either as one equal amount or as a full colour,
 * starting from the value the target has.
 */
using Engine;

namespace Halvo;

public static class WhiteoutImageExt
{
    public static Tween DOWhiteout(this IWhiteoutGraphic target, float endValue, float duration) =>
        target.TweenTo(static t => t.additiveColorFloat, static (t, v) => t.additiveColorFloat = v, endValue, duration);

    /// <summary>
    /// Unlike DOWhiteout, this can move red, green, blue and alpha separately.
    /// </summary>
    public static Tween DOAdditive(this IWhiteoutGraphic target, Color endValue, float duration) =>
        target.TweenTo(static t => t.additiveColor, static (t, v) => t.additiveColor = v, endValue, duration);
}
