using System;
using System.Linq;
using Ardun;
using Ardun.ServiceModel;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Messages;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Keeps the player's picture of his faction room true, and sends what he does in it.</summary>
public sealed class BattleMatchingLogic : MatchingLogicBase
{
    const double MinEmoticonSendInterval = 1;

    readonly RoomService _roomService = Services.Get<RoomService>();
    readonly BattleMatchingState _state;
    double _lastEmoticonFireTime;
    bool _sendingEmoticon;

    public BattleMatchingLogic(BattleMatchingState state)
    {
        _state = state;
        ScriptRunner.Run(CoCheckTime());
    }

    public event Action<RoomEmoticonMessage>? onRoomEmoticon;

    static long MyId => MyUserData.Instance!.user.id;

    long RoomId => _state.roomId!.Value;

    public Operation<RoomSwitchMainCharacterResponse> RequestSwitchMainCharacter(long characterId)
    {
        var request = _roomService.SwitchMainCharacter(RoomId, characterId, cancellationToken);
        request.ContinueWith(_ => RefreshIf(_state.ChangeMainCharacter(request.Result.executeAt, MyId, characterId)));
        return request;
    }

    public Operation RequestReady() => ChangeStatus(_roomService.Ready(RoomId, cancellationToken), Room.RoomUserStatus.Ready);

    public Operation RequestUnready() => ChangeStatus(_roomService.Unready(RoomId, cancellationToken), Room.RoomUserStatus.Prepare);

    public Operation RequestReadyForMatching() => ChangeStatus(_roomService.ReadyForMatching(RoomId, cancellationToken), Room.RoomUserStatus.ReadyForMatching);

    public Operation RequestRoomMakePublic()
    {
        var request = _roomService.MakePublic(RoomId, cancellationToken);
        request.ContinueWith(_ => RefreshIf(_state.SetRoomPrivacyType(request.Result.executeAt, Room.PrivacyType.Public)));
        return request;
    }

    public Operation RequestNoticeToTeam() => _roomService.NoticeToTeam(RoomId, cancellationToken);

    public Operation RequestLeave()
    {
        var request = _roomService.Leave(cancellationToken);
        request.ContinueWith(_ => _state.SetRoomMissing(null));
        return request;
    }

    /// <summary>Not more than one a second; what is too much is dropped.</summary>
    public Operation RequestEmoticon(int emoticonType)
    {
        if (_state.roomId is not { } roomId || _sendingEmoticon || Time.Real - _lastEmoticonFireTime < MinEmoticonSendInterval) return Operation.Completed;
        _sendingEmoticon = true;
        var request = _roomService.Emoticon(roomId, emoticonType, cancellationToken);
        request.OnCompleted(_ => (_sendingEmoticon, _lastEmoticonFireTime) = (false, Time.Real));
        return request;
    }

    public override void Dispose()
    {
        onRoomEmoticon = null;
        base.Dispose();
    }

    protected override void AddEventHandler(HalvoMultiplayerService service)
    {
        service.OnRoomJoin += HandleRoomJoin;
        service.OnRoomLeave += HandleRoomLeave;
        service.OnRoomChangeMainCharacter += HandleRoomChangeMainCharacter;
        service.OnRoomChangeUserStatus += HandleRoomChangeUserStatus;
        service.OnMatchingStart += HandleMatchingStart;
        service.OnMatchingConfirm += HandleMatchingConfirm;
        service.OnRoomChangePrivacyType += HandleRoomChangePrivacyType;
        service.OnRoomOwnershipDelegated += HandleRoomOwnershipDelegated;
        service.OnMatchingCanceled += HandleMatchingCanceled;
        service.OnRoomMemberAllReady += HandleRoomMemberAllReady;
        service.OnRoomEmoticon += HandleRoomEmoticon;
    }

