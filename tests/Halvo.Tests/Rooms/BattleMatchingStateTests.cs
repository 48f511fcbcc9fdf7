/*
 * Feeds room messages with their times to one BattleMatchingState and looks at the users and
 * status it ends with. The constructor sets the player and a full room of three before each test,
 * since later messages are judged against that first state. The tests then shuffle messages, let a
 * user leave, or close the room.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Xunit;
using Status = Halvo.Models.Data.Room.RoomUserStatus;

namespace Halvo.Tests.Rooms;

/// <summary>Messages of a room come late, twice and out of order; what is shown in the end is the newest all the same.</summary>
public sealed class BattleMatchingStateTests
{
    const long Me = 1;

    static readonly DateTime start = new(2026, 1, 1, 12, 0, 0);

    readonly BattleMatchingState state = new();

    public BattleMatchingStateTests()
    {
        MyUserData.Instance = new UserinfoResponse { user = new UserLargeData { id = Me }, characters = [] };
        state.SetRoomInfo(Info(start, Room.RoomStatus.WaitingForReady, 3, 2, Me));
    }

    [Fact]
    public void AnyOrderLeadsToTheNewest()
    {
        var random = new Random(5);
        for (var round = 0; round < 300; round++)
        {
            var at = start.AddMinutes(round + 1);
            // Each round begins a minute later, and its messages span only twelve seconds, so this
            // answer is newer than all that came in the rounds before.
            state.SetRoomInfo(Info(at, Room.RoomStatus.WaitingForReady, 3, 2, Me));
            var news = Enumerable.Range(1, 12).Select(i => (At: at.AddSeconds(i), User: (long)random.Next(1, 4), Status: random.Next(2) == 0 ? Status.Prepare : Status.Ready)).ToList();
            // Each message is delivered twice, in random order, with the time at which it was
            // made.
            foreach (var (time, user, status) in news.Concat(news).OrderBy(_ => random.Next())) state.ChangeUserStatus(time, user, status);
            // FindLast gives a tuple with User 0 when nobody spoke for this user; the status of
            // the room answer, Prepare, then still holds.
            foreach (var user in state.roomUsers) Assert.Equal(news.FindLast(one => one.User == user.user.id) is { User: > 0 } last ? last.Status : Status.Prepare, user.status);
        }
    }

    [Fact]
    public void ThePlayerStandsFirst() => Assert.Equal([Me, 3, 2], state.roomUsers.Select(static user => user.user.id));

    [Fact]
    public void WhoeverLeavesEndsTheCountdown()
    {
        foreach (var user in state.roomUsers.ToList()) state.ChangeUserStatus(start.AddSeconds(1), user.user.id, Status.Ready);
        state.SetRoomMenberAllReady(start.AddSeconds(2));
        state.ChangeUserStatus(start.AddSeconds(3), Me, Status.ReadyForMatching);
        // One of three leaves after the player went on to ReadyForMatching: the room opens again
        // and he falls back to Ready, not to Prepare.
        state.RemoveRoomUser(start.AddSeconds(4), 2);
        Assert.Equal(Room.RoomStatus.OpenForJoin, state.roomStatus);
        Assert.Equal(Status.Ready, state.myRoomUser!.status);
        Assert.Single(state.joinedRoomUsers);
    }

    [Fact]
    public void AClosedRoomStaysClosed()
    {
        state.SetRoomMissing("");
        // The message is an hour newer, yet time does not count once the room is missing.
        state.SetRoomStatus(start.AddHours(1), Room.RoomStatus.Matching);
        Assert.Equal(Room.RoomStatus.Closed, state.roomStatus);
    }

    static RoomInfoResponse Info(DateTime at, Room.RoomStatus status, params IEnumerable<long> users) => new()
    {
        executeAt = at,
        room = new() { id = 9, userId = Me, status = status, situation = new() { ally = new(), opponent = new() } },
        roomUsers = [.. users.Select((id, i) => new RoomUserData { user = new() { id = id }, characters = [], characterSkillCards = [], status = Status.Prepare, joinedAt = start.AddSeconds(i) })],
    };
}
