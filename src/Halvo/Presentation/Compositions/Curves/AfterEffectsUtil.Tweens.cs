/*
 * Translates keyed tracks into tweens inserted into a sequence. Each curve method supplies Follow
 * with three functions: one converts a key to the engine's units, one sets a value at once and one
 * makes a tween. Follow places the tweens at absolute times counted from 0, so several tracks can
 * lie side by side in one sequence. The SetAePeriod methods do not use Follow; they insert the
 * moments of showing and hiding.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Tracks of keys as parts of a tween sequence, for screens that play a composition by tweens.</summary>
public static partial class AfterEffectsUtil
{
    const float HiddenDepth = -1e10f;
    /// <summary>
    /// Length in seconds of the hiding step, which starts this much early so that it is complete at
    /// the out frame.
    /// </summary>
    const double HidingTime = 0.0001;

    public static Sequence SetAeScaleCurve(this Sequence sequence, Placement place, IReadOnlyList<int> times, IReadOnlyList<float> values, float frameDuration) =>
        sequence.SetAeScaleCurve(place, times, values, values, frameDuration);

    /// <summary>
    /// Percent becomes a factor, 150 giving 1.5; depth keeps scale 1.
    /// </summary>
    public static Sequence SetAeScaleCurve(this Sequence sequence, Placement place, IReadOnlyList<int> times, IReadOnlyList<float> xArray, IReadOnlyList<float> yArray, float frameDuration) =>
        sequence.Follow(times, frameDuration, i => new Vector3(xArray[i] * 0.01f, yArray[i] * 0.01f, 1), v => place.LocalScale = v, (v, t) => place.ScaleTo(v, t));

    public static Sequence SetAeOpacityCurve(this Sequence sequence, Graphic graphic, IReadOnlyList<int> times, IReadOnlyList<float> values, float frameDuration) =>
        sequence.Follow(times, frameDuration, i => values[i] * 0.01f, v => graphic.Color = graphic.Color with { A = v }, (v, t) => graphic.FadeTo(v, t));

    /// <summary>
    /// The setter reads the present color at each step and replaces only alpha, so changes to the
    /// other channels survive the tween.
    /// </summary>
    public static Sequence SetAeOpacityCurve(this Sequence sequence, SpriteRenderer renderer, IReadOnlyList<int> times, IReadOnlyList<float> values, float frameDuration) =>
        sequence.Follow(times, frameDuration, i => values[i] * 0.01f, v => renderer.Color = renderer.Color with { A = v },
            (v, t) => renderer.TweenTo(static r => r.Color.A, static (r, a) => r.Color = r.Color with { A = a }, v, t));

    /// <summary>
    /// The sign flips: a key of 30 gives a local angle of -30.
    /// </summary>
    public static Sequence SetAeRotationCurve(this Sequence sequence, Placement place, IReadOnlyList<int> times, IReadOnlyList<float> values, float frameDuration) =>
        sequence.Follow(times, frameDuration, i => -values[i], v => place.LocalAngles = new Vector3(0, 0, v), (v, t) => place.TurnTo(v, t));

    public static Sequence SetAePositionCurve(this Sequence sequence, UiRect rect, IReadOnlyList<int> times, IReadOnlyList<float> xArray, IReadOnlyList<float> yArray, float frameDuration) =>
        sequence.Follow(times, frameDuration, i => new Vector2(xArray[i], -yArray[i]), v => rect.AnchoredPosition = v, (v, t) => rect.MoveTo(v, t));

    public static Sequence SetAePositionCurve(this Sequence sequence, Placement place, SpriteRenderer renderer, Vector2 parentSpritePivot, IReadOnlyList<int> times, IReadOnlyList<float> xArray, IReadOnlyList<float> yArray, float frameDuration)
    {
        // Read once while the sequence is built, so a sprite exchanged later does not change the
        // scale; 100 applies without a sprite.
        var unit = renderer.Sprite?.PixelsPerUnit ?? 100;
        // With pivot (50, 50) and 100 pixels per unit, the key (150, 20) becomes (1, 0.3, 0): y is
        // subtracted from the pivot because it points down in the keys.
        return sequence.Follow(times, frameDuration, i => new Vector3((xArray[i] - parentSpritePivot.X) / unit, (parentSpritePivot.Y - yArray[i]) / unit, 0),
            v => place.LocalPosition = v, (v, t) => place.MoveLocalTo(v, t));
    }

    public static Sequence SetAeSizeCurve(this Sequence sequence, UiRect rect, IReadOnlyList<int> times, IReadOnlyList<float> xArray, IReadOnlyList<float> yArray, float frameDuration) =>
        sequence.Follow(times, frameDuration, i => new Vector2(xArray[i], yArray[i]), v => rect.SizeDelta = v,
            (v, t) => rect.TweenTo(static r => r.SizeDelta, static (r, s) => r.SizeDelta = s, v, t));

    /// <summary>Shows a layer only for a while; what is hidden lies far outside the depth that is drawn.</summary>
    public static Sequence SetAePeriod(this Sequence sequence, Placement place, int inPoint, int duration, float frameDuration)
    {
        // Takes effect during the call, so the layer is already hidden before inPoint is reached.
        SetDepth(place, HiddenDepth);
        sequence.Insert(inPoint * frameDuration, MoveDepth(place, 0, 0));
        // In 10, duration 20 and 0.05 seconds per frame show the layer at 0.5 and have it hidden
        // at 1.5. A duration of 0, below 0 or Infinity leaves it shown.
        if (duration is > 0 and not Infinity) sequence.Insert((inPoint + duration) * frameDuration - HidingTime, MoveDepth(place, HiddenDepth, HidingTime));
        return sequence;
    }

    public static Sequence SetAePeriod(this Sequence sequence, SpriteRenderer renderer, int inPoint, int duration, float frameDuration)
    {
        // A start at frame 0 is applied directly and needs no callback in the sequence.
        if (inPoint == 0) renderer.Enabled = true;
        else sequence.Insert(inPoint * frameDuration, () => renderer.Enabled = true);
        if (duration is > 0 and not Infinity) sequence.Insert((inPoint + duration) * frameDuration, () => renderer.Enabled = false);
        return sequence;
    }

    static Tween MoveDepth(Placement place, float depth, double seconds) =>
        place.TweenTo(static p => p.LocalPosition.Z, SetDepth, depth, seconds).Ease(Ease.Linear);

    static void SetDepth(Placement place, float depth)
    {
        // A UiRect takes its depth through its own Z; for other placements x and y are kept and
        // only Z is replaced.
        if (place is UiRect rect) rect.Z = depth;
        else place.LocalPosition = place.LocalPosition with { Z = depth };
    }

    /// <summary>A first key at frame 0 counts at once; from there on one linear step to each key.</summary>
    static Sequence Follow<T>(this Sequence sequence, IReadOnlyList<int> times, float frameDuration, Func<int, T> valueOf, Action<T> set, Func<T, double, Tween> move)
    {
        // Needs at least one key, and times in ascending order, since each tween lasts from the
        // previous key to its own. Values are read here, while building, not during playback.
        var i = 0;
        // The increment makes the loop start at the second key. If the first key lies later than
        // 0, nothing is set and the first tween leads from the present value to it.
        if (times[0] == 0) set(valueOf(i++));
        for (double position = 0; i < times.Count; i++)
        {
            double time = times[i] * frameDuration;
            // Keys at 0, 10 and 25 with 0.1 seconds per frame give tweens at 0 for 1 second and at
            // 1 for 1.5 seconds. Two keys at one frame give a tween of length 0, a jump.
            sequence.Insert(position, move(valueOf(i), time - position).Ease(Ease.Linear));
            position = time;
        }
        return sequence;
    }
}
