/*
 * Handles the chain burst of a quest party, giving up, and fetching the result. A burst wish is
 * shown at once, sent in the player's own order after any running request, and turned into an
 * action once the server has invoked it. Retire settles the battle locally before the server
 * answers. CoResult waits for the result and shares one request through _resultOperation; failures
 * of these calls set isFatalError.
 */
using System.Collections;
using Ardun;
using Halvo.Models.Data;

namespace Halvo.BattleCore;

/// <summary>The party's chain burst, giving up, and what a quest brought.</summary>
public sealed partial class BattleLogicPve
{
    /// <summary>Outside the player's order the wish waits for the next one.</summary>
    public override void RequestBurst()
    {
        // Raised before the server is asked; if it refuses later, onBurstRequestFail follows.
        baseCallbacks!.onBurstRequest!(myCharacter!);
        if (IsInMyOrderTime()) RequestBurstInternal();
        else _pendingBurstRequest = true;
    }

    void RequestBurstInternal()
    {
        if (isSettled) return;
        // Requests go one after another, so the burst is chained to the running one and sent when
        // that completes.
        if (_currentOperation is { IsCompleted: false } running)
            running.OnCompleted(_ =>
            {
                if (!IsDisposed) RequestBurstInternalSub();
            });
        else RequestBurstInternalSub();
    }

    void RequestBurstInternalSub()
    {
        var call = _pveService.RequestChainBurst(battleId, myCharacter!.id, ToElapsed(_secondsSinceOrderStart));
        // Stored as the current operation, so that later requests can wait for it in turn.
        _currentOperation = call;
        call.OnCompleted(OnBurstRequestResponse);
    }

    void OnBurstRequestResponse(Operation<PveRequestChainBurstResponse> operation)
    {
        if (IsDisposed) return;
        if (!operation.Success || operation.Result is not { } response)
        {
            DebugUtil.ReportBug("PveRequestChainBurstResponse failed.");
            isFatalError = true;
            baseCallbacks!.onBurstRequestFail!();
            return;
        }
        // An answer other than Invoked is a plain refusal and not an error, so the battle goes on.
        if (response.result != Battle.ChainBurstRequestResultType.Invoked)
        {
            baseCallbacks!.onBurstRequestFail!();
            return;
        }
        // The burst belongs to the whole party. The player's own wish was already shown in
        // RequestBurst and is left out.
        foreach (var friend in GetFriendsExceptMe()) baseCallbacks!.onBurstRequest!(friend);
        var action = new BattleCoreActionBurstPve(response.actionNumbers, response, this);
        foreach (var state in response.battleCharacters)
        {
            if (!friendApTable.TryGetValue(state.id, out var known)) continue;
            // The difference must be taken before the table is updated: 40 known and 60 now give
            // 20. Without the update the same 20 would be counted again next time.
            action.AddApDelta(FindCharacter(state.id)!, state.currentAp - known);
            UpdateFriendApTable(state.id, state.currentAp);
        }
        Receive(action);
    }

    public void ApplyBurst(PveRequestChainBurstResponse response)
    {
        // Everyone in the answer is taken over, without the filter that batches of moves and
        // skills use.
        friendTeam!.UpdateCharacters(response.battleCharacters);
        UpdateQuestBattle(response.questBattle);
    }

    /// <summary>Lost from now on; nothing waits for the answer.</summary>
    public override void Retire()
    {
        if (isSettled || IsDisposed) return;
        (isSettled, isRetired, resultType) = (true, true, Battle.ResultType.Lose);
        // Sent after the fields are set, so a second call returns early and bursts are no longer
        // sent.
        _pveService.Retire(battleId).OnCompleted(call =>
        {
            if (IsDisposed || call.Success) return;
            DebugUtil.ReportBug("PveService.Retire failed.");
            isFatalError = true;
        });
    }

    /// <summary>
    /// The last argument is a function, so a request that is already running sees it when CoResult
    /// sets _isResultAwaited.
    /// </summary>
    Operation<PveInfoResultResponse> FetchResult() => BattleResultRequest.Ask(() => _pveService.InfoResult(battleId), () => IsDisposed, () => _isResultAwaited);

    public IEnumerator CoResult()
    {
        _isResultAwaited = true;
        // Reuses a request that was started earlier and starts one only if there is none.
        _resultOperation ??= FetchResult();
        yield return CoWait(_resultOperation);
        // Success without a result is treated as a failure, too.
        if (_resultOperation.Success && _resultOperation.Result != null) yield break;
        DebugUtil.ReportBug("PveService.Result failed.");
        isFatalError = true;
    }
}
