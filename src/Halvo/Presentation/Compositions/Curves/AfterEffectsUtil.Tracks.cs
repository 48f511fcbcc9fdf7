/*
 * Offers the sequence extensions of this class as plain static calls that return nothing. Each
 * method passes its arguments on unchanged, and the dropped result is the same sequence that was
 * given, so nothing is lost. Conversions of units and signs happen in the extensions and must not
 * be repeated here. Frames times frameDuration give seconds.
 */
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>The same tracks for callers that do not chain.</summary>
public static partial class AfterEffectsUtil
{
    /// <summary>
    /// One list drives both axes; 100 means natural size.
    /// </summary>
    public static void SetScaleCurve(Sequence sequence, Placement place, IReadOnlyList<int> times, IReadOnlyList<float> values, float frameDuration) =>
        sequence.SetAeScaleCurve(place, times, values, frameDuration);

    public static void SetScaleCurve(Sequence sequence, Placement place, IReadOnlyList<int> times, IReadOnlyList<float> xArray, IReadOnlyList<float> yArray, float frameDuration) =>
        sequence.SetAeScaleCurve(place, times, xArray, yArray, frameDuration);

    /// <summary>
    /// Values are percent, so 50 ends as an alpha of 0.5.
    /// </summary>
    public static void SetOpacityCurve(Sequence sequence, Graphic graphic, IReadOnlyList<int> times, IReadOnlyList<float> values, float frameDuration) =>
        sequence.SetAeOpacityCurve(graphic, times, values, frameDuration);

    public static void SetOpacityCurve(Sequence sequence, SpriteRenderer renderer, IReadOnlyList<int> times, IReadOnlyList<float> values, float frameDuration) =>
        sequence.SetAeOpacityCurve(renderer, times, values, frameDuration);

    public static void SetRotationCurve(Sequence sequence, Placement place, IReadOnlyList<int> times, IReadOnlyList<float> values, float frameDuration) =>
        sequence.SetAeRotationCurve(place, times, values, frameDuration);

    /// <summary>
    /// Keys have y pointing down; the extension negates it for the anchored position.
    /// </summary>
    public static void SetPositionCurve(Sequence sequence, UiRect rect, IReadOnlyList<int> times, IReadOnlyList<float> xArray, IReadOnlyList<float> yArray, float frameDuration) =>
        sequence.SetAePositionCurve(rect, times, xArray, yArray, frameDuration);

    /// <summary>
    /// Keys are pixels, measured from parentSpritePivot and divided by the sprite's pixels per
    /// unit.
    /// </summary>
    public static void SetPositionCurve(Sequence sequence, Placement place, SpriteRenderer renderer, Vector2 parentSpritePivot, IReadOnlyList<int> times, IReadOnlyList<float> xArray, IReadOnlyList<float> yArray, float frameDuration) =>
        sequence.SetAePositionCurve(place, renderer, parentSpritePivot, times, xArray, yArray, frameDuration);

    /// <summary>
    /// Sizes go through as they are, without a change of sign or scale.
    /// </summary>
    public static void SetSizeCurve(Sequence sequence, UiRect rect, IReadOnlyList<int> times, IReadOnlyList<float> xArray, IReadOnlyList<float> yArray, float frameDuration) =>
        sequence.SetAeSizeCurve(rect, times, xArray, yArray, frameDuration);

    /// <summary>
    /// Works by depth and hides the placement during this very call, before the sequence plays.
    /// </summary>
    public static void SetPeriod(Sequence sequence, Placement place, int inPoint, int duration, float frameDuration) =>
        sequence.SetAePeriod(place, inPoint, duration, frameDuration);

    /// <summary>
    /// Works by Enabled instead; for an inPoint above 0 the renderer keeps its present state until
    /// then.
    /// </summary>
    public static void SetPeriod(Sequence sequence, SpriteRenderer renderer, int inPoint, int duration, float frameDuration) =>
        sequence.SetAePeriod(renderer, inPoint, duration, frameDuration);
}
