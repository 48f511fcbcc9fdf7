/*
 * Takes results of the server in two steps and keeps track of whose order it is. Receive hands an
 * action to the receiver on arrival and notes at once where it carries people, while the mirror
 * itself changes only when TryApplyAction runs the action as it begins to be shown. OnOrderStart
 * clears what belonged to the previous order and then moves the turn on. Orders are compared
 * through one integer index, which also decides whether an action comes too late. All of this
 * needs the receiver and the teams that Setup creates.
 */
using System;
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.BattleCore;

/// <summary>Results on their way into the mirror, and which order it is. An order is one side's time within a turn.</summary>
public abstract partial class BattleLogic
{
    /// <summary>
    /// Set only while an action is being applied; null means that a change comes from elsewhere.
    /// </summary>
    long? _applyingNumber;
    long _newestCommonNumber;

    public void Receive(BattleCoreActionSkill action)
    {
        // An action the receiver does not take must leave no trace, neither in the combo time nor
        // in the noted cells.
        if (!_actionReceiver!.Receive(action)) return;
        // An action without this value leaves the running combo time as it was.
        if (action.data.canComboUntil is { } until) comboEndTime = until;
        // The knock back is tried only if the effect is no draw. When several effects carry the
        // same person, the last one wins. CoRequest reads these cells to aim a waiting skill at
        // where its target will be, although the screen may not show it there yet.
        foreach (var effect in action.data.effects)
            if (effect.TryGetDraw(out var x, out var y) || effect.TryGetKnockBack(out x, out y)) _carriedTo[effect.toBattleCharacterId] = new IntVector2(x, y);
    }

    public void Receive(BattleCoreActionMove action)
    {
        if (_actionReceiver!.Receive(action)) _carriedTo[action.data.battleCharacterId] = new IntVector2(action.data.moveTo.x, action.data.moveTo.y);
    }

    public void Receive(BattleCoreActionBurst action) => _actionReceiver!.Receive(action);

    public void AddToBeArrivedActionNumbers(IEnumerable<long>? numbers) => _actionReceiver!.AddToBeArrived(numbers, long.MaxValue);

    public bool HasAllActionFlushed() => _actionReceiver!.HasAllFlushed();

    /// <summary>The action begins to be shown: only now the mirror changes. What belongs to an order that is over is a fault.</summary>
    public bool TryApplyAction(BattleCoreAction action)
    {
        // With turn 3, Second running (32), an action of turn 3, First (31) is refused, while one
        // of 32 or of a later order passes.
        if (GetOrderIndex(action.turnNumber, action.orderSequence) < GetCurrentOrderIndex())
        {
            DebugUtil.ReportBug($"old turn action call TryApplyAction() BUG? {action.actionNumber} action:{action.turnNumber}/{action.orderSequence} current:{currentTurnNumber}/{currentOrderSequence}");
            isFatalError = true;
            return false;
        }
        _applyingNumber = action.actionNumber;
        action.Apply();
        _applyingNumber = null;
        // Actions may be applied out of number order, so the maximum is kept: 9 followed by 7
        // leaves 9.
        if (action.ContainsBoardChange()) lastBoardChangeActionNumber = Math.Max(lastBoardChangeActionNumber, action.actionNumber);
        return true;
    }

    /// <summary>
    /// Results may be shown in another order than they happened. What a whole side has in common is that of the newest one which tells it.
    /// </summary>
    protected bool TryTakeCommonState()
    {
        // Comparing null with a number gives false, so a change outside of an action always passes
        // and leaves the newest number alone. With 9 as the newest, action 8 is refused, 9 may
        // pass again, and 12 passes and becomes the newest.
        if (_applyingNumber < _newestCommonNumber) return false;
        _newestCommonNumber = _applyingNumber ?? _newestCommonNumber;
        return true;
    }

    public virtual void OnApplyMoveComplete(MoveActionData moveAction) { }

    public virtual void OnApplySkillComplete(SkillActionData skillAction)
    {
        // The fallen are marked before OnEndBySkill runs, so an override of it already finds them
        // knocked out. Each victim must be known to the mirror.
        foreach (var effect in skillAction.effects)
            if (effect.isKnockedOut == true) FindCharacter(effect.toBattleCharacterId)!.ToKnockOut(Now());
        if (skillAction.battleStatus == Battle.BattleStatus.Closed) OnEndBySkill();
    }

    /// <summary>The fall has been shown.</summary>
    public virtual void NotifyKnockOut(BattleCoreCharacter victim) => victim.ToKnockOut(Now());

