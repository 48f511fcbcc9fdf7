using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.BattleCore;

/// <summary>The window of the order by the server's clock, and the computer's people, who act when the screen is ready.</summary>
public sealed partial class BattleLogicGvg
{
    DateTime? _finishAnimTime, _prevFinishAnimTime;

    public override float secondsUntilOrderEnd => _state switch
    {
        State.InAction => (float)(currentOrderEndAt - Now()).TotalSeconds,
        State.WaitingNextOrder => float.MinValue,
        _ => float.MaxValue,
    };

    public override float secondsSinceOrderStart => _state == State.InAction ? (float)(Now() - currentOrderStartAt).TotalSeconds : -secondsUntilOrderEnd;

    public void SetOrderPeriod(DateTime start, DateTime end) => (currentOrderStartAt, currentOrderEndAt) = (start, end);

    public void StartMessageFlushing() => Go(_resumedInOrder ? State.WaitingActionStart : State.WaitingNextOrder);

    /// <summary>The opening of the order has been shown.</summary>
    public void StartAction() => Go(State.InAction);

    /// <summary>Everything of the order has been shown.</summary>
    public void EndAction()
    {
        if (!isSettled)
        {
            (_prevFinishAnimTime, _finishAnimTime) = (_finishAnimTime, Now());
            ReportFinished(isSecondTry: false);
        }
        Go(State.WaitingNextOrder);
    }

    /// <summary>Ends when the server has closed the order and everything that came has been handed on.</summary>
    public IEnumerator CoWaitOrderEndEvent(int turn, Battle.OrderSequence orderSequence)
    {
        var orderIndex = GetOrderIndex(turn, orderSequence);
        while (!HasAllActionFlushed() || _orderEndOrderIndexInServer < orderIndex && !isSettled) yield return null;
    }

    /// <summary>Of all players' clients those two with the lowest fighters see to the computer's people.</summary>
    public void TryKickAi(Dictionary<long, float> nextKickTimes)
    {
        var (mine, others) = (false, 0);
        foreach (var character in FindRecentUsedForEachUser().Where(character => !character.isAi || character.userId == myCharacter!.userId).OrderBy(character => character.id).Take(2))
        {
            others++;
            mine |= IsSelf(character);
        }
        if (mine || others < 2) KickAI(nextKickTimes);
    }

    void KickAI(Dictionary<long, float> nextKickTimes)
    {
        var t = secondsSinceOrderStart;
        foreach (var character in GetActiveCharacters())
        {
            if (!character.isAi || character.orderSequence != currentOrderSequence) continue;
            if (nextKickTimes.TryGetValue(character.id, out var due) && t < due) continue;
            if (due > 0 && character.IsMoveGaugeFull(t))
            {
                nextKickTimes.Remove(character.id);
                _gvgService.RequestAiAction(battleId, character.id, (int)t);
            }
            else nextKickTimes[character.id] = t + 1 + 2 * Random.Shared.NextSingle();
        }
    }

    void OnOrderStart(
        bool isResumed, int turnNumber, Battle.OrderSequence orderSequence, DateTime startAt, DateTime endAt, IEnumerable<BattleCoreCharacter>? newCharacters, OrderCleanupInfoData? cleanupInfo)
    {
        SetOrderPeriod(startAt, endAt);
        OnOrderStart(turnNumber, orderSequence);
        // What he did before he came back is not known here.
        hasWished = isResumed;
        _callbacks!.onOrderStart!(isResumed, newCharacters, cleanupInfo);
    }

    void ReportFinished(bool isSecondTry) => _gvgService.FinishAnimation(battleId, currentTurnNumber, currentOrderSequence).OnCompleted(call =>
    {
        if (IsDisposed) return;
        if (call.Success)
        {
            if (isSecondTry) _finishAnimTime = Now();
            return;
        }
        DebugUtil.ReportBug(isSecondTry ? "FinishAnimation failed twice." : "FinishAnimation failed. retry.");
        if (isSecondTry) return;
        _finishAnimTime = _prevFinishAnimTime;
        ReportFinished(isSecondTry: true);
    });

    void Go(State state)
    {
        _state = state;
        TryFlushMessage();
    }
}
