using System;
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Lends effects by name and takes them back when they have ended. Whoever makes one disposes it.</summary>
/// <param name="root">Where new effects are put; they stand by themselves without it.</param>
public sealed class BattleEffectController(SceneObject? root = null) : IDisposable
{
    static readonly (string Mark, Type Type)[] kinds = [("_sp_", Type.Spine), ("_pa_", Type.Particle), ("_ae_", Type.AfterEffects), ("_cd_", Type.Code)];

    Dictionary<string, List<BattleEffectBase>>? _cachedEffects = [];
    Dictionary<string, List<BattleEffectBase>>? _playingEffects = [];

    public enum Type { Unknown = 0, Spine = 1, Particle = 2, AfterEffects = 3, Code = 4 }

    /// <summary>What an effect is made of stands in its name.</summary>
    public static Type GetEffectType(string name)
    {
        foreach (var (mark, type) in kinds)
            if (name.Contains(mark, StringComparison.Ordinal)) return type;
        return Type.Unknown;
    }

    public bool IsDisposed() => _cachedEffects == null;

    /// <summary>
    /// An effect for a description, neither placed nor played. It is there at once unless it has to be downloaded, and null if it cannot be
    /// had. One that does not exist shows nothing, but sounds and ends like any other.
    /// </summary>
    public Operation<BattleEffectBase?> Obtain(BattleEffectData data)
    {
        if (IsDisposed()) return Operation<BattleEffectBase?>.Complete(null);
        if (TakeFree(data.name) is { } ready) return Operation<BattleEffectBase?>.Complete(Lend(ready, data.name));
        if (HalvoAssetBundleManifest.Instance.ContainsSkillEffect(data.name)) return CreateAsync(data.name).Select(made => LendNew(made.Result, data.name));
        var created = (data.isOnlySound ? null : BattleEffectBase.Create(data.name, root)) ?? BattleEmptyEffect.Create(data.name, root);
        return Operation<BattleEffectBase?>.Complete(Lend(created, data.name));
    }

    /// <summary>All effects of a recurring moment, each handed over as soon as it is there.</summary>
    public Operation Obtain(SkillMotionCommonEffectSituation situation, Action<BattleSkillEffectData, BattleEffectBase> callback) =>
        Operation.WaitAll(SkillMotionCommonEffectData.GetSkillEffects(situation).Select(data => (Operation)Obtain(data).ContinueWith(obtained =>
        {
            if (obtained.Result is { } effect) callback(data, effect);
        })).ToList());

    /// <summary>Downloads what a list of effects needs, so that all are there at once when their moment comes.</summary>
    public Operation Preload(IEnumerable<BattleSkillEffectData> enumerateEffects, bool isEnableSe)
    {
        if (IsDisposed()) return Operation.Completed;
        var loads = new List<Operation>();
        foreach (var data in enumerateEffects)
        {
            if (!IsKnown(data.name) && HalvoAssetBundleManifest.Instance.ContainsSkillEffect(data.name)) loads.Add(CreateAsync(data.name).ContinueWith(made => KeepPreloaded(made.Result, data.name)));
            if (isEnableSe && data.hasSound && BaseScene.instance?.soundManager is { } sounds) loads.Add(sounds.Prefetch(data.sound));
        }
        return Operation.WaitAll(loads);
    }

    /// <summary>Ends an effect, wherever it is in its show.</summary>
    public void Return(ref BattleEffectBase? effect)
    {
        if (IsDisposed()) return;
        effect?.Return();
        effect = null;
    }

    /// <summary>Takes all effects away, also those that play. New ones can still be had.</summary>
    public void DestroyAll()
    {
        if (IsDisposed()) return;
        foreach (var effect in _cachedEffects!.Values.Concat(_playingEffects!.Values).SelectMany(effects => effects).Where(effect => !effect.IsGone()).ToList())
        {
            effect.onCompleted = null;
            effect.Reset();
            effect.Object.Destroy();
        }
        _cachedEffects.Clear();
        _playingEffects.Clear();
    }

    public void Dispose()
    {
        DestroyAll();
        (_cachedEffects, _playingEffects) = (null, null);
    }

    BattleEffectBase? TakeFree(string name)
    {
        if (!_cachedEffects!.TryGetValue(name, out var free)) return null;
        // Effects go with the fighter on whom they were last seen.
        free.RemoveAll(static effect => effect.IsGone());
        if (free.Count == 0) return null;
        var taken = free[^1];
        free.RemoveAt(free.Count - 1);
        return taken;
    }

    /// <summary>Nothing of its last use is left on it.</summary>
    BattleEffectBase Lend(BattleEffectBase effect, string name)
    {
        (effect.effectName, effect.onCompleted, effect.OnCompletedEveryTime, effect.updatePosition) = (name, OnEffectPlayCompleted, null, null);
        effect.loanNumber++;
        effect.Object.Active = true;
        ListOf(_playingEffects!, name).Add(effect);
        return effect;
    }

    BattleEffectBase? LendNew(BattleEffectBase? made, string name)
    {
        if (made == null) Debug.LogError("BattleEffectController.CreateAsync() failed. effect is null.");
        if (made == null || !IsDisposed()) return made == null ? null : Lend(made, name);
        made.Object.Destroy();
        return null;
    }

    void OnEffectPlayCompleted(BattleEffectBase effect)
    {
        effect.onCompleted = null;
        Tweens.Kill(effect.Object);
        if (IsDisposed() || effect.effectName is not { } name) return;
        if (_playingEffects!.TryGetValue(name, out var playing)) playing.Remove(effect);
        Keep(effect, name);
    }

    void Keep(BattleEffectBase effect, string name)
    {
        effect.Object.Active = false;
        ListOf(_cachedEffects!, name).Add(effect);
    }

    void KeepPreloaded(BattleEffectBase? made, string name)
    {
        Debug.Assert(made != null, "effect is null");
        if (made == null) return;
        if (IsDisposed()) made.Object.Destroy();
        else Keep(made, name);
    }

    bool IsKnown(string name) => _cachedEffects!.GetValueOrDefault(name) is { Count: > 0 } || _playingEffects!.GetValueOrDefault(name) is { Count: > 0 };

    Operation<BattleEffectBase?> CreateAsync(string name)
    {
        if (GetEffectType(name) == Type.Spine) return BattleSpineEffect.CreateAsync(name, root);
        Debug.LogError("spineエフェクトしかアセットバンドルロードできません");
        return Operation<BattleEffectBase?>.Complete(null);
    }

    static List<BattleEffectBase> ListOf(Dictionary<string, List<BattleEffectBase>> effects, string name) =>
        effects.TryGetValue(name, out var list) ? list : effects[name] = [];
}