    public void OnOrderStart(int turnNumber, Battle.OrderSequence orderSequence)
    {
        comboEndTime = 0;
        hasWished = false;
        // The noted cells hold for one order only; kept longer, they would turn aimed skills
        // towards outdated places.
        _carriedTo.Clear();
        _actionReceiver!.OnOrderStart(out var isError);
        // Only adds an error: a fatal state from before survives the new order.
        isFatalError |= isError;
        UpdateTurn(turnNumber, orderSequence);
    }

    /// <summary>
    /// Sets the turn alone, without the resets of OnOrderStart.
    /// </summary>
    public void UpdateTurn(int turnNumber, Battle.OrderSequence orderSequence) => (currentTurnNumber, currentOrderSequence) = (turnNumber, orderSequence);

    public void UpdateStage(int stageId)
    {
        if (stageId != stage!.stageId) stage.UpdateSquares(StageData.Get(stageId)!);
    }

    public void SetBurstState(bool currentOrderBursted, int gaugeValue)
    {
        hasCurrentOrderBursted = currentOrderBursted;
        _actionReceiver!.ResetLastFriendBurstGauge(gaugeValue);
    }

    public void ResetCurrentOrderBursted() => hasCurrentOrderBursted = false;

    public void UpdateFriendApTable()
    {
        // Copies the mirror's current ap over whatever the table held, for the whole own team.
        foreach (var character in friendTeam!.GetCharacters()) UpdateFriendApTable(character.id, character.ap);
    }

    /// <summary>The table holds exactly the own team's people.</summary>
    public void UpdateFriendApTable(long battleCharacterId, int ap) =>
        _friendApTable[_friendApTable.ContainsKey(battleCharacterId) ? battleCharacterId : throw new KeyNotFoundException($"{battleCharacterId} is not of the own team.")] = ap;

    /// <summary>
    /// Every entry must be of the own team. A foreign id throws, and the entries before it have
    /// been written by then.
    /// </summary>
    public void UpdateFriendApTable(IEnumerable<BattleCharacterCurrentStateData> characters)
    {
        foreach (var character in characters) UpdateFriendApTable(character.id, character.currentAp);
    }

    /// <summary>Orders of a battle in their sequence: turn 3 has 31 and 32.</summary>
    public static int GetOrderIndex(int turn, Battle.OrderSequence orderSequence) => turn * 10 + (orderSequence == Battle.OrderSequence.First ? 1 : 2);

    /// <summary>
    /// Indices rise with time but have gaps: 31, 32, 41. Compare them, but do not add 1 to reach
    /// the next order.
    /// </summary>
    public int GetCurrentOrderIndex() => GetOrderIndex(currentTurnNumber, currentOrderSequence);

    /// <summary>
    /// For turn 3, First this gives 22, for turn 3, Second it gives 31.
    /// </summary>
    public static int GetPrevOrderIndex(int turn, Battle.OrderSequence orderSequence) =>
        orderSequence == Battle.OrderSequence.Second ? GetOrderIndex(turn, Battle.OrderSequence.First) : GetOrderIndex(turn - 1, Battle.OrderSequence.Second);

    public bool HasBegunOrder(int turnNumber, Battle.OrderSequence orderSequence) => HasBegunOrder(GetOrderIndex(turnNumber, orderSequence));

    /// <summary>
    /// An earlier order has begun in any case, a later one has not, and the current one has from
    /// second 0 on, because the clock is below 0 before its start.
    /// </summary>
    public bool HasBegunOrder(int orderIndex) => orderIndex < GetCurrentOrderIndex() || orderIndex == GetCurrentOrderIndex() && secondsSinceOrderStart >= 0;

    public bool HasEndedOrder(int turnNumber, Battle.OrderSequence orderSequence) => HasEndedOrder(GetOrderIndex(turnNumber, orderSequence));

    /// <summary>
    /// Once the battle is settled every order counts as ended, even one that never began.
    /// </summary>
    public bool HasEndedOrder(int orderIndex) => isSettled || orderIndex < GetCurrentOrderIndex() || orderIndex == GetCurrentOrderIndex() && secondsUntilOrderEnd <= 0;

    /// <summary>
    /// Second 0 belongs to the order, the moment when no time remains does not.
    /// </summary>
    public bool IsInOrderTime() => secondsSinceOrderStart >= 0 && secondsUntilOrderEnd > 0;

    public bool IsInMyOrderTime() => IsInOrderTime() && IsMyOrder();

    public bool IsInOurBurst() => hasCurrentOrderBursted && IsInMyOrderTime();

    /// <summary>
    /// Moves the queue of wishes on by one step. An override must call this base method, or the
    /// player's wishes are never sent.
    /// </summary>
    public virtual void UpdatePerFrame(float deltaTime) => _actionRequestCoroutine.MoveNext();
}
