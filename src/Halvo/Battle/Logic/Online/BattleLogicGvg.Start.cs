/*
 * Builds the local battle from the server's answer and joins it at the right point. CoStart tries
 * CoPreInfo while the battle is being prepared and falls back to CoInfo if that leaves no stage.
 * CoInfo also restores turn, score and burst state, drops queued messages that the answer already
 * covers, and then ends the battle, opens the choice of a reserve or resumes the order. Both fill
 * the teams and the table of moving ranges, which CoStart needs for its last steps.
 */
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.Messages;

namespace Halvo.BattleCore;

/// <summary>Learns the battle from the server, before it begins or in its middle.</summary>
public sealed partial class BattleLogicGvg
{
    public IEnumerator CoStart(long battleId, Battle.BattleStatus status)
    {
        (this.battleId, battleStatus, othersLoadComplete) = (battleId, status, status != Battle.BattleStatus.PrepareBeforeLoadingCompleted);
        // A later status skips the preparation service altogether. The sign of success is the
        // stage, not a return value: it is still null when CoPreInfo was refused.
        if (status <= Battle.BattleStatus.PrepareAfterLoadingCompleted)
        {
            yield return CoPreInfo();
            // It may have begun while the player was on his way here.
            if (stage == null) (battleStatus, othersLoadComplete) = (Battle.BattleStatus.InBattle, true);
        }
        if (stage == null && !IsDisposed)
        {
            // Set before the request, so that a wish for another start position is refused from
            // here on.
            _initialPositionConfirmReceived = true;
            yield return CoInfo();
        }
        // The steps below need myCharacter and the teams, which are missing after a failure.
        if (isFatalError || IsDisposed) yield break;
        UpdateMyMovingRange(_myMovingRanges.GetValueOrDefault(myCharacter!.id));
        SetThemeColor();
        if (_hideNameAndGears) HideNames();
    }

    /// <summary>Refused once the first order has begun; then there is no board yet.</summary>
    public IEnumerator CoPreInfo()
    {
        var call = _preService.Info(battleId);
        yield return CoWait(call);
        // A failure is not fatal here, because CoStart goes on to CoInfo when there is no stage.
        if (IsDisposed || !call.Success || call.Result is not { } info) yield break;
        var (left, right) = (info.leftBattleRoomInfo, info.rightBattleRoomInfo);
        _isChallenge = info.isChallenge;
        Setup(info.finalTurnNumber, info.stageId, info.stageBackgroundId, MakeTeam(left, BattleTeam.ArenaTeam.A), MakeTeam(right, BattleTeam.ArenaTeam.B), null);
        // The side is found by comparing the order sequence of the player's team with that of the
        // left room.
        _myStageSide = myCharacter!.team.orderSequence == left.orderSequence ? BattleRoom.StageSide.Left : BattleRoom.StageSide.Right;
        MakeMyMovingRangeTable(left.battleCharacters, right.battleCharacters);
    }

    public IEnumerator CoInfo()
    {
        var call = _gvgService.Info(battleId);
        yield return CoWait(call);
        if (IsDisposed) yield break;
        if (!call.Success || call.Result is not { } info)
        {
            // There is no further source to fall back on, so the battle cannot go on.
            isFatalError = true;
            yield break;
        }
        var (battle, turn, left, right) = (info.battle, info.battleTurnInfo, info.leftBattleRoomInfo, info.rightBattleRoomInfo);
        _isChallenge = info.isChallenge;
        Setup(battle.finalTurnNumber, battle.stageIds[0], battle.stageBackgroundId, MakeTeam(left, BattleTeam.ArenaTeam.A), MakeTeam(right, BattleTeam.ArenaTeam.B), info.currentOrderActionNumbers);
        MakeMyMovingRangeTable(left.battleCharacters, right.battleCharacters);
        SetOrderPeriod(turn.startAt, turn.endAt);
        // Moves the turn only forward. It has to come before ForgetPastOrders, which measures
        // messages against the current order.
        if (GetCurrentOrderIndex() < GetOrderIndex(turn.turnNumber, turn.orderSequence)) UpdateTurn(turn.turnNumber, turn.orderSequence);
        ForgetPastOrders();
        // The messages that are left stay in the queue; only the player's position is taken from
        // them in advance.
        foreach (var message in _messages) NoteMyPosition(message);
        var friendRoom = left.battleRoomId == friendTeam!.battleRoomId ? left : right;
        SetBurstState(turn.invokedChainBurst, friendRoom.chainGauge);
        // This is the starting value, not a gain, so onAddScore must stay silent.
        UpdateScore(friendRoom.scoreInfo, notify: false);
        _myStageSide = friendRoom == left ? BattleRoom.StageSide.Left : BattleRoom.StageSide.Right;
        // A closed battle goes before a running reserve choice, and only without either is the
        // order resumed.
        if (battle.status == Battle.BattleStatus.Closed) End(null);
        else if (turn.selectReserveTimeStartAt is { } reserveStartAt)
            StartReserveSelect(turn.knockedOutBattleCharacterIds, reserveStartAt, turn.selectReserveTimeEndAt ?? default);
        else ResumeInOrder(left.battleCharacters.Concat(right.battleCharacters));
    }

