using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What goes on until somebody ends it. Each kind is there once.</summary>
public sealed partial class BattleEffecter
{
    const float GrowSeconds = 10 * Const.spf;
    const float HalfGrown = 5 * Const.spf;

    BattleEffectGroup? charge;
    BattleEffectGroup? damageOverTime;
    BattleEffectGroup? healOverTime;
    BattleEffectGroup? burn;
    BattleEffectGroup? drugUse;
    BattleEffectGroup? dyingBreath;

    public void PlayChargeForWaitingResponse() => Begin(ref charge, SkillMotionCommonEffectSituation.SkillChargeWaitingResponse);

    /// <param name="callback">The aura has grown to its size.</param>
    public void PlayChargeForAttackWarning(Action? callback) =>
        Begin(ref charge, SkillMotionCommonEffectSituation.SkillChargeAttackWarning, effect => Grow(effect).OnComplete(() => callback?.Invoke()));

    /// <summary>Until it has stopped no other charge begins.</summary>
    public void StopChargeForAttackWarning(Action? onStopped)
    {
        var stopped = charge;
        if (stopped != null) Shrink(stopped);
        Tweens.Delay(HalfGrown, () =>
        {
            if (isDisposed) return;
            onStopped?.Invoke();
            if (charge == stopped) charge = null;
            stopped?.End();
        });
    }

    public void StopChargeAura() => End(ref charge);

    /// <summary>Asked in every frame. The aura steps back while there is more to see of the fighter.</summary>
    public void SetDrugUse(bool isDrugUse, bool isPlayingSkill)
    {
        if (isDrugUse && !isPlayingSkill && charge == null) PlayDrugUse();
        else StopDrugUse();
    }

    public void PlayDrugUse() => Begin(ref drugUse, SkillMotionCommonEffectSituation.DrugUse, effect => Grow(effect));

    public void StopDrugUse()
    {
        if (drugUse is not { } stopped) return;
        drugUse = null;
        Shrink(stopped);
        Tweens.Delay(GrowSeconds + HalfGrown, stopped.End);
    }

    public void PlayAbnormalStatusEffect(bool isDamageOverTime, bool isHealOverTime, bool isBurn)
    {
        if (isDamageOverTime) PlayDamageOverTime();
        else StopDamageOverTime();
        if (isHealOverTime) PlayHealOverTime();
        else StopHealOverTime();
        if (isBurn) PlayBurn();
        else StopBurn();
    }

    public void StopAbnormalStatusEffect() => PlayAbnormalStatusEffect(false, false, false);

    public void PlayDamageOverTime() => Begin(ref damageOverTime, SkillMotionCommonEffectSituation.DamageOverTimeContinuous, TurnAfterEachRound);

    public void StopDamageOverTime() => End(ref damageOverTime);

    public void PlayHealOverTime() => Begin(ref healOverTime, SkillMotionCommonEffectSituation.HealOverTimeContinuous);

    public void StopHealOverTime() => End(ref healOverTime);

    public void PlayBurn() => Begin(ref burn, SkillMotionCommonEffectSituation.BurnContinuous, TurnAfterEachRound);

    public void StopBurn() => End(ref burn);

    /// <summary>He can hardly stand.</summary>
    public void PlayDyingBreath()
    {
        if (isDisposed || dyingBreath != null) return;
        var started = dyingBreath = new BattleEffectGroup();
        effectController.Obtain(dyingBreathEffect).ContinueWith(obtained =>
        {
            if (obtained.Result is { } effect && started.Take(effect)) Play(dyingBreathEffect, effect);
        });
    }

    public void StopDyingBreath() => End(ref dyingBreath);

    void Begin(ref BattleEffectGroup? lasting, SkillMotionCommonEffectSituation situation, Action<BattleEffectBase>? onBegin = null)
    {
        if (isDisposed || lasting != null) return;
        var started = lasting = new BattleEffectGroup();
        effectController.Obtain(situation, (data, effect) =>
        {
            if (!started.Take(effect)) return;
            Play(data, effect);
            onBegin?.Invoke(effect);
        });
    }

    static void End(ref BattleEffectGroup? lasting)
    {
        lasting?.End();
        lasting = null;
    }

    static void TurnAfterEachRound(BattleEffectBase effect) =>
        effect.OnCompletedEveryTime = static one => one.scale = one.scale with { X = -one.scale.X };
}
