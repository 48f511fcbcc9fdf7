using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Effect = Halvo.Models.Data.BattleCharacter.SkillEffectType;

namespace Halvo.Server;

/// <summary>The people of a battle in the records of the client.</summary>
sealed class BoutView(Master master, Bout bout)
{
    public List<BattleCharacterCurrentStateData> States(Battle.OrderSequence side) => Of(side).Select(State).ToList();

    public List<BattleCharacterData> Fighters(Battle.OrderSequence side) => Of(side).Select(Fighter).ToList();

    public List<QuestEnemyCurrentStateData> EnemyStates() => Of(Battle.OrderSequence.Second).Select(EnemyState).ToList();

    public List<QuestEnemyData> Enemies() => Of(Battle.OrderSequence.Second).Select(Enemy).ToList();

    public BattleCharacterCurrentStateData State(Combatant who) => new()
    {
        id = who.Id,
        status = who.Status,
        currentHp = who.Hp,
        currentAp = who.Ap,
        currentBarrier = who.Barrier,
        position = new PointData(who.X, who.Y),
        skillEffects = who.Conditions.ConvertAll(Condition),
        moveCoolTimeMs = who.PaceNow,
        initialMoveCoolTimeMs = who.PaceNow,
        initialMoveStopTimeMs = who.Stop,
        lastMovedSecond = who.LastMoved,
        passiveEffects = who.Traits.ConvertAll(Passive),
        isAIModeOn = who.IsBot || who.IsAutomatic,
        availableSkills = who.Cards.ConvertAll(card => Card(who, card)),
        knockedOutAt = who.KnockedOutAt,
        talkTargetBattleCharacterId = who.TalkTarget,
        talkTargetSquareX = who.TalkX,
        talkTargetSquareY = who.TalkY,
    };

    public static BattleCharacterSkillEffectData Condition(Condition condition) => new()
    {
        type = condition.Type,
        coveringBattleCharacterId = condition.Type == Effect.Covering ? condition.Partner : null,
        coveredByBattleCharacterId = condition.Type == Effect.Covered ? condition.Partner : null,
        shortEffectDescription = condition.Amount > 0 ? $"{condition.Amount}%" : "",
        remainingCount = condition.Uses,
        remainingTurn = condition.Turns,
    };

    IEnumerable<Combatant> Of(Battle.OrderSequence side) => bout.Combatants.Where(who => who.Side == side);

    BattleCharacterData Fighter(Combatant who)
    {
        var (state, player) = (State(who), who.Player!);
        return new BattleCharacterData
        {
            id = who.Id,
            userId = who.UserId ?? 0,
            characterMasterId = (int)who.MasterId,
            level = player.Level,
            equippedBattleItem = player.Outfit,
            equippedVisualBattleItem = player.Look,
            status = state.status,
            currentHp = state.currentHp,
            currentAp = state.currentAp,
            currentBarrier = state.currentBarrier,
            position = state.position,
            skillEffects = state.skillEffects,
            moveCoolTimeMs = state.moveCoolTimeMs,
            initialMoveCoolTimeMs = state.initialMoveCoolTimeMs,
            initialMoveStopTimeMs = state.initialMoveStopTimeMs,
            lastMovedSecond = state.lastMovedSecond,
            passiveEffects = state.passiveEffects,
            maxHp = who.MaxHp,
            name = who.Name,
            knockedOutAt = who.KnockedOutAt,
            power = who.Power,
            technique = who.Technique,
            defense = who.Defense,
            availableSkills = state.availableSkills,
            isAIModeOn = state.isAIModeOn,
            isDummy = who.IsBot,
            isLeader = who.IsLeader,
            talkTargetBattleCharacterId = who.TalkTarget,
            talkTargetSquareX = who.TalkX,
            talkTargetSquareY = who.TalkY,
            isHandicapped = player.Base != null,
            baseHp = player.Base?.Hp,
            basePower = player.Base?.Power,
            baseTechnique = player.Base?.Technique,
            baseDefense = player.Base?.Defense,
            proceedOrderRequestedTurnNumber = player.EndsTurn,
            characterId = player.CharacterId,
        };
    }

    QuestEnemyCurrentStateData EnemyState(Combatant who) => new()
    {
        id = who.Id,
        status = who.Status,
        currentHp = who.Hp,
        currentAp = who.Ap,
        currentBarrier = who.Barrier,
        position = new PointData(who.X, who.Y),
        skillEffects = who.Conditions.ConvertAll(Condition),
        moveCoolTimeMs = who.PaceNow,
        initialMoveCoolTimeMs = who.PaceNow,
        initialMoveStopTimeMs = who.Stop,
        lastMovedSecond = who.LastMoved,
        passiveEffects = who.Traits.ConvertAll(Passive),
        maxHp = who.MaxHp,
    };

    QuestEnemyData Enemy(Combatant who)
    {
        var (state, enemy) = (EnemyState(who), who.Enemy!);
        return new QuestEnemyData
        {
            id = who.Id,
            status = state.status,
            currentHp = state.currentHp,
            currentAp = state.currentAp,
            currentBarrier = state.currentBarrier,
            position = state.position,
            skillEffects = state.skillEffects,
            moveCoolTimeMs = state.moveCoolTimeMs,
            initialMoveCoolTimeMs = state.initialMoveCoolTimeMs,
            initialMoveStopTimeMs = state.initialMoveStopTimeMs,
            lastMovedSecond = state.lastMovedSecond,
            passiveEffects = state.passiveEffects,
            maxHp = state.maxHp,
            enemyMasterId = who.MasterId,
            isLeader = who.IsLeader,
            dropCoin = enemy.Coins,
            dropCommonSoul = enemy.Souls,
            dropItemType = enemy.Drop,
        };
    }

    BattleCharacterSkillData Card(Combatant holder, HandCard card)
    {
        // The number in the deck: who heals well sees it there, too.
        var value = card.Value is { } plain ? (int?)SkillCardData.GetValueInHands(card.ValueType, plain, holder.HealRatio) : null;
        return new()
        {
            id = card.Id,
            skillId = card.SkillId,
            skillLevel = card.Level,
            availableType = Hand.Of(holder, card, master.Skills[card.SkillId]),
            waitTurnNumber = card.Wait,
            skillValueType = card.ValueType,
            skillValue = value,
            effectedSkillValue = value is { } shown ? Effected(holder, card.ValueType, shown) : null,
            sealRemainingTurn = card.Sealed > 0 ? card.Sealed : null,
        };
    }

    /// <summary>What the card is worth under everything that lies on its holder.</summary>
    static int Effected(Combatant holder, Skill.ValueType by, int value)
    {
        var raised = by == Skill.ValueType.Power ? holder.Raised(Effect.PowerBuff, Effect.PowerDebuff) : holder.Raised(Effect.TechniqueBuff, Effect.TechniqueDebuff);
        var fury = by == Skill.ValueType.Heal ? 100 : holder.Fury;
        return (int)Math.Round(value * (100 + raised) / 100.0 * fury / 100, MidpointRounding.AwayFromZero);
    }

    static PassiveEffectData Passive(Trait trait) => new() { type = trait.Type, count = trait.Count };
}
