/*
 * Moves effects between two dictionaries of lists keyed by name, one for those at rest and one for
 * those lent out. Lend hands an effect out with OnEffectPlayCompleted as its end callback; when
 * that runs, the effect leaves the playing list and Keep puts it to rest, where the next TakeFree
 * finds it. Both dictionaries are null after disposal, so what can run after a download or at the
 * end of a show asks IsDisposed first.
 */
using System.Collections.Generic;
using Ardun;
using Engine;

namespace Halvo;

public sealed partial class BattleEffectController
{
    BattleEffectBase? TakeFree(string name)
    {
        if (!_cachedEffects!.TryGetValue(name, out var free)) return null;
        // Effects go with the fighter on whom they were last seen.
        free.RemoveAll(static effect => effect.IsGone());
        if (free.Count == 0) return null;
        var taken = free[^1];
        // The last one is taken, so nothing behind it has to be shifted.
        free.RemoveAt(free.Count - 1);
        return taken;
    }

    /// <summary>Nothing of its last use is left on it.</summary>
    BattleEffectBase Lend(BattleEffectBase effect, string name)
    {
        (effect.effectName, effect.onCompleted, effect.OnCompletedEveryTime, effect.updatePosition) = (name, OnEffectPlayCompleted, null, null);
        // A BattleEffectLoan remembers this number, so one from an earlier use counts as over from
        // here on.
        effect.loanNumber++;
        effect.Object.Active = true;
        ListOf(_playingEffects!, name).Add(effect);
        return effect;
    }

    BattleEffectBase? LendNew(BattleEffectBase? made, string name)
    {
        if (made == null) Debug.LogError("BattleEffectController.CreateAsync() failed. effect is null.");
        // A download can end after disposal, when there is no playing list left to put the effect
        // in.
        if (made == null || !IsDisposed()) return made == null ? null : Lend(made, name);
        made.Object.Destroy();
        return null;
    }

    void OnEffectPlayCompleted(BattleEffectBase effect)
    {
        // Without its callback the effect counts as over for every loan, even if the controller is
        // gone.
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

    /// <summary>
    /// A playing effect counts too, since it comes back to rest. Emptied lists stay under their
    /// names, hence the look at the count.
    /// </summary>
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
