using System.Numerics;

namespace Engine;

/// <summary>Movements of places. Rectangles have their own on top, see <see cref="RectTweens"/>.</summary>
public static class PlacementTweens
{
    public static Tween MoveWorldTo(this Placement place, Vector3 position, double seconds) =>
        place.TweenTo(static p => p.Position, static (p, v) => p.Position = v, position, seconds);

    public static Tween MoveWorldXTo(this Placement place, float x, double seconds) =>
        place.TweenTo(static p => p.Position.X, static (p, v) => p.Position = p.Position with { X = v }, x, seconds);

    public static Tween MoveWorldYTo(this Placement place, float y, double seconds) =>
        place.TweenTo(static p => p.Position.Y, static (p, v) => p.Position = p.Position with { Y = v }, y, seconds);

    public static Tween MoveLocalTo(this Placement place, Vector3 position, double seconds) =>
        place.TweenTo(static p => p.LocalPosition, static (p, v) => p.LocalPosition = v, position, seconds);

    public static Tween MoveLocalBy(this Placement place, Vector3 way, double seconds) =>
        place.TweenBy(static p => p.LocalPosition, static (p, v) => p.LocalPosition = v, way, seconds);

    public static Tween ScaleTo(this Placement place, float scale, double seconds) => place.ScaleTo(new Vector3(scale), seconds);

    public static Tween ScaleTo(this Placement place, Vector3 scale, double seconds) =>
        place.TweenTo(static p => p.LocalScale, static (p, v) => p.LocalScale = v, scale, seconds);

    public static Tween ScaleXTo(this Placement place, float scale, double seconds) =>
        place.TweenTo(static p => p.LocalScale.X, static (p, v) => p.LocalScale = p.LocalScale with { X = v }, scale, seconds);

    public static Tween ScaleYTo(this Placement place, float scale, double seconds) =>
        place.TweenTo(static p => p.LocalScale.Y, static (p, v) => p.LocalScale = p.LocalScale with { Y = v }, scale, seconds);

    /// <summary>Turns to angles in degrees, the shortest way.</summary>
    public static Tween TurnTo(this Placement place, Vector3 angles, double seconds) =>
        place.TweenTo(static p => p.LocalRotation, static (p, v) => p.LocalRotation = v, Geometry.FromAngles(angles), seconds);

    /// <summary>Turns about the view axis to an angle in degrees, the shortest way.</summary>
    public static Tween TurnTo(this Placement place, float angle, double seconds) => place.TurnTo(new Vector3(0, 0, angle), seconds);

    /// <summary>Turns through all angles between the present ones and the given ones, full turns included.</summary>
    public static Tween SpinTo(this Placement place, Vector3 angles, double seconds) =>
        place.TweenTo(static p => p.LocalAngles, static (p, v) => p.LocalAngles = v, angles, seconds);

    public static Tween SpinTo(this Placement place, float angle, double seconds) => place.SpinTo(new Vector3(0, 0, angle), seconds);

    /// <summary>Adds angles to the present ones, full turns included.</summary>
    public static Tween TurnBy(this Placement place, Vector3 angles, double seconds) =>
        place.TweenBy(static p => p.LocalAngles, static (p, v) => p.LocalAngles = v, angles, seconds);

    public static Tween TurnBy(this Placement place, float angle, double seconds) => place.TurnBy(new Vector3(0, 0, angle), seconds);

    /// <summary>Through the given local points in straight lines, at an even pace.</summary>
    public static Tween MoveLocalAlong(this Placement place, Vector3[] points, double seconds) => new ValueTween<Placement, Vector3>(place,
        static p => p.LocalPosition, static (p, v) => p.LocalPosition = v, points[^1], seconds, mix: (start, _, part) => TweenPaths.Along(start, points, part));

    public static Tween MoveWorldAlong(this Placement place, Vector3[] points, double seconds) => new ValueTween<Placement, Vector3>(place,
        static p => p.Position, static (p, v) => p.Position = v, points[^1], seconds, mix: (start, _, part) => TweenPaths.Along(start, points, part));

    /// <summary>
    /// Throws the place to and fro and back to its start: <paramref name="vibrato"/> swings a second, each in another
    /// direction, which turns by half a circle and up to half of <paramref name="randomness"/> degrees.
    /// </summary>
    public static Tween Shake(this Placement place, double seconds, Vector3 strength, int vibrato = 10, float randomness = 90, bool fadeOut = true) =>
        Swing(place, seconds, TweenPaths.Shake(seconds, strength, vibrato, randomness, fadeOut));

    public static Tween Shake(this Placement place, double seconds, float strength, int vibrato = 10, float randomness = 90, bool fadeOut = true) =>
        place.Shake(seconds, new Vector3(strength, strength, 0), vibrato, randomness, fadeOut);

    /// <summary>Pushes the place along a way, from where it swings back, ever less; backward swings are as strong as <paramref name="elasticity"/> says.</summary>
    public static Tween Punch(this Placement place, Vector3 way, double seconds, int vibrato = 10, float elasticity = 1) =>
        Swing(place, seconds, TweenPaths.Punch(way, seconds, vibrato, elasticity));

    /// <summary>Grows by a part and swings back like <see cref="Punch"/>.</summary>
    public static Tween PunchScale(this Placement place, Vector3 change, double seconds, int vibrato = 10, float elasticity = 1)
    {
        var offsets = TweenPaths.Punch(change, seconds, vibrato, elasticity);
        return new ValueTween<Placement, Vector3>(place, static p => p.LocalScale, static (p, v) => p.LocalScale = v, Vector3.Zero, seconds, adds: true,
            mix: (start, _, part) => start + TweenPaths.Swing(offsets, part)).Ease(Ease.Linear);
    }

    static Tween Swing(Placement place, double seconds, Vector3[] offsets) => new ValueTween<Placement, Vector3>(place,
        static p => p.LocalPosition, static (p, v) => p.LocalPosition = v, Vector3.Zero, seconds, adds: true,
        mix: (start, _, part) => start + TweenPaths.Swing(offsets, part)).Ease(Ease.Linear);
}
