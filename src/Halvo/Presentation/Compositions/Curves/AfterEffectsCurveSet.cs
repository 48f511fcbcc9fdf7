/*
 * Keeps curves in one list per kind, with a shared map from name to kind and place. The Add
 * methods build a curve and register it through the private Add; callers then ask FindIndex once
 * and sample by index, which spares a name lookup per frame. Curves are only appended, so an index
 * stays valid.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;

namespace Halvo;

/// <summary>Curves by name. They are looked up once and sampled by their place in the list of their kind.</summary>
public class AfterEffectsCurveSet
{
    public enum ValueType { Bool, Float, Vector2, Unknown }

    public readonly record struct CurveId(ValueType type, int index);

    /// <summary>
    /// Negative, so a getter given this index throws; test the result of FindIndex before sampling.
    /// </summary>
    public const int INVALID_INDEX = int.MinValue + 1;

    readonly List<AfterEffectsCurveBool> bools = new(8);
    readonly List<AfterEffectsCurveFloat> floats = new(8);
    readonly List<AfterEffectsCurveVector2> vectors = new(8);
    /// <summary>
    /// One map serves all kinds, so a bool and a float curve cannot share a name. Case matters.
    /// </summary>
    readonly Dictionary<string, CurveId> map = new(32, StringComparer.Ordinal);

    /// <summary>The latest key of all curves so far.</summary>
    public int lastKeyTime { get; set; }

    public void AddBool(string name, IReadOnlyList<int> times, IReadOnlyList<bool> values) =>
        Add(name, ValueType.Bool, bools, new AfterEffectsCurveBool(times, values), times.Max());

    /// <summary>
    /// Start 10 with duration 5 has its last key at 15, the frame where the switch goes off again.
    /// </summary>
    public void AddBool(string name, int start, int duration) =>
        Add(name, ValueType.Bool, bools, new AfterEffectsCurveBool(start, duration), start + duration);

    public void AddFloat(string name, IReadOnlyList<int> times, IReadOnlyList<float> values, bool isPercent = false) =>
        Add(name, ValueType.Float, floats, new AfterEffectsCurveFloat(times, values, isPercent), times.Max());

    public void AddVector2(string name, IReadOnlyList<int> times, IReadOnlyList<float> valuesX, IReadOnlyList<float> valuesY, bool isPercent = false) =>
        AddVector2(name, new AfterEffectsCurveVector2(times, valuesX, valuesY, isPercent));

    /// <summary>The place of a curve in the list of its kind, or <see cref="INVALID_INDEX"/>.</summary>
    public int FindIndex(ValueType type, string name) =>
        map.TryGetValue(name, out var id) && id.type == type ? id.index : INVALID_INDEX;

    public bool GetBool(int index, float time) => bools[index].Get(time);

    public float GetFloat(int index, float time) => floats[index].Get(time);

    public Vector2 GetVector2(int index, float time) => vectors[index].Get(time);

    /// <summary>
    /// The returned struct shares its key arrays with the stored one and also offers GetLooped,
    /// which this set does not pass on.
    /// </summary>
    public AfterEffectsCurveBool GetBoolCurve(int index) => bools[index];

    public AfterEffectsCurveFloat GetFloatCurve(int index) => floats[index];

    public AfterEffectsCurveVector2 GetVector2Curve(int index) => vectors[index];

    protected void AddVector2(string name, AfterEffectsCurveVector2 curve) => Add(name, ValueType.Vector2, vectors, curve, (int)curve.duration);

    void Add<T>(string name, ValueType type, List<T> list, T curve, int lastKey)
    {
        // Runs first, so a name already taken throws before the list or lastKeyTime changes. The
        // count before appending is the new curve's index.
        map.Add(name, new CurveId(type, list.Count));
        list.Add(curve);
        // AfterEffectsResource.AddCut reads this for an endless duration, so curves have to be
        // added before such a cut.
        lastKeyTime = Math.Max(lastKeyTime, lastKey);
    }
}
