/*
 * Builds tweens for a rectangle's anchored position and size delta. The To methods go through
 * TweenTo and the By methods through TweenBy; single axes have methods of their own, so that each
 * can have its own duration and ease.
 */
using System.Numerics;

namespace Engine;

/// <summary>Movements of interface rectangles by their anchored position and size.</summary>
public static class RectTweens
{
    public static Tween MoveTo(this UiRect rect, Vector2 position, double seconds) =>
        rect.TweenTo(static r => r.AnchoredPosition, static (r, v) => r.AnchoredPosition = v, position, seconds);

    public static Tween MoveTo(this UiRect rect, float x, float y, double seconds) => rect.MoveTo(new Vector2(x, y), seconds);

    public static Tween MoveXTo(this UiRect rect, float x, double seconds) =>
        rect.TweenTo(static r => r.X, static (r, v) => r.X = v, x, seconds);

    public static Tween MoveYTo(this UiRect rect, float y, double seconds) =>
        rect.TweenTo(static r => r.Y, static (r, v) => r.Y = v, y, seconds);

    /// <summary>
    /// The way is a distance and not a goal: from (10, 0), a way of (5, 0) ends at (15, 0).
    /// </summary>
    public static Tween MoveBy(this UiRect rect, Vector2 way, double seconds) =>
        rect.TweenBy(static r => r.AnchoredPosition, static (r, v) => r.AnchoredPosition = v, way, seconds);

    public static Tween MoveXBy(this UiRect rect, float way, double seconds) =>
        rect.TweenBy(static r => r.X, static (r, v) => r.X = v, way, seconds);

    public static Tween MoveYBy(this UiRect rect, float way, double seconds) =>
        rect.TweenBy(static r => r.Y, static (r, v) => r.Y = v, way, seconds);

    public static Tween ResizeTo(this UiRect rect, Vector2 size, double seconds) =>
        rect.TweenTo(static r => r.SizeDelta, static (r, v) => r.SizeDelta = v, size, seconds);

    /// <summary>
    /// The setter takes the present SizeDelta and replaces only X, so a HeightTo running beside it
    /// keeps its progress. From (100, 40), a width of 200 ends at (200, 40).
    /// </summary>
    public static Tween WidthTo(this UiRect rect, float width, double seconds) =>
        rect.TweenTo(static r => r.SizeDelta.X, static (r, v) => r.SizeDelta = r.SizeDelta with { X = v }, width, seconds);

    public static Tween HeightTo(this UiRect rect, float height, double seconds) =>
        rect.TweenTo(static r => r.SizeDelta.Y, static (r, v) => r.SizeDelta = r.SizeDelta with { Y = v }, height, seconds);
}
