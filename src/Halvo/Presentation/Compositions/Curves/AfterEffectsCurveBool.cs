using System.Collections.Generic;

namespace Halvo;

/// <summary>A switch over frames: a key takes effect exactly at its frame.</summary>
public readonly struct AfterEffectsCurveBool
{
    readonly short[]? times;
    readonly bool[]? values;

    public AfterEffectsCurveBool(IReadOnlyList<int> times, IReadOnlyList<bool> values, bool removeLeadTime = false) =>
        (this.times, this.values) = (CurveKeys.Pack(times, removeLeadTime), [.. values]);

    /// <summary>On from a frame on, for so many frames.</summary>
    public AfterEffectsCurveBool(int trueStart, int trueDuration)
        : this(trueStart == 0 ? [0, trueDuration] : [0, trueStart, trueStart + trueDuration], trueStart == 0 ? [true, false] : [false, true, false])
    {
    }

    public bool initialized => times != null;

    public float duration => times![^1];

    public bool Get(float time) => values![CurveKeys.Find(times!, time, out _)];

    public bool GetLooped(float time) => Get(CurveKeys.Loop(time, duration));
}
