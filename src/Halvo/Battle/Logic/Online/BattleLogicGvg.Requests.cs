/*
 * Sends the player's wishes in a battle between players to the server and handles refusals. The
 * coroutines for start position, move and skill first wait in CoWaitRequest, then make the call
 * and report a failure through a callback or RetVal. SendTalk and EndOrder only note a wish;
 * UpdatePerFrame sends it later, so nothing goes out unless that method keeps running. An answer
 * may come after Dispose has cleared the callbacks, so the handlers look at IsDisposed or call the
 * callback with a null check.
 */
using System.Collections;
using Ardun;
using Halvo.Models.Data;

namespace Halvo.BattleCore;

/// <summary>What the player does, on its way to the server. The outcome is pushed to everybody.</summary>
public sealed partial class BattleLogicGvg
{
    /// <summary>
    /// In seconds, counted from the completion of the last pin request and not from its start,
    /// because the timer is set back to 0 in the completion handler.
    /// </summary>
    const float TalkSendInterval = 0.8f;

    /// <summary>So much later an order may begin for the server.</summary>
    const float ServerLag = 0.5f;

    /// <summary>
    /// The pin stays here after it was sent, so that SendTalk can tell whether there is one to take
    /// back.
    /// </summary>
    BattleCoreCharacter? _talkTarget;
    int? _talkX, _talkY;
    bool _talkToBeSent, _talkSending;
    float _timeSinceTalkSend;
    /// <summary>
    /// Number of the turn that the player wants to end, or null without such a wish. UpdatePerFrame
    /// clears it once it is sent or outdated.
    /// </summary>
    int? _turnToEnd;

    protected override IEnumerator CoRequestInitialPositionChange(int x, int y)
    {
        // After the confirmation the positions are fixed, so the wish is refused here without
        // asking the server.
        if (_initialPositionConfirmReceived)
        {
            _callbacks?.onInitialPositionChangeReject!();
            yield break;
        }
        yield return CoWaitRequest();
        var call = _preService.ChangeInitialPosition(battleId, x, y);
        yield return CoWait(call);
        // The confirmation may arrive during the wait. Then neither callback is raised and the
        // position stays untouched, whatever the answer says.
        if (_initialPositionConfirmReceived || IsDisposed) yield break;
        if (call.Success)
        {
            myCharacter!.SetPosition(x, y);
            _callbacks!.onInitialPositionChangeAccept!();
        }
        else _callbacks!.onInitialPositionChangeReject!();
    }

    protected override IEnumerator CoRequestMoveInternal(RetVal ret, int x, int y)
    {
        yield return CoWaitRequest();
        var call = _gvgService.ActionMove(battleId, myCharacter!.id, x, y);
        yield return CoWait(call);
        // The caller learns of a refusal only through ret; a success leaves ret as it is.
        if (IsDisposed || !call.Success) ret.Fail();
    }

    protected override IEnumerator CoRequestSkillInternal(RetVal ret, BattleCharacterSkillData battleCharacterSkill, int targetSquareX, int targetSquareY)
    {
        yield return CoWaitRequest();
        // Read once, after the wait, so that the elapsed time and the combo flag describe the same
        // moment. The time is cut to whole seconds but the flag is not: with a comboEndTime of
        // 7.5, a t of 7.9 sends 7 and false.
        var t = secondsSinceOrderStart;
        var call = _gvgService.ActionSkill(battleId, myCharacter!.id, battleCharacterSkill.id, targetSquareX, targetSquareY, (int)t, t < comboEndTime);
        yield return CoWait(call);
        if (IsDisposed || !call.Success) ret.Fail();
    }

