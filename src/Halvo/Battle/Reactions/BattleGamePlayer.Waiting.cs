/*
 * Shows that a fighter is charging, is about to attack, or stands waiting over a skill or a move.
 * The skill and move states each have a flag of their own, so a second Begin, or an End without a
 * Begin, does nothing. Both go through StandBy and Relax, which share one white flash and switch
 * between the charge and idle animations. A skill's own motion is not broken off by either.
 */
using Engine;

namespace Halvo;

/// <summary>He gathers strength, or waits for an answer.</summary>
public sealed partial class BattleGamePlayer
{
    const float FlashSeconds = 4, ActingAlpha = 0.6f, ActingSeconds = 0.3f;

    Sequence? _flashWhiteSeq;

    public void BeginChargeAuraEffect() => _battleEffecter.PlayChargeForWaitingResponse();

    public void EndChargeAuraEffect() => _battleEffecter.StopChargeAura();

    /// <summary>An opponent shows what he will do next.</summary>
    public void BeginAttackWarningChargeAuraEffect()
    {
        // The effecter gets the hiding of the fire as a callback, and the showing of it likewise
        // at the end. Whether he is still isBuchikire is asked when that second callback runs, not
        // when the end is called.
        _battleEffecter.PlayChargeForAttackWarning(HideBuchikireFire);
        if (!_avatarController.isPlayingSkill) _avatarController.PlayChargeAnimation();
    }

    public void EndAttackWarningChargeAuraEffect() => _battleEffecter.StopChargeForAttackWarning(() =>
    {
        if (character.isBuchikire) ShowBuchikireFire();
    });

    public void BeginSkillStateEffect()
    {
        if (_skillStateEffectShown) return;
        _skillStateEffectShown = true;
        _topAvatarStatus?.BeginSkillStateEffect();
        StandBy();
    }

    public void EndSkillStateEffect(bool succeeded)
    {
        if (!_skillStateEffectShown) return;
        _skillStateEffectShown = false;
        _topAvatarStatus?.EndSkillStateEffect(succeeded);
        Relax(succeeded);
    }

    public void BeginMoveStateEffect()
    {
        if (_moveStateEffectShown) return;
        _moveStateEffectShown = true;
        _topAvatarStatus?.BeginMoveStateEffect();
        StandBy();
    }

    public void EndMoveStateEffect(bool succeeded)
    {
        if (!_moveStateEffectShown) return;
        _moveStateEffectShown = false;
        _topAvatarStatus?.EndMoveStateEffect(succeeded);
        Relax(succeeded);
    }

    public void PlayActionCancel() => _topAvatarStatus?.PlayActionCancelEffect();

    public void FlashWhite() => FlashWhite(1, FlashSeconds);

    void FlashWhite(float alpha, float seconds)
    {
        // There is one flash at a time: the old one is killed first, or two would write different
        // colours to the same avatar.
        _flashWhiteSeq?.Kill();
        _flashWhiteSeq = new Sequence { Target = _avatarController }.Append(new ColorStep(_avatarController, Color.White.WithAlpha(alpha), Color.White.WithAlpha(0)).Play(seconds)).Ease(Ease.OutCubic);
    }

    void StandBy()
    {
        FlashWhite();
        if (!_avatarController.isPlayingSkill) _avatarController.PlayChargeAnimation();
    }

    /// <summary>
    /// On success a flash still running is replaced by a weaker one, from alpha 0.6 to 0 in 0.3
    /// seconds, rather than fading out over its 4 seconds. The charge pose is then left as it is;
    /// only a failure goes back to idle.
    /// </summary>
    void Relax(bool succeeded)
    {
        // Whoever acts is seen in his own colours.
        if (succeeded && _flashWhiteSeq is { IsOver: false }) FlashWhite(ActingAlpha, ActingSeconds);
        if (!succeeded && !_avatarController.isPlayingSkill) _avatarController.PlayIdleAnimation(true);
    }
}
