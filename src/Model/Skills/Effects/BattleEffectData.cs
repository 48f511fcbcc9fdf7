using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Which effect is shown, where, how large, for how long and with what sound. Each use may draw its chances anew.</summary>
public class BattleEffectData
{
    /// <summary>Stands for the effect of a description that has none but a sound.</summary>
    public const string SoundOnlyName = "EF_sound_0001";

    readonly Content _content;
    readonly float _delay;
    readonly float _randomDelay;
    readonly (float Min, float Max) _randomScaleRatio;
    readonly (float Min, float Max) _randomScaleXRatio;
    readonly (float Min, float Max) _randomScaleYRatio;
    readonly (int Min, int Max) _randomQuantity;
    readonly int _randQatZeroWeight;
    Vector3 _scale;
    bool _isRandomDelayInvaildAtFirstTime;
    BattleEffectData? _mirrorClone;

    public BattleEffectData(BattleEffectDataInternal data)
    {
        (name, animName, sound) = (data.name ?? "", data.animName ?? "", data.sound ?? "");
        _content = (name.Length > 0, sound.Length > 0) switch
        {
            (true, true) => Content.EffectAndSound,
            (true, false) => Content.EffectOnly,
            (false, true) => Content.SoundOnly,
            _ => Content.Unknown,
        };
        if (isOnlySound) name = SoundOnlyName;
        (_delay, _randomDelay, lifeTime) = (data.delay, data.randomDelay, data.lifeTime);
        _isRandomDelayInvaildAtFirstTime = _randomDelay > 0;
        if (data.diffPos is { Length: 2 or 3 } offset) diffPos = new Vector3(offset[0], offset[1], 0);
        _scale = new Vector3(Axis(data.overrideScaleX, data.flipX), Axis(data.overrideScaleY, data.flipY), data.scale);
        _randomScaleRatio = Ends(data.randomScaleRatio, "ランダム大小範囲のArrayは長さは2ではありません");
        _randomScaleXRatio = Ends(data.randomScaleXRatio, "ランダムX大小範囲のArrayは長さは2ではありません");
        _randomScaleYRatio = Ends(data.randomScaleYRatio, "ランダムY大小範囲のArrayは長さは2ではありません");
        if (data.randomQuantity != null)
        {
            _randomQuantity = Ends(data.randomQuantity, "ランダム数量範囲のArrayは長さは2ではありません");
            _randQatZeroWeight = data.randQatZeroWeight;
        }
        (fixedDirection, randomRadius, spawnSpeed) = (data.fixedDirection, data.randomRadius, data.spawnSpeed);
        color = ParseColor(data.color);
        rotation = new Vector3(data.rotationX, data.rotationY, data.rotationZ);
        randomRotation = new Vector3(0, 0, data.randomRotation);
        (soundDelay, soundVolume, soundDelayIndependent, isStopSameSound) = (data.soundDelay, data.soundVolume, data.soundDelayIndependent, data.isStopSameSound);

        float Axis(float own, bool flipped) => (Math.Abs(own) > 1e-6f ? own : data.scale) * (flipped ? -1 : 1);
    }

    public enum Content { Unknown = 0, EffectOnly = 1, SoundOnly = 2, EffectAndSound = 3 }

    public string name { get; set; }
    public string animName { get; set; }
    public float lifeTime { get; set; }
    public Vector3 diffPos { get; set; }
    public Vector3 rotation { get; set; }
    public Vector3 randomRotation { get; set; }
    public float randomRadius { get; set; }
    public float spawnSpeed { get; set; }
    public Color? color { get; set; }

    /// <summary>Does not turn with the facing of whom it belongs to.</summary>
    public bool fixedDirection { get; set; }

    public string sound { get; set; }
    public float soundDelay { get; set; }
    public float soundVolume { get; set; }

    /// <summary>The sound's delay counts from the call, not from the beginning of the effect.</summary>
    public bool soundDelayIndependent { get; set; }

    public bool isStopSameSound { get; set; }

    public bool hasSound => _content is Content.SoundOnly or Content.EffectAndSound;

    public bool isOnlySound => _content == Content.SoundOnly;

    /// <summary>See <see cref="GenerateRandomDelay"/>.</summary>
    public float delay => GenerateRandomDelay();

    /// <summary>Drawn anew each time. What chance decides takes the place of the fixed size, mirroring included.</summary>
    public Vector3 scale
    {
        get
        {
            var drawn = _scale;
            if (IsGiven(_randomScaleRatio)) drawn.X = drawn.Y = Draw(_randomScaleRatio);
            if (IsGiven(_randomScaleXRatio)) drawn.X = Draw(_randomScaleXRatio);
            if (IsGiven(_randomScaleYRatio)) drawn.Y = Draw(_randomScaleYRatio);
            return drawn;
        }
    }

    /// <summary>How many copies are shown; drawn anew each time.</summary>
    public int randomQuantity
    {
        get
        {
            var (min, max) = _randomQuantity;
            if (min < 0 || max <= 0) return 1;
            var count = Rng.Range(min, max + 1);
            return count != 0 || _randQatZeroWeight < 1 ? count : Math.Min(Rng.Range(0, _randQatZeroWeight + 1), 1);
        }
    }

    /// <summary>After a reset the first copy comes on time, the others are spread.</summary>
    public float GenerateRandomDelay()
    {
        var isFirst = _isRandomDelayInvaildAtFirstTime;
        _isRandomDelayInvaildAtFirstTime = false;
        return isFirst || _randomDelay <= 0 ? _delay : Rng.Range(_delay, _delay + _randomDelay);
    }

    public virtual void Reset() => _isRandomDelayInvaildAtFirstTime = _randomDelay > 0;

    /// <summary>The same looking the other way; always the same copy.</summary>
    public BattleEffectData GetMirrorClone()
    {
        if (_mirrorClone != null) return _mirrorClone;
        var mirrored = (BattleEffectData)MemberwiseClone();
        mirrored._scale.X = -_scale.X;
        return _mirrorClone = mirrored;
    }

    /// <summary>Null for a text that is no colour.</summary>
    protected static Color? ParseColor(string? text) => Color.TryParse(text, out var parsed) ? parsed : null;

    static (T, T) Ends<T>(T[]? range, string complaint) where T : struct
    {
        Debug.Assert(range is null or { Length: 2 }, complaint);
        return range is { Length: >= 2 } ? (range[0], range[1]) : default;
    }

    static bool IsGiven((float Min, float Max) range) => range is { Min: > 0, Max: > 0 };

    static float Draw((float Min, float Max) range) => Rng.Range(range.Min, range.Max);
}
