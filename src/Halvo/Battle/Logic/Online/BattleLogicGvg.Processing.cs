/*
 * Applies the pushed events to the battle and tells the screen through callbacks. Process is the
 * single entry, reached from the queue by DequeueMessage or directly for events that don't wait.
 * Moves, skills and bursts become action objects passed to Receive, and what they do to the teams
 * is put off until the action is applied. Order, position and activation events change the teams
 * right away and call back afterwards. The friends' AP table runs ahead of the teams: it follows
 * what was received, not what was shown.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.Formatters;
using Halvo.Models.Messages;

namespace Halvo.BattleCore;

/// <summary>What each event changes, and whom it tells.</summary>
public sealed partial class BattleLogicGvg
{
    /// <summary>
    /// The queue must not be empty, or Dequeue throws. The state isn't checked here;
    /// TryFlushMessage does that before it calls.
    /// </summary>
    public void DequeueMessage() => Process(_messages.Dequeue());

    void Process(MsgPackProtocolObject message)
    {
        // Checked at this point because the current order may have moved on while the message was
        // queued. Order proceeds always pass and are checked in ProcessOrderProceed. Types without
        // a case below are ignored.
        if (IsPast(message)) return;
        switch (message)
        {
            case BattleMoveActionMessage move: ProcessMoveAction(move); break;
            case BattleSkillActionMessage skill: ProcessSkillAction(skill); break;
            case BattleOrderProceedMessage order: ProcessOrderProceed(order); break;
            case BattleEndMessage end:
                // The action numbers are registered before End runs.
                AddToBeArrivedActionNumbers(end.actionNumbers);
                End(end.orderCleanupInfo);
                break;
            case BattleInitialPositionChangedMessage change: ProcessInitialPositionChanged(change); break;
            case BattleInitialPositionConfirmMessage confirm: ProcessInitialPositionConfirm(confirm); break;
            case BattleAiModeChangedMessage mode: FindCharacter(mode.battleCharacterId)?.SetAiMode(mode.isAIModeOn); break;
            case BattlePublicEmoticonMessage emoticon: ProcessPublicEmoticon(emoticon); break;
            case BattlePrivateEmoticonMessage emoticon:
                if (FindCharacter(emoticon.battleCharacterId) is { } speaker) _callbacks!.onPrivateEmoticon!(speaker, emoticon.privateEmoticonType);
                break;
            case BattleOrderEndMessage end:
                AddToBeArrivedActionNumbers(end.actionNumbers);
                // Kept until the next order proceed, which hands it to onOrderStart.
                _orderCleanupInfo = end.orderCleanupInfo;
                break;
            case BattleStartReserveTimeMessage reserve:
                StartReserveSelect(reserve.knockedOutBattleCharacterIds ?? [], reserve.selectReserveTimeStartAt, reserve.selectReserveTimeEndAt);
                break;
            case BattleBattleCharacterToActiveMessage active: ProcessBattleCharacterToActive(active); break;
            case BattleTalkMessage talk: ProcessTalk(talk); break;
            case BattleChainBurstRequestedMessage wish: ProcessChainBurstRequested(wish); break;
            case BattleChainBurstInvokedMessage burst: ProcessChainBurstInvoked(burst); break;
            case BattleProceedOrderRequestedMessageDummy wish:
                if (FindCharacter(wish.requesterBattleCharacterId) is { } requester) _callbacks!.onEndOrderRequest!(requester);
                break;
        }
    }

    void ProcessMoveAction(BattleMoveActionMessage message)
    {
        var (move, state) = (message.moveAction!, message.battleCharacter!);
        var mover = FindCharacter(move.battleCharacterId);
        // The character takes its new state only when onApply runs, so until then it still has the
        // old one. An unknown mover is passed on as null and its state is skipped.
        Receive(new BattleCoreActionMove(move.actionNumbers, mover, move, message.turnNumber, message.orderSequence, this) { onApply = () => mover?.UpdateInPlace(state) });
    }

    void ProcessSkillAction(BattleSkillActionMessage message)
    {
        var (skill, left, right) = (message.skillAction!, message.leftBattleRoomInfo!, message.rightBattleRoomInfo!);
        CheckAfterSkillPosition(skill);
        // Left and right are the server's sides. From here on the code works with friend and
        // enemy, whichever side the player is on.
        var friendRoom = GetFriendRoom(left, right)!;
        var enemyRoom = friendRoom == left ? right : left;
        var action = new BattleCoreActionSkill(skill.actionNumbers, FindCharacter(skill.battleCharacterId), skill, message.turnNumber, message.orderSequence, this);
        action.SetFriendBurstGaugeAfterApply(friendRoom.chainGauge);
        CheckRevengeBonus(action, friendRoom);
        // The table takes the AP from the message at once, so that a burst processed later is
        // compared with the value after this skill, even if the skill hasn't been applied yet.
        UpdateFriendApTable(friendRoom.battleCharacters);
        // Runs when the action is applied. The characters involved are updated in any case. Gauge,
        // knock-outs and score follow only if TryTakeCommonState agrees.
        action.onApply = () =>
        {
            // An involved character can belong to either side, so both rooms are searched for its
            // id.
            foreach (var id in action.EnumerateInvolvedCharacterId())
                foreach (var room in (BattleRoomCurrentStateData[])[left, right])
                    if (room.battleCharacters.Find(state => state.id == id) is { } state) FindTeamByRoomId(room.battleRoomId)?.Find(id)?.UpdateInPlace(state);
            if (!TryTakeCommonState()) return;
            friendTeam!.UpdateTeamState(friendRoom);
            enemyTeam!.UpdateTeamState(enemyRoom);
            // Comes after both teams have taken their values.
            UpdateScore(friendRoom.scoreInfo, notify: true);
        };
        Receive(action);
    }

    void ProcessOrderProceed(BattleOrderProceedMessage message)
    {
        // An equal index is refused too: a second proceed for turn 3, First, while that order is
        // running would activate characters and start the order again.
        if (GetCurrentOrderIndex() >= GetOrderIndex(message.turnNumber, message.orderSequence))
        {
            DebugUtil.ReportBug($"古いOrderProceedが来るはずがない。バグだ! {message.turnNumber}/{message.orderSequence}");
            return;
        }
        // ToList is needed because Activate has side effects. Left lazy, the sequence would
        // activate characters at Count and again whenever the callback reads it. Unknown ids give
        // null and drop out.
        var entered = (message.newActiveBattleCharacters ?? []).Select(Activate).OfType<BattleCoreCharacter>().ToList();
        foreach (var character in EnumerateCharacters(message.aiModeOnBattleCharacterIds ?? [])) character.SetAiMode(true);
        UpdateRooms(message.leftBattleRoomInfo, message.rightBattleRoomInfo);
        // Comes after the activations and room states, since the player's character may be one
        // that has just entered. The moving range depends on its id, so it follows.
        SetMyCharacter();
        UpdateMyMovingRange(_myMovingRanges.GetValueOrDefault(myCharacter!.id));
        UpdateFriendApTable();
        // The callback gets null, not an empty list, when nobody entered.
        OnOrderStart(false, message.turnNumber, message.orderSequence, message.nextOrderStartAt, message.nextOrderEndAt, entered.Count > 0 ? entered : null, _orderCleanupInfo);
        // Cleared so that the next order doesn't get the same cleanup again.
        _orderCleanupInfo = null;
    }

    void ProcessInitialPositionChanged(BattleInitialPositionChangedMessage message)
    {
        if (FindCharacter(message.battleCharacterId) is not { } character) return;
        character.SetPosition(message.initialPosition!.x, message.initialPosition.y);
        _callbacks!.onInitialPositionChange!(character);
    }

    void ProcessInitialPositionConfirm(BattleInitialPositionConfirmMessage message)
    {
        // Both rooms take the confirmed states, but callbacks go out only for active friends. The
        // rooms come first, so that the player's position and the callbacks see the confirmed
        // squares.
        UpdateRooms(message.leftBattleRoomInfo, message.rightBattleRoomInfo);
        UpdateMyPositionInServer(myCharacter!.position);
        foreach (var character in friendTeam!.GetActiveCharacters()) _callbacks!.onInitialPositionChange!(character);
        OnOrderStart(false, 1, Battle.OrderSequence.First, message.firstOrderStartAt, message.firstOrderEndAt, null, null);
    }

    /// <summary>Before the fight begins, only friends are heard.</summary>
    void ProcessPublicEmoticon(BattlePublicEmoticonMessage message)
    {
        // Turn 0 is the time before the fight. There an enemy's emoticon is dropped, while from
        // turn 1 on both sides are shown.
        if (FindCharacter(message.battleCharacterId) is { } sender && (currentTurnNumber > 0 || IsAlly(sender))) _callbacks!.onPublicEmoticon!(sender, message.publicEmoticonType);
    }

    void StartReserveSelect(IReadOnlyList<long> knockedOutBattleCharacterIds, DateTime startAt, DateTime endAt)
    {
        // Opens the selection once per order; a repeated message for the same order changes
        // nothing and calls nobody.
        if (_reserveOrderIndex == GetCurrentOrderIndex()) return;
        (_reserveOrderIndex, _knockedOutBattleCharacterIds) = (GetCurrentOrderIndex(), knockedOutBattleCharacterIds);
        _callbacks!.onStartReserveSelect!(EnumerateCharacters(knockedOutBattleCharacterIds), startAt, endAt);
    }

    void ProcessBattleCharacterToActive(BattleBattleCharacterToActiveMessage message)
    {
        // Whoever was there at the entry is not announced again.
        if (FindCharacter(message.newActiveBattleCharacter!.battleCharacterId) is { status: BattleCharacter.Status.Active }) return;
        // An unknown id has already been reported by Activate, and nothing further happens.
        if (Activate(message.newActiveBattleCharacter) is not { } character) return;
        // The newcomer may be the player's own next character, so this and its moving range are
        // settled before the callback.
        SetMyCharacter();
        UpdateMyMovingRange(_myMovingRanges.GetValueOrDefault(myCharacter!.id));
        _callbacks!.onCharacterActivate!(character);
    }

    void ProcessTalk(BattleTalkMessage message)
    {
        if (FindCharacter(message.battleCharacterId) is not { } sender) return;
        // The sender takes the message before the callback, so a listener already sees the updated
        // character. The target is null if none was named or its id is unknown.
        sender.Update(message);
        _callbacks!.onTalk!(sender, message.targetBattleCharacterId is { } id ? FindCharacter(id) : null, message.targetSquareX, message.targetSquareY);
    }

    void ProcessChainBurstRequested(BattleChainBurstRequestedMessage message)
    {
        if (FindCharacter(message.requesterBattleCharacterId) is not { } requester) return;
        // Set before the callback, so a listener that reads the flag finds it true.
        requester.SetHasRequestedBurstInCurrentOrder(true);
        baseCallbacks!.onBurstRequest!(requester);
    }

    void ProcessChainBurstInvoked(BattleChainBurstInvokedMessage message)
    {
        var action = new BattleCoreActionBurstGvg(message.actionNumbers ?? [], message, this);
        // Only friends have known AP values, so an enemy burst carries no AP changes.
        if (message.invokedBattleRoomInfo!.battleRoomId == friendTeam!.battleRoomId)
            foreach (var state in message.invokedBattleRoomInfo.battleCharacters)
            {
                // The message gives totals, but the action needs differences. With 40 in the table
                // and 55 in the message, the action gets +15 and the table becomes 55. Friends
                // missing from the table are skipped. The difference must be taken before the
                // table is overwritten.
                if (!friendApTable.TryGetValue(state.id, out var known)) continue;
                action.AddApDelta(FindCharacter(state.id)!, state.currentAp - known);
                UpdateFriendApTable(state.id, state.currentAp);
            }
        Receive(action);
    }

    /// <summary>
    /// Brings the bursting team's gauge, score and characters up to the message.
    /// ProcessChainBurstInvoked leaves these alone and only prepares the action.
    /// </summary>
    public void ApplyBurst(BattleChainBurstInvokedMessage message) => FindTeamByRoomId(message.invokedBattleRoomInfo!.battleRoomId)?.Update(message.invokedBattleRoomInfo);

    /// <summary>
    /// Returns null and raises isFatalError if the id is unknown. Navigation is copied from the
    /// replaced character before the new one becomes active, and skipped if there is no such
    /// character.
    /// </summary>
    BattleCoreCharacter? Activate(NewActiveBattleCharacterData data)
    {
        if (FindCharacter(data.battleCharacterId) is not { } character)
        {
            DebugUtil.ReportBug($"\t\tBattleCharacterId {data.battleCharacterId} not found. LETHAL ERROR!");
            isFatalError = true;
            return null;
        }
        if (FindCharacter(data.replacedBattleCharacterId) is { } fallen) character.CopyNavigationFrom(fallen);
        character.ActivateWaiting(data.positionX, data.positionY, data.ap);
        return character;
    }

    void UpdateRooms(BattleRoomCurrentStateData? left, BattleRoomCurrentStateData? right)
    {
        // Each room finds its team by id, so it doesn't matter which side is left. Missing rooms
        // and rooms without a team are passed over.
        foreach (var room in (BattleRoomCurrentStateData?[])[left, right])
            if (room != null) FindTeamByRoomId(room.battleRoomId)?.Update(room);
    }
}
