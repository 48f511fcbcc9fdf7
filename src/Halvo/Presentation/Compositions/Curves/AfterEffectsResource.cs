using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>What all instances of one composition share: its curves, cuts and sound cues.</summary>
public sealed class AfterEffectsResource(float frameRate) : AfterEffectsCurveSet
{
    /// <summary>A named section. All times are frames.</summary>
    /// <param name="nextCutName">What follows when the end is passed; null ends the playback.</param>
    public sealed record Cut(string name, string? nextCutName, float start, float duration, int loopCount, float loopStart, float loopDuration);

    public const int Infinity = int.MaxValue;
    public const int Default = int.MinValue + 1;
    public const string DefaultCutName = "";

    readonly Dictionary<string, Cut> cuts = [];
    Cut? firstCut;

    public float frameRate { get; set; } = frameRate;

    public SoundTimeline? soundTimeline { get; set; }

    /// <summary>What plays when no cut is named; without any cut the whole composition once.</summary>
    public Cut defaultCut
    {
        get
        {
            if (firstCut == null) AddCut(DefaultCutName, 0, Infinity, 0, Default, Infinity, true);
            return firstCut!;
        }
    }

    public AfterEffectsResource AddPosition(string name, IReadOnlyList<int> times, IReadOnlyList<float> valuesX, IReadOnlyList<float> valuesY)
    {
        AddVector2(name, times, valuesX, valuesY);
        return this;
    }

    public AfterEffectsResource AddSpriteRendererPosition(string name, IReadOnlyList<int> times, IReadOnlyList<float> valuesX, IReadOnlyList<float> valuesY, SpriteRenderer spriteRenderer, Vector2 parentSpritePivot)
    {
        AddVector2(name, new AfterEffectsCurveVector2(times, valuesX, valuesY, spriteRenderer, parentSpritePivot));
        return this;
    }

    public AfterEffectsResource AddScale(string name, IReadOnlyList<int> times, IReadOnlyList<float> valuesX, IReadOnlyList<float> valuesY)
    {
        AddVector2(name, times, valuesX, valuesY, isPercent: true);
        return this;
    }

    public AfterEffectsResource AddScale(string name, IReadOnlyList<int> times, IReadOnlyList<float> values)
    {
        AddFloat(name, times, values, isPercent: true);
        return this;
    }

    public AfterEffectsResource AddRotation(string name, IReadOnlyList<int> times, IReadOnlyList<float> values)
    {
        AddFloat(name, times, values);
        return this;
    }

    public AfterEffectsResource AddSize(string name, IReadOnlyList<int> times, IReadOnlyList<float> valuesX, IReadOnlyList<float> valuesY)
    {
        AddVector2(name, times, valuesX, valuesY);
        return this;
    }

    public AfterEffectsResource AddOpacity(string name, IReadOnlyList<int> times, IReadOnlyList<float> values)
    {
        AddFloat(name, times, values, isPercent: true);
        return this;
    }

    public AfterEffectsResource AddVisibility(string name, int start, int duration)
    {
        AddBool(name, start, duration);
        return this;
    }

    public AfterEffectsResource AddSound(int frame, string name, SoundTimeline.Type type)
    {
        soundTimeline ??= new SoundTimeline();
        soundTimeline.Add(frame, name, type);
        return this;
    }

    public AfterEffectsResource SetSoundTimeline(SoundTimeline? timeline)
    {
        soundTimeline = timeline;
        return this;
    }

    public AfterEffectsResource AddCut(string name, int start, int duration, int loopCount, int loopStart, int loopDuration, bool isDefault = false) =>
        AddCut(name, null, start, duration, loopCount, loopStart, loopDuration, isDefault);

    /// <summary>
    /// An endless duration runs to the last key added so far, an endless loop section to the end of the cut;
    /// a <see cref="Default"/> loop start is the start of the cut.
    /// </summary>
    public AfterEffectsResource AddCut(string name, string? nextCutName, int start, int duration, int loopCount, int loopStart, int loopDuration, bool isDefault = false)
    {
        Debug.Assert(loopCount >= 0, "loopCount must be >= 0. minus value DOES NOT mean infinity. use Infinity constant.");
        if (duration == Infinity) duration = lastKeyTime - start;
        if (loopStart == Default) loopStart = start;
        if (loopDuration == Infinity) loopDuration = start + duration - loopStart;
        var cut = new Cut(name, nextCutName, start, duration, loopCount, loopStart, loopDuration);
        if (!cuts.TryAdd(name, cut))
        {
            Debug.LogError("AddCut : " + name + " is already exists.");
            return this;
        }
        if (firstCut == null || isDefault) firstCut = cut;
        return this;
    }

    /// <summary>Null after an error in the log when there is none of that name.</summary>
    public Cut? FindCut(string name)
    {
        if (cuts.TryGetValue(name, out var cut)) return cut;
        Debug.LogError("FindCut : " + name + " is not found.");
        return null;
    }

    public AfterEffectsResource PrefetchSound()
    {
        soundTimeline?.Prefetch();
        return this;
    }

    public bool IsSoundPrefetchComplete() => soundTimeline?.IsPrefetchComplete() ?? true;
}
