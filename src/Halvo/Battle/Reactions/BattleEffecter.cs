/*
 * Plays effects on one fighter's avatar and owns those that last. Short ones are obtained from the
 * effect controller and played when they arrive; lasting ones go through Begin and are kept in
 * groups until they are ended. Both ways meet in the Play that takes an effect, which checks
 * whether the fighter is still there. Dispose ends what goes on and lets go of the avatar's smoke
 * event.
 */
using System;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The effects that follow one fighter: what works on him, his smoke, his auras.</summary>
public sealed partial class BattleEffecter : IDisposable
{
    readonly BattleEffectController effectController;
    readonly HalvoAvatarController avatarController;
    bool isDisposed;

    public BattleEffecter(BattleEffectController effectController, HalvoAvatarController avatarController)
    {
        (this.effectController, this.avatarController) = (effectController, avatarController);
        // BeginSign uses effectController, which is therefore assigned first.
        signs = new BattleStatusSigns(BeginSign);
        avatarController.onReceiveSpineEventEffectSmoke = LandingSmoke;
    }

    /// <summary>
    /// The Gray values play the passive auras, whose colour is white (#FFFFFF); the Green ones play
    /// the barrier auras.
    /// </summary>
    public enum AuraAnimation { GrayInvoke = 0, GrayBreak = 1, GreenInvoke = 2, GreenBreakWithText = 3, GreenReflection = 4 }

    public bool IsDisposed() => isDisposed;

    public void PlayMoveSmoke()
    {
        foreach (var effect in moveSmokeEffects) Play(effect);
    }

    public void LandingSmoke() => Play(landingSmokeEffect);

    public void PlayAura(AuraAnimation auraAnimation) => Play(auraAnimation switch
    {
        AuraAnimation.GrayInvoke => auraPassiveEffectForInvoke,
        AuraAnimation.GrayBreak => auraPassiveEffectForBreak,
        AuraAnimation.GreenInvoke => auraBarrierEffectForInvoke,
        AuraAnimation.GreenBreakWithText => auraBarrierEffectForBreak,
        _ => auraBarrierEffectForGot,
    });

    /// <summary>A moment of poison, burn or healing.</summary>
    public void PlayOverTimeHit(SkillMotionCommonEffectSituation situation) => effectController.Obtain(situation, Play);

    public void PlayReinforce() => effectController.Obtain(SkillMotionCommonEffectSituation.Reinforcement, Play);

    public void Dispose()
    {
        if (isDisposed) return;
        // Set before anything is ended, so that Begin starts nothing more and an effect that
        // arrives later is returned by Play.
        isDisposed = true;
        signs.Clear();
        foreach (var lasting in new[] { charge, drugUse, dyingBreath }) lasting?.End();
        avatarController.onReceiveSpineEventEffectSmoke = null;
    }

    /// <summary>
    /// The effect may come later than this call; a null result plays nothing.
    /// </summary>
    void Play(BattleSkillEffectData data) => effectController.Obtain(data).ContinueWith(obtained =>
    {
        if (obtained.Result is { } effect) Play(data, effect);
    });

    void Play(BattleSkillEffectData data, BattleEffectBase effect)
    {
        // Checked on arrival, since the fighter may have gone while the effect was being obtained.
        // It is then handed back instead of played.
        if (isDisposed || avatarController.IsGone())
        {
            effect.Return();
            return;
        }
        effect.WarmUp(data, avatarController, isFor3dStage: true);
        effect.Play(data, true);
    }

    /// <summary>Out of nothing to the size it has.</summary>
    static Tween Grow(BattleEffectBase effect)
    {
        // The size must be read before the scale is set to zero, or the tween would have zero as
        // its goal.
        var size = effect.scale;
        effect.scale = Vector3.Zero;
        return effect.Placement.ScaleTo(size, GrowSeconds);
    }

    static void Shrink(BattleEffectGroup effects)
    {
        foreach (var effect in effects.Effects) effect.Placement.ScaleTo(0, GrowSeconds);
    }
}
