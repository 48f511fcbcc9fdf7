using System;
using System.Linq;
using System.Threading.Tasks;
using Halvo.Models.Data;
using Halvo.Server;
using Xunit;
using RoomKind = Halvo.Models.Data.Room;

namespace Server.Tests;

/// <summary>On a clock that stands still between the calls.</summary>
public class RoomCallTests
{
    /// <summary>A Tuesday in a war period.</summary>
    static readonly DateTime War = new(2030, 5, 14, 15, 1, 0);

    [Fact]
    public async Task Faction_room_from_the_queue_to_the_rematch()
    {
        using var player = await Begin(War);
        var info = await player.Client.Info();
        var fighters = info.characters.Select(fighter => fighter.id).ToArray();
        var war = (await player.Post("faction/top_info")).As<FactionTopInfoResponse>().phaseWars[0].id;
        async Task<RoomInfoResponse> Room() => (await player.Get("room/info", ("room_id", null))).As<RoomInfoResponse>();
        async Task<ResumeResponse> Resume() => (await player.Post("resume")).As<ResumeResponse>();

        await player.Post("room/join_queue", ("privacy_type", 1), ("phase_war_id", war), ("room_id", null), ("password", null), ("character_ids", fighters));
        var resumed = await Resume();
        Assert.Equal((Battle.ResumeTarget.Gvg, null), (resumed.resumeTarget, resumed.room));
        Assert.Equal(3010, (await player.Client.Get("room/info", ("room_id", null))).Error);
        Step(player, 1);
        Assert.Equal(RoomKind.RoomStatus.OpenForJoin, (await Resume()).room!.status);
        Step(player, 7);
        var room = await Room();
        Assert.Equal((3, RoomKind.RoomStatus.WaitingForReady, info.user.factionId), (room.roomUsers.Count, room.room.status, room.room.factionId));
        Assert.Equal(3, room.roomUsers.Select(Job).Distinct().Count());
        Assert.All(room.roomUsers, member => Assert.Equal(member.characterId, member.characterSkillCards[0].equippedCharacterId));

        // A computer player whose job is taken chooses another one.
        var other = room.roomUsers.First(member => member.user.id == info.user.id).characters[1].id;
        Assert.Equal(1101, (await player.Client.Post("room/ready_for_matching", ("room_id", room.room.id))).Error);
        await player.Post("room/switch_main_character", ("room_id", room.room.id), ("to_character_id", other));
        Step(player, 2);
        room = await Room();
        Assert.Equal((3, other), (room.roomUsers.Select(Job).Distinct().Count(), room.roomUsers.First(member => member.user.id == info.user.id).characterId));
        await player.Post("room/emoticon", ("room_id", room.room.id), ("emoticon_type", 1));
        await player.Post("room/notice_to_team", ("room_id", room.room.id));
        Assert.Equal(1101, (await player.Client.Post("room/notice_to_team", ("room_id", room.room.id))).Error);

        await player.Post("room/ready", ("room_id", room.room.id));
        await player.Post("room/unready", ("room_id", room.room.id));
        await player.Post("room/ready", ("room_id", room.room.id));
        Assert.Equal(RoomKind.RoomStatus.MemberAllReady, (await Room()).room.status);
        await player.Post("room/ready_for_matching", ("room_id", room.room.id));
        Step(player, 1);
        room = await Room();
        Assert.Equal((RoomKind.RoomStatus.Matching, 60d), (room.room.status, (room.matchingCancelAt!.Value - room.executeAt).TotalSeconds));
        Step(player, 5);
        room = await Room();
        Assert.Equal(RoomKind.RoomStatus.InBattle, room.room.status);
        Assert.Equal(17001, (await player.Client.Post("room/leave")).Error);

        var battle = End(player, info.user.id);
        Assert.Equal(Battle.ResumeTarget.None, (await Resume()).resumeTarget);
        player.House.Server.Developer.Dice([0.1, 0.9]);
        Step(player, 6);
        var again = (await player.Post("battle/post/rematch_accept", ("battle_id", battle))).As<BattlePostRematchAcceptResponse>().roomId;
        Step(player, 1);
        Assert.Single(player.House.Server.Developer.Run(() => player.House.Server.World.Lobbies.All.FindAll(lobby => lobby.Id == again)));
        room = await Room();
        Assert.Equal((again, RoomKind.PrivacyType.RoomMemberOnly, 2), (room.room.id, room.room.privacyType, room.roomUsers.Count));
        // Whoever goes on gets ready like a newcomer.
        await player.Post("room/ready", ("room_id", again));
        Step(player, 25);
        Assert.Equal((3, RoomKind.RoomStatus.MemberAllReady), ((await Room()).roomUsers.Count, (await Room()).room.status));
        await player.Post("room/leave");
        Assert.Equal(Battle.ResumeTarget.None, (await Resume()).resumeTarget);

        var password = (await player.Post("room/create_with_password_queue", ("phase_war_id", war), ("character_ids", fighters))).As<RoomCreateWithPasswordQueueResponse>().password;
        Assert.InRange(password, 10_000, 99_999);
        Step(player, 1);
        Assert.Equal(password, (await Room()).room.password);
        await player.Post("room/make_public", ("room_id", (await Room()).room.id));
        await player.Post("room/leave");
        Assert.Equal(3009, (await player.Client.Post("room/join_queue", ("privacy_type", 3), ("password", password), ("character_ids", fighters))).Error);
        player.House.Server.Developer.StepClock(TimeSpan.FromMinutes(15));
        Assert.Equal(8002, (await player.Client.Post("room/join_queue", ("privacy_type", 1), ("phase_war_id", war), ("character_ids", fighters))).Error);
    }

