/*
 * Builds tweens for colours, alpha, fill, layout sizes and typed text. Each method hands TweenTo a
 * getter, a setter, an end value and a duration in seconds, and returns the tween so that the
 * caller can go on setting it up. TypeTo alone moves a helper object, a TextTyping, in place of
 * the object it was called on.
 */
namespace Engine;

/// <summary>Colours, gauges and texts in time.</summary>
public static class GraphicTweens
{
    public static Tween ColorTo(this Graphic graphic, Color color, double seconds) =>
        graphic.TweenTo(static g => g.Color, static (g, v) => g.Color = v, color, seconds);

    /// <summary>
    /// The colour is read again at each write and only its alpha replaced, so red, green and blue
    /// set by something else in the meantime stay. A ColorTo running beside it writes alpha too,
    /// and the later write of a step wins.
    /// </summary>
    public static Tween FadeTo(this Graphic graphic, float alpha, double seconds) =>
        graphic.TweenTo(static g => g.Color.A, static (g, v) => g.Color = g.Color.WithAlpha(v), alpha, seconds);

    public static Tween FadeTo(this CanvasGroup group, float alpha, double seconds) =>
        group.TweenTo(static g => g.Alpha, static (g, v) => g.Alpha = v, alpha, seconds);

    public static Tween ColorTo(this SpriteRenderer sprite, Color color, double seconds) =>
        sprite.TweenTo(static s => s.Color, static (s, v) => s.Color = v, color, seconds);

    public static Tween FadeTo(this SpriteRenderer sprite, float alpha, double seconds) =>
        sprite.TweenTo(static s => s.Color.A, static (s, v) => s.Color = s.Color.WithAlpha(v), alpha, seconds);

    public static Tween ColorTo(this WorldText text, Color color, double seconds) =>
        text.TweenTo(static t => t.Color, static (t, v) => t.Color = v, color, seconds);

    public static Tween FadeTo(this WorldText text, float alpha, double seconds) =>
        text.TweenTo(static t => t.Color.A, static (t, v) => t.Color = t.Color.WithAlpha(v), alpha, seconds);

    public static Tween FillTo(this Image image, float fill, double seconds) =>
        image.TweenTo(static i => i.Fill, static (i, v) => i.Fill = v, fill, seconds);

    /// <summary>
    /// These lambdas capture the property name and so cannot be static like the others here; each
    /// call makes its own closure.
    /// </summary>
    public static Tween ColorTo(this Material material, Color color, double seconds, string name = "_Color") =>
        material.TweenTo(m => m.GetColor(name), (m, v) => m.SetColor(name, v), color, seconds);

    public static Tween PreferredWidthTo(this LayoutElement element, float width, double seconds) =>
        element.TweenTo(static e => e.PreferredWidth, static (e, v) => e.PreferredWidth = v, width, seconds);

    public static Tween PreferredHeightTo(this LayoutElement element, float height, double seconds) =>
        element.TweenTo(static e => e.PreferredHeight, static (e, v) => e.PreferredHeight = v, height, seconds);

    public static Tween MinWidthTo(this LayoutElement element, float width, double seconds) =>
        element.TweenTo(static e => e.MinWidth, static (e, v) => e.MinWidth = v, width, seconds);

    public static Tween MinHeightTo(this LayoutElement element, float height, double seconds) =>
        element.TweenTo(static e => e.MinHeight, static (e, v) => e.MinHeight = v, height, seconds);

    /// <summary>Types a text letter by letter, from nothing, at an even pace. Tags appear whole.</summary>
    public static Tween TypeTo(this Text text, string value, double seconds)
    {
        var typing = new TextTyping(text, value);
        // The tween's own object is the TextTyping, so the text is named as target for searches by
        // component to match it. Linear replaces the default ease, which would slow the typing
        // down towards the end.
        return typing.TweenTo(static t => t.Shown, static (t, v) => t.Shown = v, typing.Count, seconds).Ease(Ease.Linear).Target(text);
    }
}
