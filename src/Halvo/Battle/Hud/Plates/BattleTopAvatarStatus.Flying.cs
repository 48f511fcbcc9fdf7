using Halvo.Models.Data;

namespace Halvo;

/// <summary>Numbers and words that fly up over the fighter.</summary>
public sealed partial class BattleTopAvatarStatus
{
    const float TextSeconds = 0.5f, TwoFrames = 2 * Const.spf;
    const float CountY = -50;

    public void PlayFlyingTextAndNumber(bool damageTrueOrHealFalse, int amount, bool isCriticalIfDamage, BattleCharacter.SkillEffectType effectType)
    {
        flyingObjController.PlayFlyingText(SkillEffectTypeMasterData.FindText(effectType) ?? "", 0, TextSeconds, BattleFlyingTextData.IsUpAnimation(effectType), TwoFrames);
        flyingObjController.PlayFlyingNumber(amount, isCriticalIfDamage, damageTrueOrHealFalse, waitPrevious: true);
    }

    public void PlayFlyingNumber(bool damageTrueOrHealFalse, int amount, bool isCriticalIfDamage) =>
        flyingObjController.PlayFlyingNumber(amount, isCriticalIfDamage, damageTrueOrHealFalse, waitPrevious: false);

    public void PlayFlyingAdditionalAttackNumber(int amount, bool toLeft) => flyingObjController.PlayFlyingAdditionalAttackNumber(amount, toLeft);

    public void PlayFlyingAdditionNumber(BattleAdditionNumberIdetifier identifier, int amount, bool isCritical, bool isAfterCritical, int damageCount) =>
        flyingObjController.PlayFlyingAdditionNumber(identifier, amount, isCritical, isAfterCritical, damageCount);

    public void PlayFlyingText(PassiveEffect.Type passiveType, string flyText, int? withCount)
    {
        var release = withCount == null ? TextSeconds : TwoFrames;
        if (passiveType.GetIsNullify()) flyingObjController.PlayFlyingTextForNullify(flyText, 0, TextSeconds, isUp: true, release);
        else flyingObjController.PlayFlyingText(flyText, 0, TextSeconds, isUp: true, release);
        if (withCount is { } count) flyingObjController.PlayFlyingCount(count, CountY, TextSeconds, isUp: true, release);
    }

    public void PlayFlyingTextForNeutralization(string text, bool isUpAnimation)
    {
        flyingObjController.PlayFlyingText(text, 0, TextSeconds, isUpAnimation, TwoFrames);
        flyingObjController.PlayFlyingCount(0, CountY, TextSeconds, isUp: true, TwoFrames);
    }

    public void PlayFlyingText(string text, bool isUpAnimation, float offsetY, float waitForCurrent, float waitForNext) =>
        flyingObjController.PlayFlyingText(text, offsetY, waitForCurrent, isUpAnimation, waitForNext);

    public bool IsPlayingFyingObject() => flyingObjController.IsPlaying();
}
