/*
 * Shows damage, healing, barriers and action points on the fighter's status plate. Every
 * OnDidTakeDamage first goes through UpdateGauageForDamage, which lowers the gauge and then works
 * out anew whether he is dying, and then lets its numbers fly. Heal and GotBarrier keep the same
 * order, because UpdateDyingStatus reads the gauge. Blows that carry an action number also report
 * to the game master's combo count.
 */
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What is done to him shows on his gauge and in numbers that fly up.</summary>
public sealed partial class BattleGamePlayer
{
    const float TextSeconds = 0.5f;
    const double NumberInterval = 0.1;

    /// <summary>All at once, from himself or from what works on him.</summary>
    public void OnDidTakeDamage(int amount, bool isEndured, bool isCritical, BattleCharacter.SkillEffectType? withSkillEffect)
    {
        UpdateGauageForDamage(amount, isEndured);
        if (withSkillEffect is { } type) _topAvatarStatus?.PlayFlyingTextAndNumber(true, amount, isCritical, type);
        else _topAvatarStatus?.PlayFlyingNumber(true, amount, isCritical);
    }

    /// <summary>From somebody who struck along.</summary>
    public void OnDidTakeDamage(BattleAdditionNumberIdetifier identifier, int amount, bool isAfterCritical, bool isEndured, bool toLeft, int damageCount)
    {
        UpdateGauageForDamage(amount, isEndured);
        // The blow is shown twice: as a number under its identifier and as one of its own for the
        // side it came from.
        _topAvatarStatus?.PlayFlyingAdditionNumber(identifier, amount, false, isAfterCritical, damageCount);
        _topAvatarStatus?.PlayFlyingAdditionalAttackNumber(amount, toLeft);
        _gameMaster?.OnComboSkillPlay(identifier.actionNumber);
    }

    /// <summary>Several blows that fall together: the gauge drops at once, the numbers follow each other.</summary>
    public void OnDidTakeDamage(BattleAdditionNumberIdetifier identifier, ISkillMotionMultistageDamage damage, int damageCount)
    {
        // The whole remaining damage must be read before the loop, which uses it up blow by blow.
        UpdateGauageForDamage(damage.remainingDamage, damage.isEndured);
        var numbers = new Sequence().Wait(1 / 65536.0);
        // Ends only because ReduceRemainingDamage lowers the count. The combo is reported for all
        // blows at once, within this call; only the numbers wait for the sequence.
        while (damage.remainingDamageCount > 0)
        {
            var amount = damage.ReduceRemainingDamage();
            // The count has already been lowered here, so only the last blow can show as critical:
            // of three, the third.
            var isCritical = damage.isCritical && damage.remainingDamageCount == 0;
            // Amount and isCritical are declared inside the loop, so each delayed call keeps the
            // values of its own blow. Three numbers appear with 0.1 between one and the next.
            numbers.Call(() => _topAvatarStatus?.PlayFlyingAdditionNumber(identifier, amount, isCritical, false, damageCount)).Wait(NumberInterval);
            _gameMaster?.OnComboSkillPlay(identifier.actionNumber);
        }
    }

    /// <summary>One of several blows.</summary>
    public void OnDidTakeDamage(BattleAdditionNumberIdetifier identifier, int amount, bool isEndured, bool isCritical, int damageCount, BattleCharacter.SkillEffectType? withSkillEffect)
    {
        UpdateGauageForDamage(amount, isEndured);
        if (withSkillEffect is { } type) OnDidInvokeSkillEffect(type, 0);
        _topAvatarStatus?.PlayFlyingAdditionNumber(identifier, amount, isCritical, false, damageCount);
        _gameMaster?.OnComboSkillPlay(identifier.actionNumber);
    }

    public void Heal(int amount, BattleCharacter.SkillEffectType? withSkillEffect)
    {
        _topAvatarStatus?.Heal(amount);
        // After the plate's Heal, so that a gauge lifted out of the dying range ends the dying
        // breath.
        UpdateDyingStatus();
        if (withSkillEffect is { } type) _topAvatarStatus?.PlayFlyingTextAndNumber(false, amount, false, type);
        else _topAvatarStatus?.PlayFlyingNumber(false, amount, false);
    }

    public void GotBarrier(int delta)
    {
        _battleEffecter.PlayAura(BattleEffecter.AuraAnimation.GreenReflection);
        _topAvatarStatus?.GotBarrier(delta);
        UpdateDyingStatus();
    }

    /// <summary>A blow has met the barrier.</summary>
    public void PlayBarrierAura(bool isBroken) =>
        _battleEffecter.PlayAura(isBroken ? BattleEffecter.AuraAnimation.GreenBreakWithText : BattleEffecter.AuraAnimation.GreenInvoke);

    /// <summary>Action points went from one to another.</summary>
    /// <param name="isIncrease">He is the one who gains them.</param>
    public void OnDidInvokeApAbsorb(int transferedAp, bool isIncrease)
    {
        // Without a text nothing flies, but the points are still changed below.
        if (SkillEffectTypeMasterData.FindTextForAbAbsorb(transferedAp, out var increase, out var decrease))
            _topAvatarStatus?.PlayFlyingText((isIncrease ? increase : decrease)!, isIncrease, 0, TextSeconds, TextSeconds);
        // For 3 points the one who gains gets +3, the other -3 with captured set.
        _gameMaster?.controls?.ModifyAp(character, isIncrease ? transferedAp : -transferedAp, captured: !isIncrease, isRevengeBonus: false);
    }

    /// <summary>By the gauge that is shown, not by what he has in truth by now.</summary>
    public void UpdateDyingStatus()
    {
        if (_topAvatarStatus == null) return;
        var isDying = BattleCoreCharacter.IsDying(_topAvatarStatus.gaugeHp, character.maxHp);
        // Spoken only on the change into dying, so the avatar's flag must be compared before it is
        // overwritten below. With the gauge at 0 nothing is said.
        if (isDying && !_avatarController.isDying && _topAvatarStatus.gaugeHp > 0)
            _gameMaster?.OnSpeakEvent(BattleSpeakManager.Type.Dying, character, null, null, null);
        _avatarController.isDying = isDying;
        // May be called at every update: while the breath goes on, another call starts nothing.
        if (isDying) _battleEffecter.PlayDyingBreath();
        else _battleEffecter.StopDyingBreath();
    }

    public void PlayOverTimeHitEffect(SkillMotionCommonEffectSituation situation) => _battleEffecter.PlayOverTimeHit(situation);

    public void PlayOverTimeDamageVoice() => _gameMaster?.OnSpeakEvent(BattleSpeakManager.Type.GotDamage, character, null, null, null);

    /// <summary>Numbers or words still fly.</summary>
    public bool IsPlayingFyingObject() => _topAvatarStatus?.IsPlayingFyingObject() == true;

    /// <summary>
    /// The gauge comes first; the other way round, the dying state would lag one blow behind.
    /// </summary>
    void UpdateGauageForDamage(int damage, bool isEndured)
    {
        _topAvatarStatus?.Damage(damage, isEndured);
        UpdateDyingStatus();
    }
}
