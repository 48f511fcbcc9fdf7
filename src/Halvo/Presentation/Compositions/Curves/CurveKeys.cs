using System;
using System.Collections.Generic;

namespace Halvo;

/// <summary>The key frames of a curve in their stored form.</summary>
static class CurveKeys
{
    public static short[] Pack(IReadOnlyList<int> times, bool removeLeadTime)
    {
        var packed = new short[times.Count];
        var lead = removeLeadTime ? times[0] : 0;
        for (var i = 0; i < packed.Length; i++)
        {
            Debug.Assert(i == 0 || times[i] >= times[i - 1], "times must be sorted in ascending");
            packed[i] = checked((short)(times[i] - lead));
        }
        return packed;
    }

    public static float[] Copy(IReadOnlyList<float> values, bool isPercent)
    {
        var copy = new float[values.Count];
        for (var i = 0; i < copy.Length; i++) copy[i] = isPercent ? values[i] * 0.01f : values[i];
        return copy;
    }

    /// <summary>The key at or before a time, and how far the time lies on the way to the next one.</summary>
    public static int Find(short[] times, float time, out float part)
    {
        var i = AfterEffectsUtil.FindLargestLessEqual(times, time);
        part = i < 0 || i == times.Length - 1 ? 0 : (time - times[i]) / (times[i + 1] - times[i]);
        return Math.Max(i, 0);
    }

    /// <summary>The time within a curve that repeats.</summary>
    public static float Loop(float time, float duration) => duration > 0 ? MathUtil.Fmod(time, duration) : 0;
}
