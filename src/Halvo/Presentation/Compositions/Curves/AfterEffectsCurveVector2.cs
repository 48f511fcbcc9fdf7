using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A pair of numbers over frames, in straight lines from key to key; the ends are held.</summary>
public readonly struct AfterEffectsCurveVector2
{
    readonly short[]? times;
    readonly Vector2[]? values;

    public AfterEffectsCurveVector2(IReadOnlyList<int> times, IReadOnlyList<float> valuesX, IReadOnlyList<float> valuesY, bool isPercent = false, bool removeLeadTime = false)
    {
        this.times = CurveKeys.Pack(times, removeLeadTime);
        values = new Vector2[valuesX.Count];
        for (var i = 0; i < values.Length; i++) values[i] = new Vector2(valuesX[i], valuesY[i]) * (isPercent ? 0.01f : 1);
    }

    /// <summary>Positions of a sprite in the world, converted from pixels. y stays downwards, as in all position curves.</summary>
    public AfterEffectsCurveVector2(IReadOnlyList<int> times, IReadOnlyList<float> valuesX, IReadOnlyList<float> valuesY, SpriteRenderer spriteRenderer, Vector2 parentSpritePivot, bool removeLeadTime = false)
        : this(times, valuesX, valuesY, false, removeLeadTime)
    {
        var unit = spriteRenderer.Sprite?.PixelsPerUnit ?? 100;
        for (var i = 0; i < values!.Length; i++) values[i] = (values[i] - parentSpritePivot) / unit;
    }

    public bool initialized => times != null;

    public float duration => times![^1];

    public Vector2 Get(float time)
    {
        var i = CurveKeys.Find(times!, time, out var part);
        return part == 0 ? values![i] : values![i] + part * (values[i + 1] - values[i]);
    }

    public Vector2 GetLooped(float time) => Get(CurveKeys.Loop(time, duration));
}
