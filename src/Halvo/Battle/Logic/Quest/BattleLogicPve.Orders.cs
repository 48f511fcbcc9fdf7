/*
 * Leads a battle through its alternating orders. CoEndMyOrder closes the player's order with
 * ProceedOrder and keeps the answer in _proceedOrderResult; StartEnemyOrder and then
 * StartEnemyAction play the enemies' part from it, and the next StartPlayerOrder takes its turn
 * number and reinforcements from it and clears it. Both kinds of order begin in the private
 * OnOrderStart, which stops the clock until BeginOrderTimer. A missing answer sets isFatalError,
 * while isSettled ends the exchange with the server.
 */
using System.Collections;
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo.BattleCore;

/// <summary>The player's order runs here second by second; that of the enemies comes whole from the server and is played back.</summary>
public sealed partial class BattleLogicPve
{
    const double StallSeconds = 3;

    public void StartPlayerOrder(bool isResumed)
    {
        var isNewWave = _previousWave < _currentWave;
        var (order, turn) = (_proceedOrderResult, currentTurnNumber);
        // There is no answer before the battle's first order, which therefore keeps the current
        // turn number.
        if (order != null)
        {
            turn = order.questBattle.turnNumber;
            if (isNewWave) WakeWave(order);
            // Used up: if it stayed, a later StartEnemyOrder without a new answer would replay it
            // instead of stopping with a fatal error.
            _proceedOrderResult = null;
        }
        _previousWave = _currentWave;
        OnOrderStart(isResumed, isNewWave, turn, friendTeam!.orderSequence, order?.secondOrderCleanupInfo, order?.calledReinforcementQuestEnemyIds, order?.reinforcedQuestEnemyIds);
    }

    public void StartEnemyOrder()
    {
        if (isFatalError) return;
        if (_proceedOrderResult is not { } order)
        {
            isFatalError = true;
            return;
        }
        CheckBuchikire(order.cutInBattleCharacterIds, onTurnStart: true);
        // Must come before the turn is worked out, because it may set isSettled. An answer with
        // turn 5 means that the enemies play turn 4, but in a battle that has ended it means 5
        // itself.
        UpdateBattleStatus(order.questBattle);
        // The answer names the turn that comes next, unless none does.
        var turn = isSettled ? order.questBattle.turnNumber : order.questBattle.turnNumber - 1;
        ResetCurrentOrderBursted();
        OnOrderStart(false, false, turn, Battle.OrderSequence.Second, order.firstOrderCleanupInfo, null, null);
    }

    /// <summary>
    /// Needs a StartEnemyOrder that found an answer. It passes currentTurnNumber, as the turn in
    /// the answer may already be the next one.
    /// </summary>
    public void StartEnemyAction()
    {
        var order = _proceedOrderResult!;
        UpdateMyPositionInServer(order.battleCharacters);
        ProcessOrderActions(order.actionNumbers, order.moveActions, order.skillActions, currentTurnNumber, enemyTeam!.orderSequence, order.questBattle.userChainGauge,
            _ => UpdateBatchedStatus(order.questBattle, order.battleCharacters, order.questEnemies, null), appliesWithoutActions: true);
    }

    public IEnumerator CoEndMyOrder()
    {
        if (isSettled) yield break;
        // The elapsed time is set only when automatic play has cut this order short; it is cleared
        // after the request so that the next order does not send it again.
        if (_autoActionsElapsedTime >= 0 && autoPlayState == AutoPlayState.Enabled)
        {
            yield return CoRequestAutoAction();
            _autoActionsElapsedTime = NOT_RUNNING;
        }
        if (isSettled || isFatalError) yield break;
        // Taken before the wait for earlier answers, so that wait counts too: after 2 s of it, the
        // stall is reported 1 s into ProceedOrder.
        var startedAt = Time.Real;
        yield return CoWaitAnswers();
        // The answers just awaited may have settled the battle, and then there is no order left to
        // proceed.
        if (IsDisposed || isSettled) yield break;
        var call = _pveService.ProceedOrder(battleId, currentTurnNumber);
        _currentOperation = call;
        yield return CoWatch(call, startedAt);
        if (IsDisposed) yield break;
        if (call.Success && call.Result is { } order)
        {
            UpdateBattleStatus(order.questBattle);
            _proceedOrderResult = order;
            UpdateFriendApTable(order.battleCharacters);
        }
        else if (!isRetired)
        {
            DebugUtil.ReportBug("PveService.ProceedOrder failed.");
            isFatalError = true;
        }
    }

