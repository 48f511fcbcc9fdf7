using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>
/// Speaks the units in which compositions are written: pixels from the upper left corner with y downwards, percent,
/// clockwise degrees, frame numbers.
/// </summary>
public static class AfterEffectsUtil
{
    public const int Infinity = int.MaxValue;

    const float HiddenDepth = -1e10f;
    const double HidingTime = 0.0001;

    /// <summary>Index of the last key not later than a time, or -1.</summary>
    public static int FindLargestLessEqual(ReadOnlySpan<short> times, float search)
    {
        if (search < times[0]) return -1;
        var low = 0;
        var high = times.Length;
        while (high - low > 1)
        {
            var middle = (low + high) / 2;
            if (search < times[middle]) high = middle;
            else low = middle;
        }
        return low;
    }

    /// <summary>Index of the first key not earlier than a time, or -1.</summary>
    public static int FindSmallestGreaterEqual(ReadOnlySpan<short> times, float search)
    {
        if (search > times[^1]) return -1;
        var low = -1;
        var high = times.Length - 1;
        while (high - low > 1)
        {
            var middle = (low + high) / 2;
            if (search <= times[middle]) high = middle;
            else low = middle;
        }
        return high;
    }

    /// <summary>Places a layer as a first frame shows it.</summary>
    public static void Set(UiRect? rect, float anchorX, float anchorY, float positionX, float positionY, float scaleX, float scaleY, float rotation)
    {
        if (rect.IsGone()) return;
        rect!.AnchorMin = rect.AnchorMax = new Vector2(0, 1);
        var size = rect.SizeDelta;
        rect.Pivot = new Vector2(size.X == 0 ? 0.5f : anchorX / size.X, size.Y == 0 ? 0.5f : 1 - anchorY / size.Y);
        rect.AnchoredPosition = new Vector2(positionX, -positionY);
        Place(rect, scaleX, scaleY, rotation);
    }

    public static void Set(Graphic? graphic, float anchorX, float anchorY, float positionX, float positionY, float scaleX, float scaleY, float rotation, float opacity)
    {
        if (graphic.IsGone()) return;
        graphic!.Color = graphic.Color with { A = opacity * 0.01f };
        Set(graphic.Rect, anchorX, anchorY, positionX, positionY, scaleX, scaleY, rotation);
    }

    /// <summary>The opacity multiplies what the group has already.</summary>
    public static void Set(CanvasGroup? group, float anchorX, float anchorY, float positionX, float positionY, float scaleX, float scaleY, float rotation, float opacity)
    {
        if (group.IsGone()) return;
        group!.Alpha *= opacity * 0.01f;
        Set(group.Rect, anchorX, anchorY, positionX, positionY, scaleX, scaleY, rotation);
    }

    /// <summary>A sprite sits inside an object of its own that carries the movement.</summary>
    public static void Set(SpriteRenderer? renderer, float z, Vector2 parentSpritePivot, float anchorX, float anchorY, float positionX, float positionY, float scaleX, float scaleY, float rotation, float opacity)
    {
        if (renderer.IsGone() || renderer!.Sprite is not { } sprite) return;
        var unit = sprite.PixelsPerUnit;
        var own = renderer.Placement;
        own.LocalPosition = new Vector3((sprite.Pivot.X - anchorX) / unit, (anchorY - sprite.Pivot.Y) / unit, z);
        own.LocalScale = Vector3.One;
        own.LocalRotation = Quaternion.Identity;
        renderer.Color = renderer.Color with { A = opacity * 0.01f };
        if (renderer.Object.Parent?.Placement is not { } above) return;
        above.LocalPosition = new Vector3((positionX - parentSpritePivot.X) / unit, (parentSpritePivot.Y - positionY) / unit, 0);
        Place(above, scaleX, scaleY, rotation);
    }

