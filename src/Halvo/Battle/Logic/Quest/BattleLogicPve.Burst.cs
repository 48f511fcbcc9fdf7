using System.Collections;
using Ardun;
using Halvo.Models;
using Halvo.Models.Data;
using Halvo.Net;

namespace Halvo.BattleCore;

/// <summary>The party's chain burst, giving up, and what a quest brought.</summary>
public sealed partial class BattleLogicPve
{
    /// <summary>Outside the player's order the wish waits for the next one.</summary>
    public override void RequestBurst()
    {
        baseCallbacks!.onBurstRequest!(myCharacter!);
        if (IsInMyOrderTime()) RequestBurstInternal();
        else _pendingBurstRequest = true;
    }

    void RequestBurstInternal()
    {
        if (isSettled) return;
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
        if (response.result != Battle.ChainBurstRequestResultType.Invoked)
        {
            baseCallbacks!.onBurstRequestFail!();
            return;
        }
        foreach (var friend in GetFriendsExceptMe()) baseCallbacks!.onBurstRequest!(friend);
        var action = new BattleCoreActionBurstPve(response.actionNumbers, response, this);
        foreach (var state in response.battleCharacters)
        {
            if (!friendApTable.TryGetValue(state.id, out var known)) continue;
            action.AddApDelta(FindCharacter(state.id)!, state.currentAp - known);
            UpdateFriendApTable(state.id, state.currentAp);
        }
        Receive(action);
    }

    public void ApplyBurst(PveRequestChainBurstResponse response)
    {
        friendTeam!.UpdateCharacters(response.battleCharacters);
        UpdateQuestBattle(response.questBattle);
    }

    /// <summary>Lost from now on; nothing waits for the answer.</summary>
    public override void Retire()
    {
        if (isSettled || IsDisposed) return;
        (isSettled, isRetired, resultType) = (true, true, Battle.ResultType.Lose);
        _pveService.Retire(battleId).OnCompleted(call =>
        {
            if (IsDisposed || call.Success) return;
            DebugUtil.ReportBug("PveService.Retire failed.");
            isFatalError = true;
        });
    }

    /// <summary>The victory is paid already. Only its story is missing, so a refusal is asked again: at first without a word, then whenever the player likes.</summary>
    public IEnumerator CoResult()
    {
        const int Silent = 2, Told = 3;
        for (var refusals = 0; ; refusals++)
        {
            var ask = _resultOperation ??= _pveService.InfoResult(battleId);
            yield return CoWait(ask);
            if (IsDisposed || ask is { Success: true, Result: not null }) yield break;
            if (refusals == Silent + Told || ask.Exception is MaintenanceException) break;
            if (refusals < Silent) yield return UserCoroutine.CoWait(0.5f);
            else yield return CoWait(ErrorDialog.Show(Const.PopupTagErrorActionTypeUserRetry, "通信エラー", "バトルの結果を受け取れませんでした。\n報酬は届いています。もう一度ためします。", "リトライ"));
            _resultOperation = null;
        }
        DebugUtil.ReportBug("PveService.Result failed.");
        isFatalError = true;
    }
}
