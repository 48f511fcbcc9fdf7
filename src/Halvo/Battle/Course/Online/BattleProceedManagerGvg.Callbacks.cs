/*
 * Connects the events of the online battle logic to the screen. MakeCallbacks fills the table of
 * handlers: some act on the game master or its windows at once, while others only leave a request
 * in a field or a character in a queue. HandleOrderStart does both, storing its request first and
 * touching the screen only after setup is complete.
 */
using System;
using System.Collections.Generic;
using Halvo.BattleCore;
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class BattleProceedManagerGvg
{
    /// <summary>
    /// newCharacters is never null here: HandleOrderStart turns a missing list into an empty one.
    /// </summary>
    sealed record StartOrderRequest(bool isResumed, IReadOnlyList<BattleCoreCharacter> newCharacters, OrderCleanupInfoData? cleanupInfo);

    sealed record SelectReservedRequest(IReadOnlyList<BattleCoreCharacter> knockedOuts, DateTime startAt, DateTime endAt);

    sealed record EndRequest(BattlePostInfoResponse? result, ArenaBattlePostInfoResponse? arenaResult);

    /// <summary>
    /// Each of these fields holds one request, so a later event of the same kind replaces the one
    /// before.
    /// </summary>
    StartOrderRequest? _startOrderRequest;
    SelectReservedRequest? _selectReservedRequest;
    EndRequest? _endRequest;

    /// <summary>
    /// The handlers read master when they are called, not here, so the table itself can be built
    /// before there is a game master.
    /// </summary>
    BattleLogicGvg.Callbacks MakeCallbacks()
    {
        var callbacks = new BattleLogicGvg.Callbacks
        {
            onOrderStart = HandleOrderStart,
            onStartReserveSelect = (knockedOuts, startAt, endAt) => _selectReservedRequest = new SelectReservedRequest([.. knockedOuts], startAt, endAt),
            onCharacterActivate = HandleBattleCharacterToActive,
            onTalk = (sender, target, x, y) => master.actionButtonWindow.OnNaviReceive(sender, target, x, y),
            onPublicEmoticon = HandlePublicEmoticon,
            onPrivateEmoticon = (sender, id) => master.ReceiveEmoticon(sender, new EmoticonType(EmoticonType.Category.Internal, id)),
            onEndOrderRequest = sender => master.OnEndOrderRequest(sender),
            onRequestProceedOrderFailed = () => master.OnRequestProceedOrderFailed(),
            onTalkFailed = () => master.AddSkillMessage("届かなかった：合図"),
            onEnd = (result, arenaResult) => _endRequest = new EndRequest(result, arenaResult),
            onAddScore = HandleScore,
            onInitialPositionChange = HandleInitialPositionChange,
            onInitialPositionChangeAccept = () => master.actionButtonWindow.OnInitialPositionChangeAccept(),
            onInitialPositionChangeReject = () => master.actionButtonWindow.OnInitialPositionChangeReject(),
        };
        callbacks.baseCallbacks.onSkill = action => master.OnSkill(action);
        callbacks.baseCallbacks.onMove = action => master.OnMove(action);
        RegisterBaseCallbacks(callbacks.baseCallbacks);
        return callbacks;
    }

    void HandleOrderStart(bool isResumed, IEnumerable<BattleCoreCharacter>? newCharacters, OrderCleanupInfoData? cleanupInfo)
    {
        // Stored before the setup check, so an order that starts while the windows are still
        // loading leaves its request behind. The new characters are copied, which keeps later
        // changes to the logic's collection out of it.
        _startOrderRequest = new StartOrderRequest(isResumed, [.. newCharacters ?? []], cleanupInfo);
        if (gameMaster is not { setupCompleted: true }) return;
        UpdateSkillEffectStatus(cleanupInfo);
        // Placement ends with the first order of turn 1; the second order of turn 1 or the first
        // of turn 2 does not get here.
        if (_gvgLogic is { currentTurnNumber: 1, currentOrderSequence: Battle.OrderSequence.First }) master.OnInitialPositionSettingEnd();
    }

    void HandleBattleCharacterToActive(BattleCoreCharacter character)
    {
        master.OnBattleCharacterToActive(character);
        _inCharacterQueue.Enqueue(character);
    }

    /// <summary>When the battle is decided only friends still talk.</summary>
    void HandlePublicEmoticon(BattleCoreCharacter sender, int id)
    {
        // && binds tighter than ||: once receiving has ended nobody gets through, in a settled
        // battle only allies do, and before that everyone does.
        if (_emoticonReceivingEnd || _gvgLogic.isSettled && !_gvgLogic.IsAlly(sender)) return;
        master.ReceiveEmoticon(sender, new EmoticonType(EmoticonType.Category.MultiPlayer, id));
    }

    /// <summary>
    /// Each part above zero is added on its own: attack 30, heal 0, support 5 and combination 0
    /// make two AddScore calls, one for Attack and one for Support.
    /// </summary>
    void HandleScore(int total, int attack, int healHp, int support, int combination)
    {
        var window = master.controlPlayerWindow;
        if (attack > 0) window.AddScore(BattleScoreTotal.ScoreType.Attack, attack);
        if (healHp > 0) window.AddScore(BattleScoreTotal.ScoreType.Heal, healHp);
        if (support > 0) window.AddScore(BattleScoreTotal.ScoreType.Support, support);
        if (combination > 0) window.AddScore(BattleScoreTotal.ScoreType.Coop, combination);
    }

    void HandleInitialPositionChange(BattleCoreCharacter character)
    {
        // A change that arrives before the allies have entered is dropped, not kept for later.
        if (_allyEntered) master.actionButtonWindow.OnInitialPositionChange(character);
    }
}