    /// <summary>Start cells of one side.</summary>
    public IEnumerable<IntVector2> GetInitialPositions(bool forAlly)
    {
        if (stage == null) return [];
        // Equal flags mean left: allies of a left player and enemies of a right player both start
        // there. The enemies of a left player give false == true and so the right side.
        var side = forAlly == (_myStageSide == BattleRoom.StageSide.Left) ? BattleRoom.StageSide.Left : BattleRoom.StageSide.Right;
        return StageInitialPositionData.Find(stage.stageId, side).Select(cell => new IntVector2(cell.x, cell.y));
    }

    /// <summary>Free cells from the own edge on, as many as the board has rows; those that somebody leaves count, too.</summary>
    public override IEnumerable<IntVector2> GetReturnPositions(bool forAlly)
    {
        var rest = stage!.sizeY;
        for (var column = 0; column < stage.sizeX; column++)
            for (var y = 0; y < stage.sizeY; y++)
            {
                if (rest < 1) yield break;
                // Columns are counted from the player's own edge. On a board 7 wide, column 0 is x
                // = 6 for a player on the right.
                var x = isXFlipNeeded ? stage.sizeX - 1 - column : column;
                if (!stage.IsMovable(x, y)) continue;
                var holder = FindCharacterByPosition(x, y);
                // Cells held by characters that stay are passed over and do not use up the count.
                // A cell held by a replaced character uses it up but is not returned: with 5 rows
                // and 2 such cells met on the way, 3 cells come out.
                if (holder != null && !IsReplacedCharacter(holder)) continue;
                rest--;
                if (holder == null) yield return new IntVector2(x, y);
            }
    }

    /// <summary>What was pushed while the answer was on its way is part of it, up to the opening of the order that it describes.</summary>
    void ForgetPastOrders()
    {
        // Finds the last message that the answer already covers; a confirmation of start positions
        // is covered whatever the order. The result is -1 if there is none, and then nothing is
        // removed.
        var past = _messages.ToList().FindLastIndex(message => message is BattleInitialPositionConfirmMessage
            || message is BattleOrderProceedMessage order && GetOrderIndex(order.turnNumber, order.orderSequence) <= GetCurrentOrderIndex());
        // Removes everything up to and including the message found: index 2 takes three messages
        // from the front. Later ones keep their order.
        for (; past >= 0; past--) _messages.Dequeue();
    }

    void ResumeInOrder(IEnumerable<BattleCharacterData> characters)
    {
        // The order is started first; the earlier wishes to end it are queued after that as
        // dummies.
        OnOrderStart(true, currentTurnNumber, currentOrderSequence, currentOrderStartAt, currentOrderEndAt, null, null);
        _resumedInOrder = true;
        // Only wishes for the current turn are replayed. A missing number counts as 0 and so
        // matches no turn from 1 on.
        foreach (var character in characters)
            if ((character.proceedOrderRequestedTurnNumber ?? 0) == currentTurnNumber) EnqueueMessage(new BattleProceedOrderRequestedMessageDummy(character.id));
    }

    BattleTeam MakeTeam(BattleRoomDetailedData room, BattleTeam.ArenaTeam team) => new(room, _isArena ? team : BattleTeam.ArenaTeam.None, _hideNameAndGears);

    /// <summary>
    /// Only characters of the player's own user are listed, by character id. Ids must be unique
    /// across both rooms for that user, as ToDictionary throws on a duplicate; a range may be null.
    /// </summary>
    void MakeMyMovingRangeTable(IEnumerable<BattleCharacterData> leftCharacters, IEnumerable<BattleCharacterData> rightCharacters) =>
        _myMovingRanges = leftCharacters.Concat(rightCharacters).Where(character => character.userId == myUserId).ToDictionary(character => character.id, character => character.characterMaster?.movingRange);

    /// <summary>The player is yellow, the first other one red, all further ones blue.</summary>
    void SetThemeColor()
    {
        // Holds the user and not the character: allies of the users 7, 7 and 9 become red, red and
        // blue.
        long? first = null;
        foreach (var character in friendTeam!.GetCharacters())
            if (character.userId == myUserId) character.SetThemeColor(BattleCoreCharacter.ThemeColor.SelfYellow);
            else character.SetThemeColor(character.userId == (first ??= character.userId) ? BattleCoreCharacter.ThemeColor.AllyRed : BattleCoreCharacter.ThemeColor.AllyBlue);
    }

    /// <summary>Letters in the place of names.</summary>
    void HideNames()
    {
        var letters = new Dictionary<long, string>();
        foreach (var character in characters)
        {
            // Letters belong to users, in the order in which they first appear, so all characters
            // of one user share a letter. Characters without a user count as user 0 and share one
            // as well.
            var user = character.userId ?? 0;
            if (!letters.TryGetValue(user, out var letter)) letters[user] = letter = ((char)('A' + letters.Count)).ToString();
            character.OverrideName(letter);
        }
    }
}
