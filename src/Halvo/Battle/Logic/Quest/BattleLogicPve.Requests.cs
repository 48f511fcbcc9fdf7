/*
 * Sends the wishes of the player, his allies and automatic play to the server and turns the
 * answers into actions to be shown. Each request first waits its turn, then checks again whether
 * it is still allowed, since the order may have ended meanwhile. An answer takes effect in two
 * steps: battle status and server-side positions at once, the characters' visible state only
 * through a callback when the action is applied. The player's and the automatic calls are stored
 * in _currentOperation, those of the allies are not.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo.BattleCore;

/// <summary>What the player, his allies and automatic play ask of the server.</summary>
public sealed partial class BattleLogicPve
{
    /// <summary>Whole seconds of the order, as the server counts them.</summary>
    int ToElapsed(float seconds) => Math.Min((int)Math.Max(0, seconds), orderLimitTimeInSeconds - 1);

    protected override IEnumerator CoRequestMoveInternal(RetVal ret, int x, int y)
    {
        yield return CoWaitRequest();
        // Checked after the wait, not before it: the time may have run out while another call was
        // under way.
        if (IsDisposed || !IsInMyOrderTime() || isSettled)
        {
            ret.Fail();
            yield break;
        }
        var call = _pveService.ActionMove(battleId, myCharacter!.id, ToElapsed(_secondsSinceOrderStart), x, y);
        _currentOperation = call;
        yield return CoWait(call);
        if (IsDisposed || !call.Success || call.Result is not { } answer)
        {
            ret.Fail();
            yield break;
        }
        var (move, mover) = (answer.moveAction, FindCharacter(answer.moveAction.battleCharacterId));
        // The server has already made the move, so its position is noted now, while the mover
        // himself is updated only in onApply.
        UpdateMyPositionInServer(move.moveTo.x, move.moveTo.y);
        Receive(new BattleCoreActionMove(move.actionNumbers, mover, move, currentTurnNumber, currentOrderSequence, this) { onApply = () => mover?.Update(answer.battleCharacter) });
    }

    protected override IEnumerator CoRequestSkillInternal(RetVal ret, BattleCharacterSkillData battleCharacterSkill, int targetSquareX, int targetSquareY)
    {
        yield return CoWaitRequest();
        if (IsDisposed || !IsInMyOrderTime() || isSettled)
        {
            ret.Fail();
            yield break;
        }
        // The combo flag is judged at the moment of sending, so a wait that outlasts comboEndTime
        // loses the combo.
        var call = _pveService.ActionSkill(battleId, myCharacter!.id, ToElapsed(_secondsSinceOrderStart), battleCharacterSkill.id, targetSquareX, targetSquareY, _secondsSinceOrderStart < comboEndTime);
        _currentOperation = call;
        yield return CoWait(call);
        if (IsDisposed || !call.Success || call.Result is not { } answer)
        {
            ret.Fail();
            yield break;
        }
        var (skill, state) = (answer.skillAction, answer.questBattle);
        CheckAfterSkillPosition(skill);
        UpdateBattleStatus(state);
        UpdateMyPositionInServer(answer.battleCharacters);
        UpdateFriendApTable(answer.battleCharacters);
        var action = new BattleCoreActionSkill(skill.actionNumbers, FindCharacter(skill.battleCharacterId), skill, state.turnNumber, state.orderSequence, this);
        action.SetFriendBurstGaugeAfterApply(state.userChainGauge);
        // Collected now and handed over when the action is applied, so that the update knows whom
        // this skill concerns.
        var involved = new HashSet<long>(action.EnumerateInvolvedCharacterId());
        action.onApply = () => UpdateBatchedStatus(state, answer.battleCharacters, answer.questEnemies, involved);
        Receive(action);
    }

    /// <summary>Waits for the player's own call, but nobody waits for this one.</summary>
    /// <param name="isLate">After the order's time, before its end is told.</param>
    public IEnumerator CoRequestAllyAction(
        RetVal<PveRequestAllyActionResponse> ret, BattleCoreCharacter character, int targetX, int targetY, int targetXOfAnother, int targetYOfAnother, bool isLate = false)
    {
        yield return CoWaitRequest();
        // A late call only needs the order to be still the player's. An ordinary one must also be
        // within its time.
        if (IsDisposed || isSettled || !(isLate ? IsMyOrder() : IsInMyOrderTime()))
        {
            ret.Fail();
            yield break;
        }
        // A cell that is not set goes out as null.
        var (x, y) = ToOptional(targetX, targetY);
        var (otherX, otherY) = ToOptional(targetXOfAnother, targetYOfAnother);
        var call = _pveService.RequestAllyAction(battleId, character.id, ToElapsed(_secondsSinceOrderStart), x, y, otherX, otherY);
        yield return CoWait(call);
        if (IsDisposed || !call.Success || call.Result is not { } answer)
        {
            ret.Fail();
            yield break;
        }
        // The actions are handed on before ret is filled, so a caller that sees success can
        // already wait for them to be shown.
        Take(answer.questBattle, answer.battleCharacters, answer.questEnemies, answer.actionNumbers, answer.moveActions, answer.skillActions, answer.noMoreAction);
        ret.SetValue(answer);
    }

    /// <summary>The first two others of the party with the cells that their pins point to.</summary>
    public void GetNaviTargetPositions(
        out BattleCoreCharacter? character1, out int targetX1, out int targetY1, out BattleCoreCharacter? character2, out int targetX2, out int targetY2)
    {
        (character1, character2) = (null, null);
        (targetX1, targetY1, targetX2, targetY2) = (BattleUtil.UnsetCell, BattleUtil.UnsetCell, BattleUtil.UnsetCell, BattleUtil.UnsetCell);
        // Fills the two places in the order of the party. A third ally is passed over, and an
        // empty place keeps null and UnsetCell.
        foreach (var character in GetFriendsExceptMe())
            if (character1 == null) (character1 = character).GetNaviTargetPosition(out targetX1, out targetY1, this);
            else if (character2 == null) (character2 = character).GetNaviTargetPosition(out targetX2, out targetY2, this);
    }

    IEnumerator CoRequestAutoAction()
    {
        // Earlier answers come first, so that the pins are read from a board that includes them.
        yield return CoWaitAnswers();
        if (IsDisposed || isSettled) yield break;
        GetNaviTargetPositions(out var one, out var x1, out var y1, out var other, out var x2, out var y2);
        var (column1, row1) = ToOptional(x1, y1);
        var (column2, row2) = ToOptional(x2, y2);
        var startedAt = Time.Real;
        // Sends the time at which automatic play took over, because the clock itself is already at
        // the limit. An ally without a pin is left out altogether, id included.
        var call = _pveService.AutoActions(battleId, ToElapsed(_autoActionsElapsedTime), column1 == null ? null : one?.id, column1, row1, column2 == null ? null : other?.id, column2, row2);
        _currentOperation = call;
        yield return CoWatch(call, startedAt);
        if (IsDisposed) yield break;
        // A failed call is fatal, except after the player has retired, when it is ignored.
        if (call.Success && call.Result is { } answer)
            Take(answer.questBattle, answer.battleCharacters, answer.questEnemies, answer.actionNumbers, answer.moveActions, answer.skillActions, isLast: false);
        else if (!isRetired) isFatalError = true;
    }

    BattleCoreAction? Take(
        QuestBattleCurrentStateData state, List<BattleCharacterCurrentStateData> party, List<QuestEnemyCurrentStateData> enemies, List<long> preceeding,
        List<MoveActionData> moves, List<SkillActionData> skills, bool isLast)
    {
        // Status, positions and action points follow the server at once. The rest waits in the
        // callback until the actions are applied.
        UpdateBattleStatus(state);
        UpdateMyPositionInServer(party);
        UpdateFriendApTable(party);
        var last = ProcessOrderActions(preceeding, moves, skills, state.turnNumber, state.orderSequence, state.userChainGauge, involved => UpdateBatchedStatus(state, party, enemies, involved));
        // No action may have come with the answer, and then there is none to carry the emoticon.
        if (isLast) last?.EnableFinishEmoticon();
        return last;
    }

    /// <summary>
    /// Both or neither: (0, 0) is a cell, while (3, -1) gives two nulls.
    /// </summary>
    static (int?, int?) ToOptional(int x, int y) => x >= 0 && y >= 0 ? (x, y) : (null, null);
}
