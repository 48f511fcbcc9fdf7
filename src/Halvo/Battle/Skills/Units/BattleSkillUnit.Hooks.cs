/*
 * Passes the events of a performance on to the battle around it: to the actor with the given id,
 * or to the game master for knock-outs. Most hooks are a lookup through PlayerOf and one call,
 * which does nothing when no actor is found. Several come in pairs, where the second undoes the
 * first: leaving and reaching the ground, vanishing and appearing, the start and end of ping-pong
 * damage. OnSpawnRangeEffect does more, working out from the skill's area where effects appear.
 */
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Halvo.BattleCore;
using Halvo.Models.Data;
using static Halvo.BattleSkillEffectEnum;

namespace Halvo;

/// <summary>What the performance does to the battle around it. Whoever has no actor is passed over.</summary>
public sealed partial class BattleSkillUnit
{
    const float CounterLabelOffset = -15;

    public override void OnWillSkillAnimationStart()
    {
        // Additional attacks are announced whoever performs. The cancel below goes to every actor,
        // but only if the logic's IsSelf accepts the performer.
        if (_additionalAttackMotions.Count > 0) BeginAdditionalAttack();
        if (PlayerOf(performerBlockId) is not { } performer || !_gameMaster!.logic.IsSelf(performer.character)) return;
        foreach (var player in _gameMaster.playerController.players) player.OnDidAdditionalAttackCancel(true, true, true);
    }

    public override void OnDidChargeFinished(long toCharacterId)
    {
        // Without a skill action the pattern fails, and the ordinary charge aura is ended.
        if (skillAction is { isAttackWarningSkill: true }) PlayerOf(toCharacterId)?.EndAttackWarningChargeAuraEffect();
        else PlayerOf(toCharacterId)?.EndChargeAuraEffect();
    }

    public override void OnDidGetBarrier(long toCharacterId, int gotAmount) => PlayerOf(toCharacterId)?.GotBarrier(gotAmount);

    public override void OnDidHealHp(long toCharacterId, int healHp, BattleCharacter.SkillEffectType? effectType) => PlayerOf(toCharacterId)?.Heal(healHp, effectType);

    public override void OnWillKnockedOut(long toCharacterId)
    {
        // The game master hears of the coming knock-out only if the falling character has an
        // actor.
        if (PlayerOf(toCharacterId) is { } falling) _gameMaster!.OnWillKnockOut(falling.character);
    }

    public override void OnDidKnockedOut(long toCharacterId, long fromCharacterId)
    {
        // The victim must have an actor, but the attacker needn't: the game master then gets null
        // for him.
        if (PlayerOf(toCharacterId) is { } victim) _gameMaster!.OnDidKnockOut(PlayerOf(fromCharacterId)?.character, victim);
    }

    public override void OnDidInvokePassiveEffect(long toCharacterId, List<PassiveEffect.Type> passiveEffectTypes)
    {
        if (passiveEffectTypes.Count > 0) PlayerOf(toCharacterId)?.OnDidInvokePassiveEffects(passiveEffectTypes);
    }

    public override void OnDidInvokeSkillEffects(long toCharacterId, IEnumerable<BattleCharacter.SkillEffectType> effectTypes, IEnumerable<BattleCharacter.SkillEffectType> neutralizedEffectTypes) =>
        PlayerOf(toCharacterId)?.OnDidInvokeSkillEffects(effectTypes, neutralizedEffectTypes);

    public override void OnDidInvokeApAbsorb(long toCharacterId, int transferedAp, bool isIncrease) => PlayerOf(toCharacterId)?.OnDidInvokeApAbsorb(transferedAp, isIncrease);

    public override void OnDidCounterTriggered(long fromCharacterId) => PlayerOf(fromCharacterId)?.OnDidInvokeSkillEffect(BattleCharacter.SkillEffectType.CounterTriggered, CounterLabelOffset);

    /// <summary>
    /// The position stays in force until OnDidEndTakePingPongDamage passes null, so the two calls
    /// belong together.
    /// </summary>
    public override void OnWillStartTakePingPongDamage(long toCharacterId, Vector3 position) => PlayerOf(toCharacterId)?.OnOverrideTopAvatarStatusToPositionRelative(position);

    public override void OnDidEndTakePingPongDamage(long toCharacterId) => PlayerOf(toCharacterId)?.OnOverrideTopAvatarStatusToPositionRelative(null);

    public override void OnWillLeaveGround(long toCharacterId) => PlayerOf(toCharacterId)?.SetAvatarShadowEnable(false);

    public override void OnDidArriveGround(long toCharacterId) => PlayerOf(toCharacterId)?.SetAvatarShadowEnable(true);

    public override void OnDidTakeCoverBecomeDisappear(long takeCoverCharacterId) => ShowWhatHangsOn(takeCoverCharacterId, false);

    public override void OnDidTakeCoverBecomeAppear(long takeCoverCharacterId) => ShowWhatHangsOn(takeCoverCharacterId, true);

    /// <summary>On the cells that the skill covers; where somebody stands there is always one.</summary>
    public override void OnSpawnRangeEffect(RoleType roleType, List<BattleSkillEffectData> rangeEffects, IEnumerable<long>? blockIds)
    {
        if (PlayerOf(performerBlockId) is not { } performer || skillAction is not { } action || skillData is not { } skill) return;
        var (stage, from, to) = (_gameMaster!.logic.stage!.stageData, action.position, action.targetSquare);
        // The target range depends on the performer's and the chosen cell, the other on the
        // performer's alone. That one joins areas which may overlap; Distinct keeps a shared cell
        // from counting twice. Other roles give null and spawn nothing.
        var squares = roleType switch
        {
            RoleType.TargetRange => skill.EnumerateSquaresInEffectArea(stage, from.x, from.y, to.x, to.y),
            RoleType.AllTargetableEffectRange => skill.EnumerateAllSquaresInEffectArea(stage, from.x, from.y).Distinct(),
            _ => null,
        };
        if (squares == null) return;
        // Ids unknown to the logic drop out. If nobody is left, or no ids were given, null is
        // passed below instead of an empty array.
        var occupied = blockIds?.Select(_gameMaster.logic.FindCharacter).OfType<BattleCoreCharacter>().Select(character => new Vector2(character.position.x, character.position.y)).ToArray();
        SpawnRangeEffectInternal(performer.avatarController, _gameMaster.stageScene.Object, squares, occupied is { Length: > 0 } ? occupied : null, rangeEffects);
    }

    void ShowWhatHangsOn(long id, bool isShown)
    {
        // The two flags run in opposite directions: vanishing sets cleanness to true and the
        // shadow to false.
        PlayerOf(id)?.SetAvatarTopStatusCleanness(!isShown);
        PlayerOf(id)?.SetAvatarShadowEnable(isShown);
    }
}
