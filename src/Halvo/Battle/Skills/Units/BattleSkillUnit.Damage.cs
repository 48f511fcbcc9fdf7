/*
 * Turns the impacts of a performance into damage numbers, barrier auras, camera shakes and spoken
 * lines. The base class's callbacks arrive here with block ids, which PlayerOf translates into
 * actors; those without an actor show nothing. Multistage damage is paid out in portions, with the
 * remainder shown in one go by the closing callback. Additional attacks, gathered by Setup, are
 * announced by BeginAdditionalAttack and then reported impact by impact to the supporters, the
 * performer and the player window.
 */
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Blows and their numbers.</summary>
public sealed partial class BattleSkillUnit
{
    protected override Camera? stageCamera => _gameMaster?.stageScene.camera3d;

    public override void OnDidReceviceImpact(long fromCharacterId, long toCharacterId, int damage, bool isEndured, bool toCharacterWillKnockedOut, SkillMotionImpactType impactType)
    {
        if (damage > 0 && PlayerOf(toCharacterId) is { } struck)
        {
            // Tries the blow on a fresh HitPoint made from the displayed gauges, just to learn
            // what becomes of the barrier; the actor's gauges aren't written here.
            var status = new SkillMotionData.HitPoint(struck.gaugeHp, struck.gaugeBarrier).Damage(damage, isEndured).barrierStatus;
            if (status != SkillMotionData.BarrierStatus.None) struck.PlayBarrierAura(status == SkillMotionData.BarrierStatus.Broke);
        }
        // The "or" parts belong to the pattern, so the knock-out condition covers the four kinds
        // together: whoever is about to fall stays silent.
        if (!toCharacterWillKnockedOut && impactType is SkillMotionImpactType.Attack or SkillMotionImpactType.Negative or SkillMotionImpactType.AdditionalAttack or SkillMotionImpactType.SelfDamage)
            Speak(BattleSpeakManager.Type.GotDamage, toCharacterId);
        // From here on it concerns the performer's own impact, and that only in a performance with
        // additional attacks.
        if (fromCharacterId != performerBlockId || _additionalAttackMotions.Count == 0 || PlayerOf(performerBlockId) is not { } performer) return;
        performer.OnDidAdditionalAttackInvoke(false, false, isPerformer: true);
        _gameMaster!.controlPlayerWindow?.OnAdditionalAttackImpact(performer.character);
    }

    public override void OnWillHitStopAndShakeCamera(SkillData? overrideSkillData)
    {
        // An override replaces the skill entirely: if it has no strength, nothing shakes, even
        // though the unit's own skill has one.
        if ((overrideSkillData ?? skillData)?.cameraShakeStrength is { } strength) _gameMaster!.stageScene.cameraShaker.ShakeCamera(strength);
    }

    public override void OnDidTakeMultistageDamageOnce(long toCharacterId, ISkillMotionMultistageDamage iDamage, int damageCount)
    {
        if (iDamage.remainingDamageCount < 1) return;
        var amount = iDamage.ReduceRemainingDamage();
        // Read after the reduction, so the critical mark goes with the portion that leaves a
        // remaining count of 0.
        var isCritical = iDamage.isCritical && iDamage.remainingDamageCount == 0;
        PlayerOf(toCharacterId)?.OnDidTakeDamage(NumberOf(toCharacterId), amount, iDamage.isEndured, isCritical, damageCount, null);
    }

    public override void OnDidTakeMultistageDamage(long toCharacterId, ISkillMotionMultistageDamage iDamage, int damageCount)
    {
        // Shows what the single portions have left over; with none remaining, no further number
        // appears.
        if (iDamage.remainingDamageCount >= 1) PlayerOf(toCharacterId)?.OnDidTakeDamage(NumberOf(toCharacterId), iDamage, damageCount);
    }

    public override void OnDidTakeDamageForAdditionalAttack(long fromCharacterId, long toCharacterId, int damage, bool isAfterCritical, bool isEndured, bool isAttackToLeft, int damageCount)
    {
        PlayerOf(toCharacterId)?.OnDidTakeDamage(NumberOf(toCharacterId), damage, isAfterCritical, isEndured, isAttackToLeft, damageCount);
        // The supporter is handled separately from the target, so his impact counts even if the
        // target has no actor.
        if (PlayerOf(fromCharacterId) is not { } supporter) return;
        supporter.OnDidAdditionalAttackInvoke(isAttackToLeft, !isAttackToLeft, isPerformer: false);
        _gameMaster!.controlPlayerWindow?.OnAdditionalAttackImpact(supporter.character);
    }

    /// <summary>
    /// Uses the overload without an identifier from NumberOf, unlike the hits above.
    /// </summary>
    public override void OnDidTakeDamageForSelfDamage(long toCharacterId, int damage) =>
        PlayerOf(toCharacterId)?.OnDidTakeDamage(damage, false, false, BattleCharacter.SkillEffectType.SelfDamage);

    public override void OnWillReceiveAdditionalAttackImpact(long fromCharacterId) => Speak(BattleSpeakManager.Type.EachAdditionalAttack, fromCharacterId);

    /// <summary>
    /// The filter runs while the result is enumerated, so it sees who is playing a skill at that
    /// moment.
    /// </summary>
    protected override IEnumerable<HalvoAvatarController> EnumerateBystanders() =>
        _gameMaster!.playerController.players.Select(player => player.avatarController).Where(figure => !figure.isPlayingSkill);

    void BeginAdditionalAttack()
    {
        foreach (var attack in _additionalAttackMotions) PlayerOf(attack.fromCharacterId)?.OnDidAdditionalAttackDecide(attack.isAttackToLeft, !attack.isAttackToLeft, isPerformer: false);
        if (PlayerOf(performerBlockId) is not { } performer) return;
        performer.OnDidAdditionalAttackDecide(false, false, isPerformer: true);
        // Needs at least one attack, which the caller checks. Attacks from 7, 7 and 9 give the
        // supporters 7 and 9; the window gets the first two, with null for a missing second.
        var supporters = _additionalAttackMotions.Select(attack => attack.fromCharacterId).Distinct().Select(id => PlayerOf(id)?.character).ToArray();
        // The one who calls for it shouts his skill; the first to follow answers.
        Speak(BattleSpeakManager.Type.AdditionalAttackStart, _additionalAttackMotions[0].fromCharacterId);
        _gameMaster!.controlPlayerWindow?.OnAdditionalAttackBegin(performer.character, supporters[0], supporters.ElementAtOrDefault(1), _gameMaster.logic.IsAlly(performer.character));
    }

    void Speak(BattleSpeakManager.Type type, long characterId)
    {
        // Looks in the battle logic rather than among the actors, so a character without an actor
        // can still speak.
        if (_gameMaster!.logic.FindCharacter(characterId) is { } character) _gameMaster.OnSpeakEvent(type, character, null, null, default);
    }

    /// <summary>All numbers of one skill on one character add up.</summary>
    BattleAdditionNumberIdetifier NumberOf(long toCharacterId) => new(skillAction!.actionNumber, toCharacterId);
}
