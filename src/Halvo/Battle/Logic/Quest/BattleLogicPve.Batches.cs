/*
 * Turns an answer of the quest server with several moves and skills into actions and keeps the
 * local mirror of the battle in step. ProcessOrderActions builds all actions first, hangs the
 * takeover of the final state on the one with the highest number, and only then hands them to
 * Receive. Skills before it apply their own effects and shifts one by one, so that the mirror is
 * right in between. A character that cannot be found sets isFatalError.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.BattleCore;

/// <summary>Answers with several actions: the state after all of them is taken over with the last one.</summary>
public sealed partial class BattleLogicPve
{
    /// <returns>The action with the highest number, if there is any.</returns>
    BattleCoreAction? ProcessOrderActions(
        List<long> preceedingActionNumbers, List<MoveActionData>? moveActions, List<SkillActionData>? skillActions, int turnNumber, Battle.OrderSequence orderSequence,
        int friendBurstGaugeAfterApply, Action<IReadOnlySet<long>> updateStatus, bool appliesWithoutActions = false)
    {
        // Of its own for each answer: two allies may act side by side.
        var involved = new HashSet<long>();
        // A missing list counts as empty. The actions are only built here and not yet received,
        // because the last one is still unknown.
        var moves = (moveActions ?? []).ConvertAll(data => new BattleCoreActionMove(preceedingActionNumbers, FindCharacter(data.battleCharacterId), data, turnNumber, orderSequence, this));
        var skills = (skillActions ?? []).ConvertAll(data => MakeSkill(preceedingActionNumbers, data, turnNumber, orderSequence, friendBurstGaugeAfterApply));
        BattleCoreAction? last = null;
        foreach (var action in moves.Concat<BattleCoreAction>(skills))
        {
            involved.UnionWith(action.EnumerateInvolvedCharacterId());
            // Goes by number and not by place in the list: of 11, 13 and 12 it is 13. If that is a
            // skill, the onApply set by MakeSkill is replaced below, since the server's state
            // already contains its effects.
            if (last == null || action.actionNumber > last.actionNumber) last = action;
        }
        // Before anything is handed on: it may be played at once.
        if (last != null) last.onApply = () => updateStatus(involved);
        else if (appliesWithoutActions) updateStatus(involved);
        // All moves are handed on before the skills, even if their numbers interleave; the order
        // of play has to follow from the numbers and the preceding actions.
        moves.ForEach(Receive);
        skills.ForEach(Receive);
        return last;
    }

    BattleCoreActionSkill MakeSkill(List<long> preceeding, SkillActionData data, int turnNumber, Battle.OrderSequence orderSequence, int gauge)
    {
        var action = new BattleCoreActionSkill(preceeding, FindCharacter(data.battleCharacterId), data, turnNumber, orderSequence, this);
        action.SetFriendBurstGaugeAfterApply(gauge);
        // Used for skills that are not the last of their answer, as no state of the server exists
        // for the moment after them. Effects come first, then changes of position.
        action.onApply = () =>
        {
            ApplySkillEffectBySkill(data);
            ApplyMoveBySkill(data);
        };
        return action;
    }

    void UpdateBatchedStatus(
        QuestBattleCurrentStateData questBattle, List<BattleCharacterCurrentStateData> battleCharacters, List<QuestEnemyCurrentStateData> questEnemies, IReadOnlySet<long>? involved)
    {
        // Null takes over everybody. Otherwise only those who took part are updated, so that an
        // ally whose action is still to be played does not jump ahead; an empty set changes
        // nobody.
        friendTeam!.UpdateCharacters(involved == null ? battleCharacters : battleCharacters.Where(state => involved.Contains(state.id)));
        enemyTeam!.UpdateCharacters(involved == null ? questEnemies : questEnemies.Where(state => involved.Contains(state.id)));
        UpdateQuestBattle(questBattle);
    }

    void UpdateQuestBattle(QuestBattleCurrentStateData? data)
    {
        if (data == null) return;
        // Wave, gauges and burst wishes are shared by all answers and are taken only if this check
        // allows it. The status below is read regardless, so the end of the battle is not missed.
        if (TryTakeCommonState())
        {
            _currentWave = data.wave;
            friendTeam!.UpdateChainGauge(data.userChainGauge);
            friendTeam.UpdateBurstRequestState(data.chainBurstRequestedUserIds);
            enemyTeam!.UpdateChainGauge(data.enemyChainGauge);
        }
        // Closed without a clear counts as lost, also when isCleared is null.
        if (data.status == Battle.BattleStatus.Closed) resultType = data.isCleared == true ? Battle.ResultType.Win : Battle.ResultType.Lose;
    }

    void ApplySkillEffectBySkill(SkillActionData data)
    {
        if (Find(data.battleCharacterId) == null) return;
        foreach (var effect in data.effects)
        {
            // Ends the whole loop, not just this effect: with a fatal error noted by Find, the
            // remaining effects no longer matter.
            if (Find(effect.toBattleCharacterId) is not { } target) return;
            target.Upate(effect);
        }
    }

    void ApplyMoveBySkill(SkillActionData data)
    {
        if (Find(data.battleCharacterId) is not { } performer) return;
        foreach (var effect in data.effects)
        {
            if (Find(effect.toBattleCharacterId) is not { } target) return;
            // Draw comes before knock back, so the latter decides the cell if an effect has both.
            if (effect.TryGetDraw(out var x, out var y)) target.SetPosition(x, y);
            if (effect.TryGetKnockBack(out x, out y)) target.SetPosition(x, y);
            if (effect.isPositionSwapped != true) continue;
            // The target's cell is read before the target moves. With the performer on (2, 3) and
            // the target on (5, 3), they end up on each other's cells; a draw or knock back in the
            // same effect has already been applied.
            var cell = target.position;
            target.SetPosition(performer.position.x, performer.position.y);
            performer.SetPosition(cell.x, cell.y);
        }
    }

    /// <summary>Somebody who is missing in the mirror makes it worthless.</summary>
    BattleCoreCharacter? Find(long id)
    {
        var character = FindCharacter(id);
        isFatalError |= character == null;
        return character;
    }

    void UpdateMyPositionInServer(List<BattleCharacterCurrentStateData> characters)
    {
        // Passes the player's cell on to the overload with coordinates; if the list lacks the
        // player's character, the known position stays.
        if (characters.Find(state => state.id == myCharacter!.id) is { } me) UpdateMyPositionInServer(me.position.x, me.position.y);
    }
}
