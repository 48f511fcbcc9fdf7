/*
 * Shows one dose of damage or healing on a player and stays in State.Playing until its motion and
 * flying objects are through. Play starts the coroutine for the type, which applies the amount
 * early and sets State.End last; Dispose stops it and leaves the state as it is.
 */
using System;
using System.Collections;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Poison or slow healing at the turn of an order.</summary>
public sealed class BattleOverTimeEffectAction(BattleOverTimeEffectAction.Type type, BattleGamePlayer player, int amount) : BattleActionBase(player)
{
    public enum Type { Damage = 0, Heal = 1 }

    static readonly PassiveEffect.Type[] HealOverTime = [PassiveEffect.Type.HealOverTime];

    Routine? _routine;

    public override void Play()
    {
        state = State.Playing;
        _routine = player.StartRoutine(type switch
        {
            Type.Damage => CoDamage(),
            Type.Heal => CoHeal(),
            _ => throw new InvalidOperationException($"Unknown effect over time: {type}"),
        });
    }

    public override void Dispose()
    {
        _routine?.Stop();
        _routine = null;
    }

    IEnumerator CoDamage()
    {
        // Without a hit motion only flying objects hold up the end; a motion replaced by another
        // no longer holds it up either.
        var hit = player.avatarController.PlayAnimationOnce("damage_hit");
        player.OnDidTakeDamage(amount, isEndured: false, isCritical: false, withSkillEffect: null);
        player.PlayOverTimeDamageVoice();
        player.PlayOverTimeHitEffect(SkillMotionCommonEffectSituation.DamageOverTimeHit);
        while (hit is { IsComplete: false, IsReplaced: false } || player.IsPlayingFyingObject()) yield return null;
        state = State.End;
    }

    IEnumerator CoHeal()
    {
        player.PlayOverTimeHitEffect(SkillMotionCommonEffectSituation.HealOverTimeHit);
        player.Heal(amount, withSkillEffect: null);
        // Announced only while the character carries such an effect; the healing itself does not
        // depend on it.
        if (player.character.TryGetPassiveEffect(out _, PassiveEffect.Type.HealOverTime)) player.OnDidInvokePassiveEffects(HealOverTime);
        while (player.IsPlayingFyingObject()) yield return null;
        state = State.End;
    }
}
