/*
 * Receives the pushed events of an online battle and decides when each one takes effect. Most
 * handlers first note what the server has already reached, such as the last closed order or the
 * player's position, and then put the message in a queue. TryFlushMessage empties that queue only
 * as far as _state allows, so the shown battle can lag behind the server without mixing two
 * orders. Emoticons, talk and similar events skip the queue once initialization is over.
 * Everything ends in Process, which drops events that IsPast recognizes.
 */
using System.Collections.Generic;
using Halvo.Models.Data;
using Halvo.Models.Formatters;
using Halvo.Models.Messages;
using Halvo.Models.Service;

namespace Halvo.BattleCore;

/// <summary>Pushed events: what is taken at once, and what waits in the queue for its order.</summary>
public sealed partial class BattleLogicGvg
{
    /// <summary>
    /// Seconds between the finished animation and the server's next step from which ReportLatency
    /// files a report.
    /// </summary>
    const double SlowSeconds = 3;

    /// <summary>
    /// First in, first out: the order of arrival is the order of processing.
    /// </summary>
    readonly Queue<MsgPackProtocolObject> _messages = [];

    /// <summary>
    /// The service is remembered so that the handlers can be taken off again. A second call without
    /// a removal in between would register them twice on the same service, and each event would be
    /// handled twice.
    /// </summary>
    public void AddMultiplayerServiceListener(HalvoMultiplayerService service)
    {
        _multiplayerService = service;
        service.OnBattleLoadingCompleted += HandleLoadingCompleted;
        service.OnBattleInitialPositionChanged += HandleInitialPositionChanged;
        service.OnBattleInitialPositionConfirm += HandleInitialPositionConfirm;
        service.OnBattleOrderProceed += HandleOrderProceed;
        service.OnBattleOrderEnd += HandleOrderEnd;
        service.OnBattleStartReserveTime += HandleStartReserveTime;
        service.OnBattleBattleCharacterToActive += HandleMessage;
        service.OnBattleMoveAction += HandleMoveAction;
        service.OnBattleSkillAction += HandleSkillAction;
        service.OnBattleChainBurstRequested += HandleMessage;
        service.OnBattleChainBurstInvoked += HandleMessage;
        service.OnBattleTalk += HandleTalk;
        service.OnBattlePublicEmoticon += HandleAtOnce;
        service.OnBattlePrivateEmoticon += HandleAtOnce;
        service.OnBattleEnd += HandleEnd;
        service.OnBattleAiModeChanged += HandleAtOnce;
        service.OnBattleProceedOrderRequested += HandleProceedOrderRequested;
    }

    /// <summary>
    /// Must mirror the registration above handler by handler; one left out would keep receiving
    /// events. A repeated call does nothing, since the service is forgotten at the end.
    /// </summary>
    public void RemoveMultiplayerServiceListener()
    {
        if (_multiplayerService is not { } service) return;
        service.OnBattleLoadingCompleted -= HandleLoadingCompleted;
        service.OnBattleInitialPositionChanged -= HandleInitialPositionChanged;
        service.OnBattleInitialPositionConfirm -= HandleInitialPositionConfirm;
        service.OnBattleOrderProceed -= HandleOrderProceed;
        service.OnBattleOrderEnd -= HandleOrderEnd;
        service.OnBattleStartReserveTime -= HandleStartReserveTime;
        service.OnBattleBattleCharacterToActive -= HandleMessage;
        service.OnBattleMoveAction -= HandleMoveAction;
        service.OnBattleSkillAction -= HandleSkillAction;
        service.OnBattleChainBurstRequested -= HandleMessage;
        service.OnBattleChainBurstInvoked -= HandleMessage;
        service.OnBattleTalk -= HandleTalk;
        service.OnBattlePublicEmoticon -= HandleAtOnce;
        service.OnBattlePrivateEmoticon -= HandleAtOnce;
        service.OnBattleEnd -= HandleEnd;
        service.OnBattleAiModeChanged -= HandleAtOnce;
        service.OnBattleProceedOrderRequested -= HandleProceedOrderRequested;
        _multiplayerService = null;
    }