    protected override void RemoveEventHandler(HalvoMultiplayerService service)
    {
        service.OnRoomJoin -= HandleRoomJoin;
        service.OnRoomLeave -= HandleRoomLeave;
        service.OnRoomChangeMainCharacter -= HandleRoomChangeMainCharacter;
        service.OnRoomChangeUserStatus -= HandleRoomChangeUserStatus;
        service.OnMatchingStart -= HandleMatchingStart;
        service.OnMatchingConfirm -= HandleMatchingConfirm;
        service.OnRoomChangePrivacyType -= HandleRoomChangePrivacyType;
        service.OnRoomOwnershipDelegated -= HandleRoomOwnershipDelegated;
        service.OnMatchingCanceled -= HandleMatchingCanceled;
        service.OnRoomMemberAllReady -= HandleRoomMemberAllReady;
        service.OnRoomEmoticon -= HandleRoomEmoticon;
    }

    protected override bool isOver => _state.roomMissing || _state.roomStatus == Room.RoomStatus.Closed || _state.battleId != null;

    protected override bool SetResumeResponse(DateTime executeAt, ResumeResponse response) => _state.SetResumeResponse(executeAt, response);

    protected override Operation RequestRoomInfo() => _roomService.Info(_state.roomId, cancellationToken).Select(info =>
    {
        if (!info.Success)
            return HandleFailure(info, "RoomInfo", _state.SetRoomMissing, ErrorData.ErrorId.RoomUserAlreadyLeft, ErrorData.ErrorId.RoomNotFound, ErrorData.ErrorId.RoomUserDataNotFound);
        if (info.Result.roomUsers.Any(static user => user.selectedCharacter == null))
        {
            _state.SetRoomMissing(null);
            RequestLeave();
        }
        else if (_state.SetRoomInfo(info.Result)) RequestRoomInfoManaged();
        else if (_state is { roomStatus: Room.RoomStatus.InBattle, battleId: null }) return Reconcile();
        return Operation.Completed;
    });

    Operation ChangeStatus(Operation request, Room.RoomUserStatus status)
    {
        request.ContinueWith(_ => RefreshIf(_state.ChangeUserStatus(GetCurrentTimeAsExecuteAt(), MyId, status)));
        return request;
    }

    void HandleRoomJoin(RoomJoinMessage message)
    {
        _state.roomId = message.roomId;
        RequestRoomInfoManaged();
    }

    void HandleRoomLeave(RoomLeaveMessage message) => RefreshIf(_state.RemoveRoomUser(message.executeAt, message.userId));
    void HandleRoomChangeMainCharacter(RoomChangeMainCharacterMessage message) => RefreshIf(_state.ChangeMainCharacter(message.executeAt, message.userId, message.mainCharacterId));
    void HandleRoomChangeUserStatus(RoomChangeUserStatusMessage message) => RefreshIf(_state.ChangeUserStatus(message.executeAt, message.userId, message.status));
    void HandleMatchingStart(MatchingStartMessage message) => RefreshIf(_state.SetMatchingStart(message.executeAt, message.cancelAt));
    void HandleMatchingConfirm(MatchingConfirmMessage message) => RefreshIf(_state.SetMatchingSuccess(message.executeAt, message.battleId));
    void HandleRoomChangePrivacyType(RoomChangePrivacyTypeMessage message) => RefreshIf(_state.SetRoomPrivacyType(message.executeAt, message.privacyType));
    void HandleRoomOwnershipDelegated(RoomOwnershipDelegatedMessage message) => RefreshIf(_state.SetRoomHost(message.executeAt));
    void HandleMatchingCanceled(MatchingCanceledMessage message) => RefreshIf(_state.SetMatchingCancel(message.executeAt, message.cancelType));
    void HandleRoomMemberAllReady(RoomMemberAllReadyMessage message) => RefreshIf(_state.SetRoomMenberAllReady(message.executeAt));
    void HandleRoomEmoticon(RoomEmoticonMessage message) => onRoomEmoticon?.Invoke(message);

    protected override bool CheckTime() =>
        _state is { roomJoined: true, roomStatus: Room.RoomStatus.Matching, matchingCancelAt: { } end, matchingCancelType: null } && end < DateTimeUtil.Now;
}