    public override void UpdatePerFrame(float deltaTime)
    {
        base.UpdatePerFrame(deltaTime);
        // The button is there while the order is still being announced; then it has to begin before it can end.
        var isCurrent = _turnToEnd == currentTurnNumber && IsMyOrder();
        // A wish for the current turn is held back while an answer is pending or the order is
        // younger than ServerLag: at 0.3 seconds it waits, at 0.5 it goes out. If the turn has
        // changed or it is not the player's order, isCurrent is false and the wish is dropped
        // unsent.
        if (_turnToEnd != null && !isAwaitingAnswer && !(isCurrent && secondsSinceOrderStart < ServerLag))
        {
            if (isCurrent) SendEndOfOrder();
            _turnToEnd = null;
        }
        _timeSinceTalkSend += deltaTime;
        // One pin request runs at a time. A pin set meanwhile raises _talkToBeSent again and
        // follows 0.8 seconds after the answer; of several quick changes only the newest is sent.
        if (_talkSending || !_talkToBeSent || _timeSinceTalkSend < TalkSendInterval) return;
        (_talkSending, _talkToBeSent) = (true, false);
        _communicationService.Talk(battleType, battleId, myCharacter!.id, _talkTarget?.id, _talkX, _talkY).OnCompleted(call =>
        {
            (_talkSending, _timeSinceTalkSend) = (false, 0);
            // A failed pin is reported but not queued again, since _talkToBeSent was cleared
            // before sending.
            if (!call.Success) _callbacks?.onTalkFailed?.Invoke();
        });
    }

    /// <summary>The newest pin is sent; taking one back only if there was one.</summary>
    public override void SendTalk(BattleCoreCharacter? target, int? x, int? y)
    {
        if (_talkTarget == null && _talkX == null && _talkY == null && target == null && x == null && y == null) return;
        (_talkTarget, _talkX, _talkY, _talkToBeSent) = (target, x, y, true);
    }

    /// <summary>What the player chose before is on its way first.</summary>
    public override void EndOrder() => (_turnToEnd, hasWished) = (currentTurnNumber, true);

    /// <summary>
    /// A successful call is not enough: unless the result is Accepted, the failure callback is
    /// raised.
    /// </summary>
    void SendEndOfOrder() => _gvgService.RequestProceedOrder(battleId, myCharacter!.id, currentTurnNumber).OnCompleted(call =>
    {
        if (!IsDisposed && !(call.Success && call.Result is { result: Battle.ProceedOrderRequestResultType.Accepted })) _callbacks!.onRequestProceedOrderFailed!();
    });

    public override void RequestBurst()
    {
        // Set before the check for the end, so the wish is marked even when nothing is sent any
        // more.
        myCharacter!.SetHasRequestedBurstInCurrentOrder(true);
        if (isSettled) return;
        // The burst must not overtake a request that is still running, so it is chained to its
        // completion, whether that succeeds or not.
        if (_currentOperation is { IsCompleted: false } running)
            running.OnCompleted(_ =>
            {
                if (!IsDisposed) RequestBurstInternal();
            });
        else RequestBurstInternal();
    }

    void RequestBurstInternal() => _gvgService.RequestChainBurst(battleId, myCharacter!.id).OnCompleted(call =>
    {
        if (IsDisposed) return;
        // A failed call or an empty answer is fatal, while the result Failed is a plain refusal.
        // Both end in onBurstRequestFail; any other result counts as a granted request.
        if (!call.Success || call.Result is not { } answer) isFatalError = true;
        else if (answer.result != Battle.ChainBurstRequestResultType.Failed)
        {
            baseCallbacks!.onBurstRequest!(myCharacter!);
            return;
        }
        baseCallbacks!.onBurstRequestFail!();
    });

    public void LoadingCompleted() => _preService.LoadingCompleted(battleId).OnCompleted(call =>
    {
        if (!IsDisposed && !call.Success) isFatalError = true;
    });

    /// <summary>The player has not touched anything for long.</summary>
    public void ReportNoControl() => _gvgService.SwitchAiMode(battleId, Battle.ViolationType.NoOperation).OnCompleted(call =>
    {
        if (IsDisposed || call.Success) return;
        DebugUtil.ReportBug("BattleService.SwitchAiMode failed.");
        // A second and last try, whose outcome is not looked at.
        _gvgService.SwitchAiMode(battleId, Battle.ViolationType.NoOperation);
    });

    public override Operation SendEmoticonPublic(int publicEmoticonId) => _communicationService.PublicEmoticon(battleType, battleId, myCharacter!.id, publicEmoticonId);

    public override Operation SendEmoticonPrivate(int privateEmoticonId) => _communicationService.PrivateEmoticon(battleType, battleId, myCharacter!.id, privateEmoticonId);

    public override Operation ToActive(BattleCoreCharacter character, int x, int y) => _gvgService.ToActive(battleId, character.id, x, y);

    public override Operation ToActiveSyncSelection(BattleCoreCharacter character) => _gvgService.ToActiveSyncSelection(battleId, character.id);
}
