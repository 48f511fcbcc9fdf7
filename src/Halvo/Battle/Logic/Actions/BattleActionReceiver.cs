/*
 * Brings battle actions into an order in which they can be played and hands them to three
 * callbacks. Each Receive goes through ReceiveInternal, which drops repeats and notes the
 * predecessors still missing; then the action is held and TryFlushPendingActions hands on all that
 * has become free. An action is blocked by a number that is still missing and also by one that has
 * arrived but is itself held. OnOrderStart checks that both kinds of waiting are over.
 */
using System;
using System.Collections.Generic;

namespace Halvo.BattleCore;

/// <summary>
/// Results need not arrive in their order. Each is held until everything that it builds on has arrived, then it is handed on;
/// what comes twice is dropped.
/// </summary>
public sealed class BattleActionReceiver(
    IEnumerable<long>? actionNumbersBeforeResume, Action<BattleCoreActionMove> onMove, Action<BattleCoreActionSkill> onSkill, Action<BattleCoreActionBurst> onBurst)
{
    /// <summary>
    /// Numbers from before a resume count as arrived: they are dropped if they come again, and
    /// nothing waits for them.
    /// </summary>
    readonly HashSet<long> _arrivedActionNumbers = [.. actionNumbersBeforeResume ?? []];
    readonly HashSet<long> _toBeArrivedActionNumbers = [];
    readonly List<BattleCoreActionMove> _pendingMoveActions = [];
    readonly List<BattleCoreActionSkill> _pendingSkillActions = [];
    BattleCoreActionBurst? _pendingBurstAction;
    /// <summary>
    /// The own side's gauge after the last skill handed on, from which the next skill's gain is
    /// measured.
    /// </summary>
    int _lastFriendBurstGauge;

    /// <returns>False for what has arrived before.</returns>
    public bool Receive(BattleCoreActionMove action)
    {
        if (!ReceiveInternal(action)) return false;
        _pendingMoveActions.Add(action);
        TryFlushPendingActions();
        return true;
    }

    public bool Receive(BattleCoreActionSkill action)
    {
        if (!ReceiveInternal(action)) return false;
        _pendingSkillActions.Add(action);
        TryFlushPendingActions();
        return true;
    }

    public bool Receive(BattleCoreActionBurst action)
    {
        if (!ReceiveInternal(action)) return false;
        // There is room for a single waiting burst, unlike moves and skills, which are held in
        // lists.
        if (_pendingBurstAction != null) DebugUtil.ReportBug("RegisterAction: already burstAction has been registered.");
        _pendingBurstAction = action;
        TryFlushPendingActions();
        return true;
    }

    public void AddToBeArrived(IEnumerable<long>? toBeArrivedActionNumbers, long newestActionNumber)
    {
        // Only older numbers that have not arrived are waited for. With 10 as the newest number, 8
        // arrived and a list of 8, 9 and 10, only 9 is added.
        foreach (var number in toBeArrivedActionNumbers ?? [])
            if (number < newestActionNumber && !_arrivedActionNumbers.Contains(number)) _toBeArrivedActionNumbers.Add(number);
    }

    /// <summary>
    /// Looks at both sides of waiting: numbers that never came, and actions that came but could not
    /// be handed on.
    /// </summary>
    public bool HasAllFlushed() =>
        _toBeArrivedActionNumbers.Count == 0 && _pendingMoveActions.Count == 0 && _pendingSkillActions.Count == 0 && _pendingBurstAction == null;

    /// <summary>Nothing of the order before may be left.</summary>
    public void OnOrderStart(out bool isError)
    {
        isError = !HasAllFlushed();
        if (isError) DebugUtil.ReportBug("投入したアクションがスケジューラに流れず残っている! データが失われた?復旧法がわかるまでタイトルに戻す\n" + DumpEnqueuedAction());
    }

    public string DumpEnqueuedAction()
    {
        var text = DebugUtil.GetSB().Append("[DumpEnqueuedAction]\n");
        if (_pendingBurstAction != null) text.Append($"\tBurst: {_pendingBurstAction.actionNumber}\n");
        foreach (var move in _pendingMoveActions) text.Append($"\tMove: {move.actionNumber} {move.data.battleCharacterId} {move.data.moveFrom} -> {move.data.moveTo}\n");
        foreach (var skill in _pendingSkillActions)
            text.Append($"\tSkill: {skill.actionNumber} {skill.data.battleCharacterId} {skill.data.position} -> {skill.data.targetSquare} {skill.data.skillData?.name}\n");
        foreach (var number in _toBeArrivedActionNumbers) text.Append($"\tlostActionNumber: {number}\n");
        return text.ToString();
    }

    /// <summary>
    /// Forgets what waits but keeps the arrived numbers and the gauge, so an action received before
    /// is still dropped as a repeat.
    /// </summary>
    public void Clear()
    {
        _pendingBurstAction = null;
        _pendingMoveActions.Clear();
        _pendingSkillActions.Clear();
        _toBeArrivedActionNumbers.Clear();
    }

    /// <summary>
    /// Sets a new base for the next gain: after a reset to 30, a skill that ends at 45 counts as
    /// 15.
    /// </summary>
    public void ResetLastFriendBurstGauge(int value) => _lastFriendBurstGauge = value;

    bool ReceiveInternal(BattleCoreAction action)
    {
        // Add both asks and records: it returns false if the number was already in the set.
        if (!_arrivedActionNumbers.Add(action.actionNumber)) return false;
        _toBeArrivedActionNumbers.Remove(action.actionNumber);
        AddToBeArrived(action.preceedingActionNumbers, action.actionNumber);
        return true;
    }

    /// <summary>Moves, then skills, then the burst. What is handed on may bring further arrivals, and free moves that built on a skill or the burst.</summary>
    void TryFlushPendingActions()
    {
        // Starts again from the moves after every action handed on, so a move freed by a skill
        // goes before the next skill. Each action leaves its pending place before its callback
        // runs; a Receive called from inside that callback therefore cannot hand it on twice.
        while (true)
            if (Take(_pendingMoveActions) is { } move) onMove(move);
            else if (Take(_pendingSkillActions) is { } skill)
            {
                // The gain is taken before the base is overwritten: from 40 to 55 it is 15, and 55
                // becomes the new base. The skill's gauge value must be set before it is received,
                // as it may be handed on at once.
                skill.CalcBurstDelta(_lastFriendBurstGauge);
                _lastFriendBurstGauge = skill.friendBurstGaugeAfterApply;
                onSkill(skill);
            }
            else if (_pendingBurstAction is { } burst && IsDependencyClear(burst))
            {
                _pendingBurstAction = null;
                onBurst(burst);
            }
            else break;
    }

    T? Take<T>(List<T> pending) where T : BattleCoreAction
    {
        // Takes the first free action in order of arrival, not the one with the lowest number.
        var index = pending.FindIndex(IsDependencyClear);
        if (index < 0) return null;
        var action = pending[index];
        pending.RemoveAt(index);
        return action;
    }

    /// <summary>An action names only the one before it: that one may have arrived and still wait for its own.</summary>
    bool IsDependencyClear(BattleCoreAction action)
    {
        // Suppose 12 names 11, and 11 names 10, which is missing. When 11 arrives it is no longer
        // missing but is held, so the pending lists must be searched too, or 12 would overtake it.
        // A burst does not wait for itself.
        foreach (var number in action.preceedingActionNumbers)
            if (_toBeArrivedActionNumbers.Contains(number) || IsPending(_pendingMoveActions, number) || IsPending(_pendingSkillActions, number)
                || _pendingBurstAction is { } burst && burst.actionNumber == number && burst != action) return false;
        return true;
    }

    static bool IsPending<T>(List<T> pending, long number) where T : BattleCoreAction
    {
        foreach (var action in pending)
            if (action.actionNumber == number) return true;
        return false;
    }
}