    /// <summary>A turn about the view axis, clockwise.</summary>
    public static Quaternion Turn(float degrees) => Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -degrees * MathF.PI / 180);

    static void Place(Placement place, float scaleX, float scaleY, float rotation)
    {
        place.LocalScale = new Vector3(scaleX * 0.01f, scaleY * 0.01f, 1);
        place.LocalRotation = Turn(rotation);
    }

    // Tracks of keys as parts of a tween sequence, for screens that play a composition by tweens.

    public static Sequence SetAeScaleCurve(this Sequence sequence, Placement place, IReadOnlyList<int> times, IReadOnlyList<float> values, float frameDuration) =>
        sequence.SetAeScaleCurve(place, times, values, values, frameDuration);

    public static Sequence SetAeScaleCurve(this Sequence sequence, Placement place, IReadOnlyList<int> times, IReadOnlyList<float> xArray, IReadOnlyList<float> yArray, float frameDuration) =>
        sequence.Follow(times, frameDuration, i => new Vector3(xArray[i] * 0.01f, yArray[i] * 0.01f, 1), v => place.LocalScale = v, (v, t) => place.ScaleTo(v, t));

    public static Sequence SetAeOpacityCurve(this Sequence sequence, Graphic graphic, IReadOnlyList<int> times, IReadOnlyList<float> values, float frameDuration) =>
        sequence.Follow(times, frameDuration, i => values[i] * 0.01f, v => graphic.Color = graphic.Color with { A = v }, (v, t) => graphic.FadeTo(v, t));

    public static Sequence SetAeOpacityCurve(this Sequence sequence, SpriteRenderer renderer, IReadOnlyList<int> times, IReadOnlyList<float> values, float frameDuration) =>
        sequence.Follow(times, frameDuration, i => values[i] * 0.01f, v => renderer.Color = renderer.Color with { A = v },
            (v, t) => renderer.TweenTo(static r => r.Color.A, static (r, a) => r.Color = r.Color with { A = a }, v, t));

    public static Sequence SetAeRotationCurve(this Sequence sequence, Placement place, IReadOnlyList<int> times, IReadOnlyList<float> values, float frameDuration) =>
        sequence.Follow(times, frameDuration, i => -values[i], v => place.LocalAngles = new Vector3(0, 0, v), (v, t) => place.TurnTo(v, t));

    public static Sequence SetAePositionCurve(this Sequence sequence, UiRect rect, IReadOnlyList<int> times, IReadOnlyList<float> xArray, IReadOnlyList<float> yArray, float frameDuration) =>
        sequence.Follow(times, frameDuration, i => new Vector2(xArray[i], -yArray[i]), v => rect.AnchoredPosition = v, (v, t) => rect.MoveTo(v, t));

    public static Sequence SetAePositionCurve(this Sequence sequence, Placement place, SpriteRenderer renderer, Vector2 parentSpritePivot, IReadOnlyList<int> times, IReadOnlyList<float> xArray, IReadOnlyList<float> yArray, float frameDuration)
    {
        var unit = renderer.Sprite?.PixelsPerUnit ?? 100;
        return sequence.Follow(times, frameDuration, i => new Vector3((xArray[i] - parentSpritePivot.X) / unit, (parentSpritePivot.Y - yArray[i]) / unit, 0),
            v => place.LocalPosition = v, (v, t) => place.MoveLocalTo(v, t));
    }

    public static Sequence SetAeSizeCurve(this Sequence sequence, UiRect rect, IReadOnlyList<int> times, IReadOnlyList<float> xArray, IReadOnlyList<float> yArray, float frameDuration) =>
        sequence.Follow(times, frameDuration, i => new Vector2(xArray[i], yArray[i]), v => rect.SizeDelta = v,
            (v, t) => rect.TweenTo(static r => r.SizeDelta, static (r, s) => r.SizeDelta = s, v, t));

    /// <summary>Shows a layer only for a while; what is hidden lies far outside the depth that is drawn.</summary>
    public static Sequence SetAePeriod(this Sequence sequence, Placement place, int inPoint, int duration, float frameDuration)
    {
        SetDepth(place, HiddenDepth);
        sequence.Insert(inPoint * frameDuration, MoveDepth(place, 0, 0));
        if (duration is > 0 and not Infinity) sequence.Insert((inPoint + duration) * frameDuration - HidingTime, MoveDepth(place, HiddenDepth, HidingTime));
        return sequence;
    }

    public static Sequence SetAePeriod(this Sequence sequence, SpriteRenderer renderer, int inPoint, int duration, float frameDuration)
    {
        if (inPoint == 0) renderer.Enabled = true;
        else sequence.Insert(inPoint * frameDuration, () => renderer.Enabled = true);
        if (duration is > 0 and not Infinity) sequence.Insert((inPoint + duration) * frameDuration, () => renderer.Enabled = false);
        return sequence;
    }

    // The same tracks for callers that do not chain.

    public static void SetScaleCurve(Sequence sequence, Placement place, IReadOnlyList<int> times, IReadOnlyList<float> values, float frameDuration) =>
        sequence.SetAeScaleCurve(place, times, values, frameDuration);

    public static void SetScaleCurve(Sequence sequence, Placement place, IReadOnlyList<int> times, IReadOnlyList<float> xArray, IReadOnlyList<float> yArray, float frameDuration) =>
        sequence.SetAeScaleCurve(place, times, xArray, yArray, frameDuration);

    public static void SetOpacityCurve(Sequence sequence, Graphic graphic, IReadOnlyList<int> times, IReadOnlyList<float> values, float frameDuration) =>
        sequence.SetAeOpacityCurve(graphic, times, values, frameDuration);

    public static void SetOpacityCurve(Sequence sequence, SpriteRenderer renderer, IReadOnlyList<int> times, IReadOnlyList<float> values, float frameDuration) =>
        sequence.SetAeOpacityCurve(renderer, times, values, frameDuration);

    public static void SetRotationCurve(Sequence sequence, Placement place, IReadOnlyList<int> times, IReadOnlyList<float> values, float frameDuration) =>
        sequence.SetAeRotationCurve(place, times, values, frameDuration);

    public static void SetPositionCurve(Sequence sequence, UiRect rect, IReadOnlyList<int> times, IReadOnlyList<float> xArray, IReadOnlyList<float> yArray, float frameDuration) =>
        sequence.SetAePositionCurve(rect, times, xArray, yArray, frameDuration);

    public static void SetPositionCurve(Sequence sequence, Placement place, SpriteRenderer renderer, Vector2 parentSpritePivot, IReadOnlyList<int> times, IReadOnlyList<float> xArray, IReadOnlyList<float> yArray, float frameDuration) =>
        sequence.SetAePositionCurve(place, renderer, parentSpritePivot, times, xArray, yArray, frameDuration);

    public static void SetSizeCurve(Sequence sequence, UiRect rect, IReadOnlyList<int> times, IReadOnlyList<float> xArray, IReadOnlyList<float> yArray, float frameDuration) =>
        sequence.SetAeSizeCurve(rect, times, xArray, yArray, frameDuration);

    public static void SetPeriod(Sequence sequence, Placement place, int inPoint, int duration, float frameDuration) =>
        sequence.SetAePeriod(place, inPoint, duration, frameDuration);

    public static void SetPeriod(Sequence sequence, SpriteRenderer renderer, int inPoint, int duration, float frameDuration) =>
        sequence.SetAePeriod(renderer, inPoint, duration, frameDuration);

    static Tween MoveDepth(Placement place, float depth, double seconds) =>
        place.TweenTo(static p => p.LocalPosition.Z, SetDepth, depth, seconds).Ease(Ease.Linear);

    static void SetDepth(Placement place, float depth)
    {
        if (place is UiRect rect) rect.Z = depth;
        else place.LocalPosition = place.LocalPosition with { Z = depth };
    }

    /// <summary>A first key at frame 0 counts at once; from there on one linear step to each key.</summary>
    static Sequence Follow<T>(this Sequence sequence, IReadOnlyList<int> times, float frameDuration, Func<int, T> valueOf, Action<T> set, Func<T, double, Tween> move)
    {
        var i = 0;
        if (times[0] == 0) set(valueOf(i++));
        for (double position = 0; i < times.Count; i++)
        {
            double time = times[i] * frameDuration;
            sequence.Insert(position, move(valueOf(i), time - position).Ease(Ease.Linear));
            position = time;
        }
        return sequence;
    }
}
