using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// The room of a faction battle as this player knows it. Whatever is older than what is known already counts for nothing; what
/// does not fit in asks for the whole room.
/// </summary>
public sealed partial class BattleMatchingState
{
    DateTime _roomInfoTime, _roomUsersTime, _roomStatusTime, _privacyTypeTime;

    /// <summary>Grows with each change that can be seen.</summary>
    public int revision { get; private set; }

    public bool roomJoined { get; private set; }
    public bool roomMissing { get; private set; }
    public string? roomMissingMessage { get; private set; }
    public long? roomId { get; set; }
    public Room.PrivacyType privacyType { get; private set; }
    public long? password { get; private set; }
    public DateTime? memberWantedUntil { get; private set; }
    public Room.RoomStatus roomStatus { get; private set; }
    public bool isRoomHost { get; private set; }

    /// <summary>The player first, then in the order in which they came.</summary>
    public List<RoomUserData> roomUsers { get; private set; } = [];

    public RoomUserData? myRoomUser { get; private set; }

    /// <summary>All but the player.</summary>
    public List<RoomUserData> joinedRoomUsers { get; } = [];

    /// <summary>A job that two of them have.</summary>
    public int? sameJobId { get; private set; }

    public int targetFactionId { get; private set; }
    public int phaseWarId { get; private set; }
    public SeasonSpotData? seasonSpot { get; private set; }
    public long allyScore { get; private set; }
    public long opponentScore { get; private set; }
    public DateTime? matchingCancelAt { get; private set; }
    public Battle.BattleMatchingCancelType? matchingCancelType { get; private set; }
    public long? battleId { get; private set; }
    public Battle.BattleStatus? battleStatus { get; private set; }
    public DateTime? battleInitPosCanBeSetUntil { get; private set; }

    static long MyId => MyUserData.Instance!.user.id;

    /// <summary>Shallow: the members stay shared.</summary>
    public BattleMatchingState Copy() => (BattleMatchingState)MemberwiseClone();

    public bool SetRoomInfo(RoomInfoResponse info)
    {
        revision++;
        (roomJoined, _roomInfoTime) = (true, info.executeAt);
        foreach (var user in info.roomUsers) user.SetTime(info.executeAt);
        var asks = SetRoomUsers(info.executeAt, info.roomUsers);
        var room = info.room;
        (matchingCancelAt, roomId, isRoomHost) = (info.matchingCancelAt, room.id, room.userId == MyId);
        asks |= SetRoomPrivacyType(info.executeAt, room.privacyType);
        asks |= SetRoomStatus(info.executeAt, room.status);
        (seasonSpot, allyScore, opponentScore) = (room.seasonSpot, room.situation.ally.score, room.situation.opponent.score);
        (targetFactionId, phaseWarId, memberWantedUntil, password) = (room.targetFactionId, room.phaseWarId, room.memberWantedUntil, room.password);
        return asks || !IsRoomStatusValid();
    }

    public bool SetRoomUsers(DateTime executeAt, List<RoomUserData> users)
    {
        if (executeAt <= _roomUsersTime) return true;
        var me = MyId;
        users.Sort((a, b) => a.user.id == me ? b.user.id == me ? 0 : -1 : b.user.id == me ? 1 : a.joinedAt != b.joinedAt ? a.joinedAt.CompareTo(b.joinedAt) : a.user.id.CompareTo(b.user.id));
        (roomUsers, _roomUsersTime) = (users, executeAt);
        myRoomUser = users.Find(user => user.user.id == me) ?? myRoomUser;
        joinedRoomUsers.Clear();
        joinedRoomUsers.AddRange(users.Where(user => user.user.id != me));
        CheckSameJob();
        return false;
    }

    public bool SetRoomStatus(DateTime executeAt, Room.RoomStatus status)
    {
        if (roomStatus == Room.RoomStatus.Closed || executeAt < _roomStatusTime) return false;
        var isConflict = status != roomStatus && executeAt == _roomStatusTime;
        (_roomStatusTime, roomStatus) = (executeAt, status);
        return isConflict;
    }

    public bool SetRoomPrivacyType(DateTime executeAt, Room.PrivacyType type)
    {
        if (!roomJoined) return true;
        if (executeAt < _privacyTypeTime) return false;
        var isConflict = type != privacyType && executeAt == _privacyTypeTime;
        _privacyTypeTime = executeAt;
        if (type != privacyType) (privacyType, revision) = (type, revision + 1);
        return isConflict;
    }

    public bool SetRoomHost(DateTime executeAt)
    {
        if (!roomJoined) return true;
        if (executeAt < _roomInfoTime || isRoomHost) return false;
        (isRoomHost, revision) = (true, revision + 1);
        return false;
    }

    public void SetRoomMissing(string? message) => (roomMissing, roomMissingMessage, roomStatus, revision) = (true, message, Room.RoomStatus.Closed, revision + 1);

    public bool SetResumeResponse(DateTime executeAt, ResumeResponse response)
    {
        revision++;
        if (response.resumeTarget != Battle.ResumeTarget.Gvg)
        {
            SetRoomMissing("ネットワークが切断されたため、マッチングを終了します。");
            Debug.LogWarning($"ResumeTarget={response.resumeTarget}でGvGのマッチングにいる");
            return false;
        }
        if (response.room is not { } room) return false;
        if (!Enum.IsDefined(room.status)) throw new InvalidOperationException($"Unknown RoomStatus: {room.status}");
        roomId ??= room.id;
        SetRoomStatus(executeAt, room.status);
        if (room.status < Room.RoomStatus.InBattle) return true;
        if (room.status == Room.RoomStatus.Closed) return false;
        if (response.battle is { } battle) (battleId, battleStatus, battleInitPosCanBeSetUntil) = (battle.id, battle.status, battle.initPosCanBeSetUntil);
        else
        {
            Debug.LogError("InBattleなのにbattleが入っていない");
            SetRoomMissing(null);
        }
        return false;
    }

    bool IsRoomStatusValid()
    {
        if (roomStatus == Room.RoomStatus.WaitingForReady && roomUsers.TrueForAll(IsReady))
        {
            Debug.LogWarning("全員ReadyなのにWaitingForReadyのまま");
            return false;
        }
        if (roomStatus != Room.RoomStatus.MemberAllReady || roomUsers.Exists(static user => user.status != Room.RoomUserStatus.ReadyForMatching)) return true;
        Debug.LogWarning("全員ReadyForMatchingなのにMemberAllReadyのまま");
        return false;
    }

    static bool IsReady(RoomUserData user) => user.status is Room.RoomUserStatus.Ready or Room.RoomUserStatus.ReadyForMatching;
}
