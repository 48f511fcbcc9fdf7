using System;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Who comes, goes, changes and gets ready, and what that means for the room.</summary>
public sealed partial class BattleMatchingState
{
    public bool RemoveRoomUser(DateTime executeAt, long userId)
    {
        if (userId == MyId)
        {
            SetRoomMissing("ルームが見つかりませんでした");
            return false;
        }
        if (!roomJoined) return true;
        if (executeAt < _roomInfoTime) return false;
        if (Find(userId, "ルームに存在しないユーザを退出させようとした") is not { } leaving) return true;
        revision++;
        roomUsers.Remove(leaving);
        joinedRoomUsers.Remove(leaving);
        Touch(executeAt);
        var asks = SetAll(executeAt, Room.RoomUserStatus.Ready, static user => user.status == Room.RoomUserStatus.ReadyForMatching);
        asks |= SetRoomStatus(executeAt, Room.RoomStatus.OpenForJoin);
        CheckSameJob();
        return asks;
    }

    public bool ChangeUserStatus(DateTime executeAt, long userId, Room.RoomUserStatus status)
    {
        if (!roomJoined) return true;
        if (executeAt < _roomInfoTime) return false;
        if (Find(userId, "存在しないユーザーのステータスを変更しようとしている") is not { } user) return true;
        if (executeAt < user.statusTime) return false;
        if (status == Room.RoomUserStatus.ReadyForMatching && roomStatus != Room.RoomStatus.MemberAllReady) return true;
        var asks = status != user.status && executeAt == user.statusTime;
        revision++;
        user.SetStatus(executeAt, status);
        Touch(executeAt);
        if (!IsReady(user) && roomStatus == Room.RoomStatus.MemberAllReady)
        {
            asks |= SetRoomStatus(executeAt, Room.RoomStatus.WaitingForReady);
            asks |= SetAll(executeAt, Room.RoomUserStatus.Ready, static other => other.status == Room.RoomUserStatus.ReadyForMatching);
        }
        CheckSameJob();
        return asks;
    }

    public bool ChangeMainCharacter(DateTime executeAt, long userId, long mainCharacterId)
    {
        if (!roomJoined) return true;
        if (executeAt < _roomInfoTime) return false;
        if (Find(userId, "存在しないユーザーのメインキャラを変更しようとしている") is not { } user) return true;
        if (executeAt < user.characterIdTime) return false;
        var isConflict = mainCharacterId != user.characterId && executeAt == user.characterIdTime;
        revision++;
        user.SetCharacterId(executeAt, mainCharacterId);
        Touch(executeAt);
        CheckSameJob();
        return isConflict;
    }

    public bool SetRoomMenberAllReady(DateTime executeAt)
    {
        if (!roomJoined) return true;
        if (executeAt < _roomInfoTime) return false;
        revision++;
        var asks = SetRoomStatus(executeAt, Room.RoomStatus.MemberAllReady);
        asks |= SetAll(executeAt, Room.RoomUserStatus.Ready, static user => !IsReady(user));
        CheckSameJob();
        // Somebody has changed his mind since: that message has overtaken this one.
        return asks || !roomUsers.TrueForAll(IsReady);
    }

    public bool SetMatchingStart(DateTime executeAt, DateTime cancelAt)
    {
        if (!roomJoined) return true;
        if (executeAt < _roomInfoTime) return false;
        revision++;
        (matchingCancelAt, matchingCancelType) = (cancelAt, null);
        var asks = SetRoomStatus(executeAt, Room.RoomStatus.Matching);
        asks |= SetAll(executeAt, Room.RoomUserStatus.Ready, static user => user.status != Room.RoomUserStatus.ReadyForMatching);
        CheckSameJob();
        return asks || !roomUsers.TrueForAll(static user => user.characterSkillCards.Count == 0 || user.characterSkillCards[0].equippedCharacterId == user.characterId);
    }

    public bool SetMatchingSuccess(DateTime executeAt, long battleId)
    {
        if (!roomJoined) return true;
        if (executeAt < _roomInfoTime) return false;
        revision++;
        (this.battleId, battleStatus) = (battleId, Battle.BattleStatus.PrepareBeforeLoadingCompleted);
        return SetRoomStatus(executeAt, Room.RoomStatus.InBattle);
    }

    public bool SetMatchingCancel(DateTime executeAt, Battle.BattleMatchingCancelType cancelType)
    {
        if (!roomJoined) return true;
        if (executeAt < _roomInfoTime) return false;
        revision++;
        (matchingCancelAt, matchingCancelType) = (null, cancelType);
        var asks = SetRoomStatus(executeAt, cancelType == Battle.BattleMatchingCancelType.Timeout ? Room.RoomStatus.WaitingForReady : Room.RoomStatus.OpenForJoin);
        asks |= SetAll(executeAt, Room.RoomUserStatus.Prepare, static _ => true);
        CheckSameJob();
        return asks;
    }

    bool SetAll(DateTime executeAt, Room.RoomUserStatus status, Func<RoomUserData, bool> whom)
    {
        var asks = false;
        foreach (var user in roomUsers.Where(whom).ToList()) asks |= ChangeUserStatus(executeAt, user.user.id, status);
        return asks;
    }

    RoomUserData? Find(long userId, string complaint)
    {
        var found = roomUsers.Find(user => user.user.id == userId);
        if (found == null) Debug.LogWarning(complaint);
        return found;
    }

    void Touch(DateTime executeAt)
    {
        if (executeAt > _roomUsersTime) _roomUsersTime = executeAt;
    }

    void CheckSameJob()
    {
        sameJobId = null;
        var there = roomUsers.Where(static user => user.status is not (Room.RoomUserStatus.RematchSelect or Room.RoomUserStatus.RematchCanceled)).ToList();
        for (var i = 0; i < there.Count - 1; i++)
            if (JobOf(there[i]) is { } job && there.Skip(i + 1).Any(other => JobOf(other) == job)) sameJobId = job;
    }

    static int? JobOf(RoomUserData user) => user.selectedCharacter?.characterMaster?.jobId;
}