    /// <summary>
    /// Only stores the message; it is processed at the next TryFlushMessage that the state lets
    /// through.
    /// </summary>
    public void EnqueueMessage(MsgPackProtocolObject message) => _messages.Enqueue(message);

    /// <summary>It opens an order: everything after it belongs to that one.</summary>
    public static bool IsOrderProceed(MsgPackProtocolObject? message) => message is BattleOrderProceedMessage or BattleInitialPositionConfirmMessage;

    /// <summary>
    /// Take the queue move, order end, order proceed, move. In InAction the first two are processed
    /// and the proceed stops the loop. EndAction switches to WaitingNextOrder, the proceed is
    /// processed and the state becomes WaitingActionStart. The last move then waits until
    /// StartAction returns to InAction.
    /// </summary>
    public void TryFlushMessage()
    {
        while (_messages.Count > 0 && !IsDisposed)
        {
            // Peeked, not dequeued, so that an opener that must wait stays at the head.
            var opens = IsOrderProceed(_messages.Peek());
            if (_state == State.InAction ? opens : _state != State.WaitingNextOrder) return;
            DequeueMessage();
            if (opens) _state = State.WaitingActionStart;
        }
    }

    void HandleMessage(MsgPackProtocolObject message)
    {
        EnqueueMessage(message);
        TryFlushMessage();
    }

    /// <summary>
    /// These events overtake the queue. Only during initialization do they wait in it with the
    /// rest.
    /// </summary>
    void HandleAtOnce(MsgPackProtocolObject message)
    {
        if (_state == State.Initializing) EnqueueMessage(message);
        else Process(message);
    }

    void HandleLoadingCompleted(BattleLoadingCompletedMessage message) => (othersLoadComplete, initPosCanBeSetUntil) = (true, message.initPosCanBeSetUntil);

    /// <summary>
    /// Once the confirmation has arrived, later position changes are dropped. Those queued before
    /// it are still processed ahead of it.
    /// </summary>
    void HandleInitialPositionChanged(BattleInitialPositionChangedMessage message)
    {
        if (!_initialPositionConfirmReceived) HandleMessage(message);
    }

    /// <summary>
    /// Marks everything up to turn 0 as closed by the server; processing the confirmation then
    /// opens turn 1.
    /// </summary>
    void HandleInitialPositionConfirm(BattleInitialPositionConfirmMessage message)
    {
        (_initialPositionConfirmReceived, _orderEndOrderIndexInServer) = (true, GetOrderIndex(0, Battle.OrderSequence.Second));
        HandleMessage(message);
    }

    void HandleOrderProceed(BattleOrderProceedMessage message)
    {
        ReportLatency("OrderProceedに");
        // A new order implies that the one before it is closed, so CoWaitOrderEndEvent can finish
        // even without an order end message.
        _orderEndOrderIndexInServer = GetPrevOrderIndex(message.turnNumber, message.orderSequence);
        // A proceed for the current order or an earlier one isn't queued.
        if (GetOrderIndex(message.turnNumber, message.orderSequence) > GetCurrentOrderIndex()) HandleMessage(message);
    }

    void HandleOrderEnd(BattleOrderEndMessage message)
    {
        if (IsPast(message)) return;
        _orderEndOrderIndexInServer = GetOrderIndex(message.turnNumber, message.orderSequence);
        HandleMessage(message);
        // Cuts the window short at once, so during the action secondsUntilOrderEnd drops to zero
        // even if the message itself is still queued.
        currentOrderEndAt = Now();
    }

    /// <summary>
    /// The choice of reserves also means that the server has closed this order, so waiting
    /// coroutines are released here too.
    /// </summary>
    void HandleStartReserveTime(BattleStartReserveTimeMessage message)
    {
        ReportLatency("StartReservedTimeに");
        _orderEndOrderIndexInServer = GetOrderIndex(message.turnNumber, message.orderSequence);
        HandleMessage(message);
    }

