using System;
using Ardun;
using Ardun.ServiceModel;
using Ardun.Util;
using Halvo.Models.Data;
using Halvo.Models.Messages;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Keeps the player's picture of his arena room true, and calls computer players when time runs out.</summary>
public sealed class ArenaMatchingLogic : MatchingLogicBase
{
    readonly ArenaService _arenaService = Services.Get<ArenaService>();
    readonly ArenaMatchingState _state;
    bool _hasCalled;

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

    protected override bool isOver => _state.roomMissing || _state.roomDissolveType != null || _state.battleId != null;

    protected override bool SetResumeResponse(DateTime executeAt, ResumeResponse response) => _state.SetResumeResponse(response);

    protected override Operation RequestRoomInfo() => _arenaService.RoomInfo(_state.roomId, cancellationToken).Select(info =>
    {
        if (!info.Success) return HandleFailure(info, "ArenaRoomInfo", _state.SetRoomMissing, ErrorData.ErrorId.ArenaRoomNotFound, ErrorData.ErrorId.ArenaRoomUserDataNotFound);
        if (_state.SetRoomInfo(GetCurrentTimeAsExecuteAt(), info.Result)) RequestRoomInfoManaged();
        else if (_state is { isFull: true, battleId: null }) return Reconcile();
        return Operation.Completed;
    });

    void HandleArenaRoomJoinEvent(ArenaRoomJoinMessage message)
    {
        _state.roomId = message.arenaRoomId;
        RequestRoomInfoManaged();
    }

    void HandleArenaRoomLeaveEvent(ArenaRoomLeaveMessage message) => RefreshIf(_state.RemoveRoomUser(message.executeAt, message.userId));

    void HandleArenaRoomDissolveEvent(ArenaRoomDissolveMessage message) => _state.SetRoomRessolved(message.dissolveType);

    void HandleArenaRoomOwnershipDelegatedEvent(ArenaRoomOwnershipDelegatedMessage message) => RefreshIf(_state.SetRoomHost(message.executeAt));

    void HandleMatchingConfirmEvent(MatchingConfirmMessage message) => RefreshIf(_state.SetMatchingSuccess(message.battleId));

    /// <summary>Before the time is over, computer players may come.</summary>
    protected override bool CheckTime()
    {
        if (_state.room is not { } room) return false;
        var remaining = (room.matchingCancelAt - DateTimeUtil.Now).TotalSeconds;
        if (!_hasCalled && remaining > 0 && MayCallComputerPlayers(room, remaining))
        {
            _hasCalled = true;
            _arenaService.JoinUser(room.id, cancellationToken);
        }
        return remaining < 0;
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
