using System.Collections.Generic;

namespace Halvo;

/// <summary>A number over frames, in straight lines from key to key; the ends are held. Two keys at one frame make a jump.</summary>
public readonly struct AfterEffectsCurveFloat
{
    readonly short[]? times;
    readonly float[]? values;

    public AfterEffectsCurveFloat(IReadOnlyList<int> times, IReadOnlyList<float> values, bool isPercent = false, bool removeLeadTime = false) =>
        (this.times, this.values) = (CurveKeys.Pack(times, removeLeadTime), CurveKeys.Copy(values, isPercent));

    public bool initialized => times != null;

    public float duration => times![^1];

    public float Get(float time)
    {
        var i = CurveKeys.Find(times!, time, out var part);
        return part == 0 ? values![i] : values![i] + part * (values[i + 1] - values[i]);
    }

    public float GetLooped(float time) => Get(CurveKeys.Loop(time, duration));
}