    public override void OnApplyMoveComplete(MoveActionData moveAction)
    {
        CheckBuchikire(moveAction.cutInBattleCharacterIds, onTurnStart: false);
        base.OnApplyMoveComplete(moveAction);
    }

    public override void OnApplySkillComplete(SkillActionData skillAction)
    {
        CheckBuchikire(skillAction.cutInBattleCharacterIds, onTurnStart: false);
        base.OnApplySkillComplete(skillAction);
    }

    public override void NotifyKnockOut(BattleCoreCharacter victim)
    {
        base.NotifyKnockOut(victim);
        if (IsSelf(victim)) resultType = Battle.ResultType.Lose;
        // With the last active enemy down the order ends at once, through the clock and without
        // EndOrder.
        if (!enemyTeam!.ActiveCharacterExists()) _secondsSinceOrderStart = orderLimitTimeInSeconds;
    }

    /// <summary>Reports once when the server takes long, and that it has answered.</summary>
    IEnumerator CoWatch(Ardun.Operation call, double startedAt)
    {
        while (!call.IsCompleted)
        {
            if (Time.Real - startedAt >= StallSeconds)
            {
                baseCallbacks?.onMyActionApiStack?.Invoke();
                // Makes the difference hugely negative, so the stall is reported only once per
                // call.
                startedAt = double.MaxValue;
            }
            yield return null;
        }
        // Invoked after quick answers too, so the listener must accept it without a stall before
        // it.
        baseCallbacks?.onMyActionApiStackResolved?.Invoke();
    }

    void WakeWave(PveProceedOrderResponse order)
    {
        // Waves count from 1 and the list from 0: wave 2 has its stage at index 1.
        var place = order.questBattle.wave - 1;
        if (place < _stageIds.Count) UpdateStage(_stageIds[place]);
        else DebugUtil.ReportBug($"Wave {order.questBattle.wave} has no stage.");
        foreach (var enemy in order.questEnemies)
            if (enemy.status == BattleCharacter.Status.Active && FindCharacter(enemy.id) is { status: BattleCharacter.Status.Waiting } sleeper) sleeper.ActivateWaiting();
    }

    void OnOrderStart(
        bool isResumed, bool isNewWave, int turnNumber, Battle.OrderSequence orderSequence, OrderCleanupInfoData? cleanupInfo, List<long>? callers, List<long>? callees)
    {
        // The clock stands still from here until BeginOrderTimer, so time spent on presenting the
        // new order costs the player nothing.
        _secondsSinceOrderStart = NOT_RUNNING;
        OnOrderStart(turnNumber, orderSequence);
        hasWished = isResumed;
        // Before the callback, which is handed the same characters and so finds them resurrected.
        foreach (var called in FindCharacters(callees)) called?.Resurrect();
        _callbacks!.onOrderStart!(isResumed, isNewWave, cleanupInfo, callers == null ? null : FindCharacters(callers), callees == null ? null : FindCharacters(callees));
    }

    void CheckBuchikire(IEnumerable<long>? battleCharacterIdList, bool onTurnStart)
    {
        foreach (var character in FindCharacters(battleCharacterIdList))
        {
            // The list may name a character that is not found here.
            if (character == null) continue;
            character.GoBuchikire();
            _callbacks!.onBuchikire!(character, onTurnStart);
        }
    }
}
