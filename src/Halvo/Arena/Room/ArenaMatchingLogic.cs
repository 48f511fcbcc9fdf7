using System;
using System.Collections;
using Ardun;
using Ardun.ServiceModel;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Messages;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Keeps the player's picture of his arena room true, and calls computer players when time runs out.</summary>
public sealed class ArenaMatchingLogic : MatchingLogicBase
{
    const int PatientSeconds = 10;

    readonly ArenaService _arenaService = Services.Get<ArenaService>();
    readonly ArenaMatchingState _state;

    public ArenaMatchingLogic(ArenaMatchingState state)
    {
        _state = state;
        ScriptRunner.Run(CoCheckTime());
    }

    public Operation<ArenaRoomLeaveResponse> RequestLeave()
    {
        var leave = _arenaService.RoomLeave(cancellationToken);
        leave.ContinueWith(_ => _state.SetRoomMissing(null));
        return leave;
    }

    protected override void AddEventHandler(HalvoMultiplayerService service)
    {
        service.OnArenaRoomJoin += HandleArenaRoomJoinEvent;
        service.OnArenaRoomLeave += HandleArenaRoomLeaveEvent;
        service.OnArenaRoomDissolve += HandleArenaRoomDissolveEvent;
        service.OnArenaRoomOwnershipDelegated += HandleArenaRoomOwnershipDelegatedEvent;
        service.OnMatchingConfirm += HandleMatchingConfirmEvent;
    }

    protected override void RemoveEventHandler(HalvoMultiplayerService service)
    {
        service.OnArenaRoomJoin -= HandleArenaRoomJoinEvent;
        service.OnArenaRoomLeave -= HandleArenaRoomLeaveEvent;
        service.OnArenaRoomDissolve -= HandleArenaRoomDissolveEvent;
        service.OnArenaRoomOwnershipDelegated -= HandleArenaRoomOwnershipDelegatedEvent;
        service.OnMatchingConfirm -= HandleMatchingConfirmEvent;
    }

    protected override bool SetResumeResponse(DateTime executeAt, ResumeResponse response) => _state.SetResumeResponse(response);

    protected override Operation RequestRoomInfo() => _arenaService.RoomInfo(_state.roomId, cancellationToken).Select(info =>
    {
        if (!info.Success) return HandleFailure(info.Exception ?? new OperationCanceledException());
        if (_state.SetRoomInfo(GetCurrentTimeAsExecuteAt(), info.Result)) RequestRoomInfoManaged();
        else if (_state is { isFull: true, battleId: null }) return Reconcile();
        return Operation.Completed;
    });

    Operation HandleFailure(Exception failure)
    {
        if (ErrorData.GetFromException(failure) is not { actionType: Error.ActionType.ApplicationDecide } error) return Operation.Fault(failure);
        if (error.id is (int)ErrorData.ErrorId.ArenaRoomNotFound or (int)ErrorData.ErrorId.ArenaRoomUserDataNotFound)
        {
            _state.SetRoomMissing(error.message);
            return Operation.Fault(failure);
        }
        Debug.LogError($"ArenaRoomInfo returned unexpected error: {error.id}");
        return Reconcile();
    }

    void HandleArenaRoomJoinEvent(ArenaRoomJoinMessage message)
    {
        _state.roomId = message.arenaRoomId;
        RequestRoomInfoManaged();
    }

    void HandleArenaRoomLeaveEvent(ArenaRoomLeaveMessage message) => RefreshIf(_state.RemoveRoomUser(message.executeAt, message.userId));

    void HandleArenaRoomDissolveEvent(ArenaRoomDissolveMessage message) => _state.SetRoomRessolved(message.dissolveType);

    void HandleArenaRoomOwnershipDelegatedEvent(ArenaRoomOwnershipDelegatedMessage message) => RefreshIf(_state.SetRoomHost(message.executeAt));

    void HandleMatchingConfirmEvent(MatchingConfirmMessage message) => RefreshIf(_state.SetMatchingSuccess(message.battleId));

    /// <summary>Once a second, until there is a battle or no room.</summary>
    IEnumerator CoCheckTime()
    {
        var (hasCalled, overdue) = (false, 0);
        while (true)
        {
            yield return new WaitSeconds(1);
            if (disposed || _state.roomMissing || _state.roomDissolveType != null || _state.battleId != null) yield break;
            if (_state.room is not { } room || isReconnecting) continue;
            var remaining = (room.matchingCancelAt - DateTimeUtil.Now).TotalSeconds;
            if (!hasCalled && remaining > 0 && MayCallComputerPlayers(room, remaining))
            {
                hasCalled = true;
                _arenaService.JoinUser(room.id, cancellationToken);
            }
            if (remaining >= 0 || ++overdue <= PatientSeconds) continue;
            overdue = 0;
            var resume = RequestResume();
            while (!resume.IsCompleted) yield return null;
        }
    }

    bool MayCallComputerPlayers(ArenaRoomData room, double remaining)
    {
        if (room.privacyType != ArenaRoom.PrivacyType.Public || room.userId != _state.myRoomUser?.userId || _state.isFull) return false;
        if (_state.myRoomUser.arenaRank is not { rankNo: { } number } rank) return false;
        return rank.rankCode <= MasterData.Constant.ARENA_JOINABLE_DUMMY_USER_MAX_RANK_CODE && number >= MasterData.Constant.ARENA_JOINABLE_DUMMY_USER_MAX_RANK_NO
            && (remaining < MasterData.Constant.ARENA_MATCHING_JOINABLE_REMAIN_TIME
                || !TutorialUtil.GetIsCleared(TutorialUtil.UnionArenaRank) && number == 5 && remaining < MasterData.Constant.PRACTICE_ARENA_MATCHING_JOINABLE_TIME);
    }
}
