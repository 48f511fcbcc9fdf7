using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The effects that follow one fighter: what works on him, his smoke, his auras.</summary>
public sealed partial class BattleEffecter(BattleEffectController effectController, HalvoAvatarController avatarController) : IDisposable
{
    [Flags]
    public enum EffecterType { None = 0, DamageOverTime = 1, HealOverTime = 2, DrugUse = 4, Burn = 8, Charge = 16 }

    public enum AuraAnimation { GrayInvoke = 0, GrayBreak = 1, GreenInvoke = 2, GreenBreakWithText = 3, GreenReflection = 4 }

    public bool IsDisposed() => avatarController.IsGone() || effectController.IsDisposed();

    public void PlayChargeForWaitingResponse()
    {
    }

    /// <param name="callback">The aura has grown to its size.</param>
    public void PlayChargeForAttackWarning(Action? callback)
    {
    }

    public void StopChargeForAttackWarning(Action? onStopped)
    {
    }

    public void StopChargeAura()
    {
    }

    public void PlayMoveSmoke()
    {
    }

    public void LandingSmoke()
    {
    }

    public void SetDrugUse(bool isDrugUse, bool isPlayingSkill)
    {
    }

    public void PlayOverTimeHit(SkillMotionCommonEffectSituation situation)
    {
    }

    public void PlayAbnormalStatusEffect(bool isDamageOverTime, bool isHealOverTime, bool isBurn)
    {
    }

    public void StopAbnormalStatusEffect()
    {
    }

    public void PlayAura(AuraAnimation auraAnimation)
    {
    }

    public void PlayDyingBreath()
    {
    }

    public void StopDyingBreath()
    {
    }

    public void PlayReinforce()
    {
    }

    public void Dispose()
    {
    }
}