    /// <summary>All others would say no, but he has asked before they could.</summary>
    [Fact]
    public async Task Nobody_lets_down_who_wants_to_fight_again()
    {
        using var player = await Begin(War);
        var info = await player.Client.Info();
        var war = (await player.Post("faction/top_info")).As<FactionTopInfoResponse>().phaseWars[0].id;
        await player.Post("room/join_queue", ("privacy_type", 1), ("phase_war_id", war), ("room_id", null), ("password", null), ("character_ids", info.characters.Select(fighter => fighter.id)));
        Step(player, 9);
        async Task<RoomInfoResponse> Room() => (await player.Get("room/info", ("room_id", null))).As<RoomInfoResponse>();
        var first = await Room();
        await player.Post("room/ready", ("room_id", first.room.id));
        await player.Post("room/ready_for_matching", ("room_id", first.room.id));
        Step(player, 6);
        var battle = End(player, info.user.id);
        await player.Post("battle/post/rematch_accept", ("battle_id", battle));
        player.House.Server.Developer.Dice(Enumerable.Repeat(0.99, 20));
        Step(player, 7);
        Assert.Equal(first.roomUsers.Select(member => member.user.id).Order(), (await Room()).roomUsers.Select(member => member.user.id).Order());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Arena_fills_up_and_fights(bool isRented)
    {
        // After the war period: the higher classes pause while the factions fight.
        using var player = await Begin(War.AddMinutes(20));
        var info = await player.Client.Info();
        var fighters = info.characters.Select(fighter => fighter.id).ToArray();
        var lent = (await player.Get("arena/rental_character_info")).As<ArenaRentalCharacterInfoResponse>();
        if (isRented) await player.Post("arena/room/join_queue_by_rental", ("rental_master_id", lent.rentalMasterId), ("rental_character_master_ids", lent.rentalCharacterInfoList.Select(one => one.rentalCharacterMasterId)));
        else await player.Post("arena/room/join_queue", ("password", null), ("arena_room_id", null), ("character_ids", fighters));
        Step(player, 3);
        async Task<ArenaRoomInfoResponse> Room() => (await player.Get("arena/room/info", ("arena_room_id", null))).As<ArenaRoomInfoResponse>();
        var room = await Room();
        Assert.Equal((2, info.user.id), (room.arenaRoomUsers.Count, room.arenaRoom.userId));
        Assert.Equal(room.arenaRoom.id, (await player.Post("resume")).As<ResumeResponse>().arenaRoom!.id);
        await player.Post("arena/room/notice_to_faction", ("arena_room_id", room.arenaRoom.id));
        await player.Post("arena/room/join_user", ("arena_room_id", room.arenaRoom.id));
        Assert.Equal((6, 3), ((await Room()).arenaRoomUsers.Count, (await Room()).arenaRoomUsers.Count(user => user.stageSide == BattleRoom.StageSide.Left)));
        Step(player, 1);
        Assert.Equal(17001, (await player.Client.Post("arena/room/leave")).Error);
        var sides = (await Room()).arenaRoomUsers.ToDictionary(user => user.userId, user => user.stageSide);
        // The first of the two allies goes home, which changes nothing for the others.
        player.House.Server.Developer.Dice([0, 0.9, 0.9, 0.1]);
        var battle = End(player, info.user.id);
        Step(player, 6);
        var left = player.House.Server.Developer.Run(() =>
        {
            var lobby = player.House.Server.World.Lobbies.OfBattle(battle)!;
            return lobby.Members.ConvertAll(member => (member.UserId, lobby.AreAllies(member, lobby.Find(info.user.id)!)));
        });
        Assert.Equal(5, left.Count);
        Assert.All(left, member => Assert.Equal(sides[member.UserId] == sides[info.user.id], member.Item2));
        Assert.Equal(2, left.Count(member => member.Item2));
        await player.Post("arena/room/rematch_cancel", ("battle_id", battle));
        Assert.Equal(1003, (await player.Client.Post("arena/room/rematch_accept", ("battle_id", battle))).Error);

        await player.Post("arena/room/create_with_password_queue", ("privacy_type", 3), ("character_ids", fighters));
        Step(player, 10);
        Assert.Single((await Room()).arenaRoomUsers);
        await player.Post("arena/room/leave");
        player.House.Server.Developer.StepClock(TimeSpan.FromMinutes(10));
        Assert.Equal(23002, (await player.Client.Post("arena/room/join_queue", ("character_ids", fighters))).Error);
    }

    [Fact]
    public async Task A_room_without_opponents_ends_by_itself()
    {
        using var player = await Begin(War);
        player.House.Server.World.BeginBattle = null;
        var fighters = (await player.Client.Info()).characters.Select(fighter => fighter.id).ToArray();
        await player.Post("arena/room/create_with_password_queue", ("privacy_type", 2), ("character_ids", fighters));
        Step(player, 5);
        var seen = (await player.Get("arena/room/info")).As<ArenaRoomInfoResponse>().arenaRoom;
        Step(player, 70);
        Assert.Equal(26003, (await player.Client.Get("arena/room/info")).Error);
        Assert.Equal(Battle.ResumeTarget.None, (await player.Post("resume")).As<ResumeResponse>().resumeTarget);
        Assert.Equal(60, (seen.matchingCancelAt - War).TotalSeconds);
    }

    static async Task<CheckedPlayer> Begin(DateTime at)
    {
        var player = await CheckedPlayer.Begin();
        player.House.Server.Developer.SetClock(at);
        player.House.Server.Developer.StepClock(TimeSpan.Zero);
        player.House.Server.World.BeginBattle = match => match.Left.Count == 3 && match.Right.Count == 3 ? 77 : null;
        return player;
    }

    /// <summary>The battle would do this.</summary>
    static long End(CheckedPlayer player, long userId) => player.House.Server.Developer.Run(() =>
    {
        var world = player.House.Server.World;
        var lobby = world.Lobbies.Of(userId)!;
        LobbyHost.Of(world, lobby, world.Clock.Now).OfferRematch();
        return lobby.BattleId!.Value;
    });

    static void Step(CheckedPlayer player, int seconds)
    {
        for (var i = 0; i < seconds; i++) player.House.Server.Developer.StepClock(TimeSpan.FromSeconds(1));
    }

    /// <summary>Every character of the sample has a job of its own.</summary>
    static int Job(RoomUserData member) => member.characters.Find(fighter => fighter.id == member.characterId)!.characterMasterId;
}
