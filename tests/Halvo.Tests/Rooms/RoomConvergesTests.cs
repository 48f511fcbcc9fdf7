/*
 * Plays a small server against BattleMatchingState. Happen changes the server's room at once and
 * returns the message as a function, so a burst can be repeated, shuffled or partly lost before it
 * is delivered. While the state asks, Info answers with the whole room as it is then. After each
 * burst both rooms are written out as text and must be equal.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Xunit;
using Status = Halvo.Models.Data.Room.RoomUserStatus;

namespace Halvo.Tests.Rooms;

/// <summary>
/// A room lives on the server; its messages arrive late, twice, in any order, and those of a broken line never. After the questions that
/// the player's side asks of its own accord it shows the same room, and asks no more.
/// </summary>
public sealed class RoomConvergesTests
{
    const long Me = 1;
    const int Places = 3;

    readonly Dictionary<long, Member> members = [];
    readonly BattleMatchingState state = new();
    /// <summary>
    /// The clock is never set back, not even between seeds, because the one state object lives
    /// through all of them and would take earlier times for old news.
    /// </summary>
    DateTime now = new(2026, 1, 1, 12, 0, 0);
    Random random = new(0);
    Room.RoomStatus status;

    [Fact]
    public void AnyOrderOfMessagesLeadsToTheRoomOfTheServer()
    {
        MyUserData.Instance = new UserinfoResponse { user = new UserLargeData { id = Me }, characters = [] };
        for (var seed = 0; seed < 2000; seed++)
        {
            // One seed decides the whole run, so the seed in a failure message is enough to repeat
            // it.
            random = new Random(seed);
            Begin();
            for (var burst = 0; burst < 4; burst++)
            {
                // ToList makes everything happen on the server, in order, before the first message
                // is delivered.
                var messages = Enumerable.Range(0, random.Next(1, 9)).Select(_ => Happen()).ToList();
                var isLineBroken = random.Next(4) == 0;
                // About a third of the messages come twice. On a broken line, about half of all
                // deliveries are then dropped.
                var arriving = messages.Concat(messages.Where(_ => random.Next(3) == 0)).OrderBy(_ => random.Next()).Where(_ => !isLineBroken || random.Next(2) == 0).ToList();
                var asks = false;
                // The compound form calls each message even when an earlier one has already asked;
                // a short circuit would lose deliveries.
                foreach (var message in arriving) asks |= message();
                // After a broken line the player's side learns only the room's id and status here;
                // lost changes of members must come through the questions.
                if (isLineBroken) asks |= state.SetResumeResponse(now, new ResumeResponse { resumeTarget = Battle.ResumeTarget.Gvg, room = new() { id = 9, status = status } });
                // An answer may lead to another question. Three answers are allowed; if the third
                // still asks, the test fails.
                for (var questions = 0; asks; questions++)
                {
                    Assert.True(questions < 3, $"Seed {seed}: the questions never end.");
                    now = now.AddSeconds(5);
                    asks = state.SetRoomInfo(Info());
                }
                // Both sides are sorted by id, since the state puts its users in an order of its
                // own.
                var seen = string.Join(", ", state.roomUsers.OrderBy(static user => user.user.id).Select(static user => $"{user.user.id}:{user.characterId}:{user.status}"));
                var real = string.Join(", ", members.OrderBy(static member => member.Key).Select(static member => $"{member.Key}:{member.Value.Character}:{member.Value.Status}"));
                Assert.Equal($"seed {seed}.{burst} {status} {real}", $"seed {seed}.{burst} {state.roomStatus} {seen}");
            }
        }
    }

    void Begin()
    {
        members.Clear();
        members[Me] = new Member(now, 1, Status.Prepare);
        members[2] = new Member(now, 2, Status.Prepare);
        status = Room.RoomStatus.OpenForJoin;
        // Moving on a minute makes the first answer newer than all messages of the seed before.
        now = now.AddMinutes(1);
        state.SetRoomInfo(Info());
    }

    /// <summary>Something happens in the room; several things may happen in one second.</summary>
    /// <returns>What the message of it does to the player's side, and whether that side then asks.</returns>
    Func<bool> Happen()
    {
        now = now.AddSeconds(random.Next(3));
        // The time is copied because the message is delivered later, when the field has moved on.
        var (at, who) = (now, members.Keys.ElementAt(random.Next(members.Count)));
        if (members.Count < Places && random.Next(2) == 0)
        {
            // Takes the lowest free id from 2 upwards: with 1 and 3 present, the newcomer is 2.
            var newcomer = 2 + Enumerable.Range(0, Places).First(id => !members.ContainsKey(2 + id));
            members[newcomer] = new Member(at, newcomer, Status.Prepare);
            if (members.Count == Places) status = Room.RoomStatus.WaitingForReady;
            // The message of a newcomer carries nothing about him; it only makes the player's side
            // ask.
            return static () => true;
        }
        // The player himself never leaves, so there is always a member to pick.
        if (who != Me && random.Next(4) == 0)
        {
            members.Remove(who);
            status = Room.RoomStatus.OpenForJoin;
            return () => state.RemoveRoomUser(at, who);
        }
        // Only a member who is not ready changes his character, and the new one may be the same as
        // the old.
        if (members[who].Status == Status.Prepare && random.Next(2) == 0)
        {
            var character = random.Next(1, 9);
            members[who] = members[who] with { Character = character };
            return () => state.ChangeMainCharacter(at, who, character);
        }
        var mood = members[who].Status == Status.Prepare ? Status.Ready : Status.Prepare;
        members[who] = members[who] with { Status = mood };
        var areAllReady = members.Count == Places && members.Values.All(static member => member.Status == Status.Ready);
        // With fewer than three members the status stays OpenForJoin, whatever their moods.
        if (members.Count == Places) status = areAllReady ? Room.RoomStatus.MemberAllReady : Room.RoomStatus.WaitingForReady;
        // The single bar matters: with two, a first call that asks would keep the news that all
        // are ready from being delivered.
        return () => state.ChangeUserStatus(at, who, mood) | (areAllReady && state.SetRoomMenberAllReady(at));
    }

    RoomInfoResponse Info() => new()
    {
        executeAt = now,
        room = new() { id = 9, userId = Me, status = status, privacyType = Room.PrivacyType.Public, situation = new() { ally = new(), opponent = new() } },
        roomUsers = [.. members.Select(static member => new RoomUserData
        {
            user = new() { id = member.Key }, characters = [], characterSkillCards = [], characterId = member.Value.Character, status = member.Value.Status, joinedAt = member.Value.JoinedAt,
        })],
    };

    sealed record Member(DateTime JoinedAt, long Character, Status Status);
}
