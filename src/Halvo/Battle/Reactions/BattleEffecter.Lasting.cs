/*
 * Starts and ends the effects that stay on a fighter. Charge, drug use and dying breath have a
 * field each, where null means not going on and a set field keeps a second call from starting
 * another; the status signs are left to BattleStatusSigns, which starts them through BeginSign.
 * Begin hands back its group at once and fills it as effects are obtained, so a group may be ended
 * before it holds anything.
 */
using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What goes on until somebody ends it. Each kind is there once.</summary>
public sealed partial class BattleEffecter
{
    const float GrowSeconds = 10 * Const.spf;
    const float HalfGrown = 5 * Const.spf;

    readonly BattleStatusSigns signs;
    BattleEffectGroup? charge;
    BattleEffectGroup? drugUse;
    BattleEffectGroup? dyingBreath;

    public void PlayChargeForWaitingResponse() => PlayCharge(SkillMotionCommonEffectSituation.SkillChargeWaitingResponse, null);

    /// <param name="callback">Called with each effect as soon as it plays.</param>
    public void PlayCharge(SkillMotionCommonEffectSituation situation, Action<BattleEffectBase>? callback) => charge ??= Begin(situation, callback);

    /// <param name="callback">The aura has grown to its size.</param>
    public void PlayChargeForAttackWarning(Action? callback) =>
        PlayCharge(SkillMotionCommonEffectSituation.SkillChargeAttackWarning, effect => Grow(effect).OnComplete(() => callback?.Invoke()));

    /// <summary>Until it has stopped no other charge begins.</summary>
    public void StopChargeForAttackWarning(Action? onStopped)
    {
        // Kept in a local because the field may hold another charge, or none, once the delay is
        // over.
        var stopped = charge;
        if (stopped != null) Shrink(stopped);
        // Shrinking is set to take GrowSeconds, but the aura is ended after half that time, while
        // it is still getting smaller. Without a charge the callback still waits as long.
        Tweens.Delay(HalfGrown, () =>
        {
            if (isDisposed) return;
            // Runs while the stopped charge is still in the field, so a PlayCharge from inside the
            // callback starts nothing.
            onStopped?.Invoke();
            // If StopChargeAura and a new PlayCharge came during the delay, the field holds the
            // newer group and must be left alone.
            if (charge == stopped) charge = null;
            stopped?.End();
        });
    }

    public void StopChargeAura() => End(ref charge);

    /// <summary>Asked in every frame. The aura steps back while there is more to see of the fighter.</summary>
    public void SetDrugUse(bool isDrugUse, bool isPlayingSkill)
    {
        // A skill or a charge ends the drug aura; it begins again at the first call after both are
        // over. Repeated calls are harmless, as PlayDrugUse and StopDrugUse look at the field
        // first.
        if (isDrugUse && !isPlayingSkill && charge == null) PlayDrugUse();
        else StopDrugUse();
    }

    public void PlayDrugUse() => drugUse ??= Begin(SkillMotionCommonEffectSituation.DrugUse, effect => Grow(effect));

    public void StopDrugUse()
    {
        if (drugUse is not { } stopped) return;
        // Cleared before the aura is gone, so that a new one can begin meanwhile. The old group
        // ends after 15 * Const.spf, 5 more than its shrinking takes.
        drugUse = null;
        Shrink(stopped);
        Tweens.Delay(GrowSeconds + HalfGrown, stopped.End);
    }

    public void PlayAbnormalStatusEffect(bool isDamageOverTime, bool isHealOverTime, bool isBurn)
    {
        signs.Set(BattleStatusSigns.Kind.Poison, isDamageOverTime);
        signs.Set(BattleStatusSigns.Kind.Healing, isHealOverTime);
        signs.Set(BattleStatusSigns.Kind.Burn, isBurn);
    }

    /// <param name="isSealed">His legs are chained.</param>
    /// <param name="isGuarded">Blows hurt him less.</param>
    public void PlayRestraints(bool isSealed, bool isGuarded)
    {
        signs.Set(BattleStatusSigns.Kind.Sealed, isSealed);
        signs.Set(BattleStatusSigns.Kind.Guarded, isGuarded);
    }

    public void StopAbnormalStatusEffect() => signs.Clear();

    /// <summary>He can hardly stand.</summary>
    public void PlayDyingBreath() => dyingBreath ??= Begin(dyingBreathEffect);

    public void StopDyingBreath() => End(ref dyingBreath);

    /// <summary>
    /// Handed to signs in the constructor. A kind not named here, as Guarded, gets the dome.
    /// </summary>
    BattleEffectGroup BeginSign(BattleStatusSigns.Kind kind) => kind switch
    {
        BattleStatusSigns.Kind.Poison => Begin(SkillMotionCommonEffectSituation.DamageOverTimeContinuous, TurnAfterEachRound),
        BattleStatusSigns.Kind.Healing => Begin(SkillMotionCommonEffectSituation.HealOverTimeContinuous),
        BattleStatusSigns.Kind.Burn => Begin(SkillMotionCommonEffectSituation.BurnContinuous, TurnAfterEachRound),
        BattleStatusSigns.Kind.Sealed => Begin(sealedLegsEffect),
        _ => Begin(guardDomeEffect),
    };

    BattleEffectGroup Begin(SkillMotionCommonEffectSituation situation, Action<BattleEffectBase>? onBegin = null)
    {
        var begun = new BattleEffectGroup();
        // After Dispose the caller gets an empty group, not null, and no effect is obtained.
        if (isDisposed) return begun;
        effectController.Obtain(situation, (data, effect) =>
        {
            // An effect the group does not take is neither played nor given to onBegin. Grow
            // relies on onBegin coming after Play, since it reads the scale the effect has by
            // then.
            if (!begun.Take(effect)) return;
            Play(data, effect);
            onBegin?.Invoke(effect);
        });
        return begun;
    }

    BattleEffectGroup Begin(BattleSkillEffectData data)
    {
        var begun = new BattleEffectGroup();
        if (isDisposed) return begun;
        effectController.Obtain(data).ContinueWith(obtained =>
        {
            if (obtained.Result is { } effect && begun.Take(effect)) Play(data, effect);
        });
        return begun;
    }

    static void End(ref BattleEffectGroup? lasting)
    {
        lasting?.End();
        lasting = null;
    }

    /// <summary>
    /// Mirrors the effect after each round: an X scale of 1 becomes -1, then 1 again, while Y and Z
    /// stay.
    /// </summary>
    static void TurnAfterEachRound(BattleEffectBase effect) =>
        effect.OnCompletedEveryTime = static one => one.scale = one.scale with { X = -one.scale.X };
}