    void HandleMoveAction(BattleMoveActionMessage message) => HandleAction(message);

    void HandleSkillAction(BattleSkillActionMessage message) => HandleAction(message);

    void HandleAction(MsgPackProtocolObject message)
    {
        // Noted before queueing, because the queue may hold the action back while the server
        // already counts with the new position.
        NoteMyPosition(message);
        HandleMessage(message);
    }

    /// <summary>Where the player's character stands by now, though it may be shown later.</summary>
    void NoteMyPosition(MsgPackProtocolObject message)
    {
        // A skill can shift the player's character whoever used it, so its position is read from
        // the friendly room's state, not from the acting character.
        if (myCharacter is not { } me || IsPast(message)) return;
        if (message is BattleMoveActionMessage { moveAction: { } move } && move.battleCharacterId == me.id) UpdateMyPositionInServer(move.moveTo.x, move.moveTo.y);
        if (message is BattleSkillActionMessage skill && GetFriendRoom(skill.leftBattleRoomInfo, skill.rightBattleRoomInfo)?.battleCharacters.Find(state => state.id == me.id) is { } state)
            UpdateMyPositionInServer(state.position.x, state.position.y);
    }

    /// <summary>
    /// The state of the battle and its events come on two ways. After an entry, events of an order that was over by then may still arrive.
    /// </summary>
    bool IsPast(MsgPackProtocolObject message) => message switch
    {
        BattleOrderProceedMessage => false,
        BattleTurnOrderIdentifiable order => GetOrderIndex(order.turnNumber, order.orderSequence) < GetCurrentOrderIndex(),
        BattleActionTurnInfo action => GetOrderIndex(action.turnNumber, action.orderSequence) < GetCurrentOrderIndex(),
        // Only the side in order bursts.
        BattleChainBurstInvokedMessage { invokedBattleRoomInfo: { } room } => FindTeamByRoomId(room.battleRoomId)?.orderSequence != currentOrderSequence,
        _ => false,
    };

    /// <summary>
    /// The player's own talk coming back is ignored, and so is all talk while there is no own
    /// character.
    /// </summary>
    void HandleTalk(BattleTalkMessage message)
    {
        if (myCharacter is { } me && message.battleCharacterId != me.id) HandleAtOnce(message);
    }

    void HandleEnd(BattleEndMessage message)
    {
        // Who still loads need not wait for the others any more.
        (_orderEndOrderIndexInServer, othersLoadComplete) = (int.MaxValue, true);
        // With the index at its maximum no order counts as still open, so each wait on it can end,
        // while the end itself is still queued behind the actions before it.
        HandleMessage(message);
    }

    /// <summary>
    /// Wrapped because Process has a case for this type and not for the received one.
    /// </summary>
    void HandleProceedOrderRequested(BattleProceedOrderRequestedMessage message) => HandleAtOnce(new BattleProceedOrderRequestedMessageDummy(message.requesterBattleCharacterId));

    /// <summary>
    /// Measures from the last finished animation to the first message that follows: 3.2 seconds are
    /// reported, 2.9 are not. The time is cleared either way, so one wait is judged once.
    /// </summary>
    void ReportLatency(string what)
    {
        if (_finishAnimTime is { } finishedAt && (Now() - finishedAt).TotalSeconds is >= SlowSeconds and var seconds)
            DebugUtil.ReportBug($"battleId:{battleId} userId:{myUserId} FinishAnimation -> {what} {seconds}秒もかかってる!");
        _finishAnimTime = null;
    }

    /// <summary>
    /// Anything but a matching left room, a missing one included, yields the right one without a
    /// check of its id.
    /// </summary>
    BattleRoomCurrentStateData? GetFriendRoom(BattleRoomCurrentStateData? left, BattleRoomCurrentStateData? right) => left?.battleRoomId == friendTeam!.battleRoomId ? left : right;
}
