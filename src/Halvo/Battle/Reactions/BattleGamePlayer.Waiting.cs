using Engine;

namespace Halvo;

/// <summary>He gathers strength, or waits for an answer.</summary>
public sealed partial class BattleGamePlayer
{
    const double FlashSeconds = 4;

    public void BeginChargeAuraEffect() => _battleEffecter.PlayChargeForWaitingResponse();

    public void EndChargeAuraEffect() => _battleEffecter.StopChargeAura();

    /// <summary>An opponent shows what he will do next.</summary>
    public void BeginAttackWarningChargeAuraEffect()
    {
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

    public void FlashWhite()
    {
        _flashWhiteSeq?.Kill();
        var white = Color.White;
        _flashWhiteSeq = new Sequence().Append(Tweens.To(() => white, SetWhite, Color.White.WithAlpha(0), FlashSeconds).Ease(Ease.Linear)).Ease(Ease.OutCubic).Target(this);

        void SetWhite(Color value)
        {
            white = value;
            if (!_avatarController.IsGone()) _avatarController.SetBlendNormalColor(value);
        }
    }

    void StandBy()
    {
        FlashWhite();
        if (!_avatarController.isPlayingSkill) _avatarController.PlayChargeAnimation();
    }

    void Relax(bool succeeded)
    {
        if (!succeeded && !_avatarController.isPlayingSkill) _avatarController.PlayIdleAnimation(true);
    }
}
