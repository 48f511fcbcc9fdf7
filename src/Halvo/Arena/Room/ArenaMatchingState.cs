using System;
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The arena room as this player knows it. What changes it answers whether the room has to be asked for.</summary>
public sealed class ArenaMatchingState
{
    DateTime _roomInfoTime, _roomUsersTime;

    /// <summary>Grows with each change that can be seen.</summary>
    public int revision { get; private set; }

    /// <summary>For this player there is no room any more.</summary>
    public bool roomMissing { get; private set; }

    public string? roomMissingMessage { get; private set; }

    public long? roomId { get; set; }

    public ArenaRoomData? room { get; private set; }

    /// <summary>The player first, then in the order in which they came.</summary>
    public List<ArenaRoomUserData>? roomUsers { get; private set; }

    public ArenaRoomUserData? myRoomUser { get; private set; }

    public ArenaRoom.RoomDissolveType? roomDissolveType { get; private set; }

    public long? battleId { get; private set; }

    public Battle.BattleStatus? battleStatus { get; private set; }

    public DateTime? battleInitPosCanBeSetUntil { get; private set; }

    public bool roomJoined => room != null;

    public bool isFull => roomUsers?.Count >= Const.RoomUserLimitInArenaMatching;

    static long MyId => MyUserData.Instance!.user.id;

    /// <summary>Shallow: the members stay shared.</summary>
    public ArenaMatchingState Copy() => (ArenaMatchingState)MemberwiseClone();

    public bool SetRoomInfo(DateTime executeAt, ArenaRoomInfoResponse info)
    {
        revision++;
        (_roomInfoTime, room, roomId) = (executeAt, info.arenaRoom, info.arenaRoom.id);
        return SetRoomUsers(executeAt, info.arenaRoomUsers);
    }

    public bool SetRoomUsers(DateTime executeAt, List<ArenaRoomUserData> users)
    {
        if (executeAt <= _roomUsersTime) return true;
        var me = MyId;
        users.Sort((a, b) => a.userId == me ? b.userId == me ? 0 : -1 : b.userId == me ? 1 : a.joinedAt != b.joinedAt ? a.joinedAt.CompareTo(b.joinedAt) : a.userId.CompareTo(b.userId));
        (roomUsers, myRoomUser, _roomUsersTime) = (users, users.Find(user => user.userId == me), executeAt);
        return false;
    }

    public bool RemoveRoomUser(DateTime executeAt, long userId)
    {
        if (userId == MyId)
        {
            SetRoomMissing("ルームが見つかりませんでした");
            return false;
        }
        if (room == null) return true;
        if (executeAt < _roomInfoTime) return false;
        if (roomUsers?.Find(user => user.userId == userId) is not { } leaving)
        {
            Debug.LogWarning("ルームに存在しないユーザを退出させようとした");
            return true;
        }
        roomUsers.Remove(leaving);
        if (executeAt > _roomUsersTime) _roomUsersTime = executeAt;
        revision++;
        return false;
    }

    public void SetRoomRessolved(ArenaRoom.RoomDissolveType type) => (roomDissolveType, revision) = (type, revision + 1);

    /// <summary>The room is this player's now.</summary>
    public bool SetRoomHost(DateTime executeAt)
    {
        if (room == null) return true;
        if (executeAt < _roomInfoTime || room.userId == MyId) return false;
        room.UpdateUserId(MyId);
        revision++;
        return false;
    }

    public bool SetMatchingSuccess(long battleId)
    {
        (this.battleId, battleStatus, revision) = (battleId, Battle.BattleStatus.PrepareBeforeLoadingCompleted, revision + 1);
        return !isFull;
    }

    public bool SetResumeResponse(ResumeResponse response)
    {
        revision++;
        if (response.resumeTarget != Battle.ResumeTarget.Arena)
        {
            SetRoomMissing("ネットワークが切断されたため、マッチングを終了します。");
            Debug.LogWarning($"ResumeTarget={response.resumeTarget}でArenaのマッチングにいる");
            return false;
        }
        if (response.battle is { } battle)
        {
            (battleId, battleStatus, battleInitPosCanBeSetUntil) = (battle.id, battle.status, battle.initPosCanBeSetUntil);
            return !isFull;
        }
        if (response.arenaRoom == null) return false;
        roomId ??= response.arenaRoom.id;
        return true;
    }

    public void SetRoomMissing(string? message) => (roomMissing, roomMissingMessage, revision) = (true, message, revision + 1);
}
