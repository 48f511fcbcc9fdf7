using System;
using System.Collections.Generic;
using System.Linq;
using System.Net.WebSockets;
using System.Text.Json;
using System.Threading.Tasks;
using Halvo.Models.Data;
using Xunit;

namespace Server.Tests;

public class RoomPushTests
{
    [Fact]
    public async Task Changes_are_told_in_order_and_the_room_outlives_the_server()
    {
        using var house = new ServerHouse();
        using var client = await house.Player();
        house.Server.Developer.SetClock(new DateTime(2030, 5, 14, 15, 1, 0));
        house.Server.Developer.StepClock(TimeSpan.Zero);
        var (fighters, war) = ((await client.Info()).characters.Select(fighter => fighter.id), (await client.Post("faction/top_info")).As<FactionTopInfoResponse>().phaseWars[0].id);
        using var socket = await ChannelTests.Connect(house, client.Session);
        (await client.Post("room/join_queue", ("privacy_type", 1), ("phase_war_id", war), ("character_ids", fighters))).Fine();

        // Until both others have come and are ready.
        for (var i = 0; i < 8; i++) house.Server.Developer.StepClock(TimeSpan.FromSeconds(1));
        (await client.Post("room/ready")).Fine();
        (await client.Post("room/ready_for_matching")).Fine();
        for (var i = 0; i < 3; i++) house.Server.Developer.StepClock(TimeSpan.FromSeconds(1));
        var events = new List<(string Event, string Time)>();
        while (events.Count == 0 || events[^1].Event != "3.1") events.Add(await Read(socket));
        Assert.Equal((3, 2), (events.Count(one => one.Event == "2.1"), events.TakeWhile(one => one.Event != "2.9").Count(one => one.Event == "2.4")));
        Assert.Equal(["2.9", "2.4", "2.4", "3.1"], events.SkipWhile(one => one.Event != "2.9").Select(one => one.Event));
        Assert.Equal(events.Select(one => one.Time).Order(StringComparer.Ordinal), events.Select(one => one.Time));

        house.Restart();
        using var returned = house.Client();
        (returned.Uuid, returned.Token) = (client.Uuid, client.Token);
        (await returned.Login()).Fine();
        var resumed = (await returned.Post("resume")).As<ResumeResponse>();
        Assert.Equal((Battle.ResumeTarget.Gvg, Room.RoomStatus.Matching), (resumed.resumeTarget, resumed.room!.status));
    }

    /// <summary>They had agreed to another fight, which would now be refused.</summary>
    [Fact]
    public async Task The_others_go_home_when_the_war_is_over()
    {
        using var house = new ServerHouse();
        using var client = await house.Player();
        house.Server.Developer.SetClock(new DateTime(2030, 5, 14, 15, 14, 0));
        house.Server.Developer.StepClock(TimeSpan.Zero);
        var (info, war) = (await client.Info(), (await client.Post("faction/top_info")).As<FactionTopInfoResponse>().phaseWars[0].id);
        (await client.Post("room/join_queue", ("privacy_type", 1), ("phase_war_id", war), ("character_ids", info.characters.Select(fighter => fighter.id)))).Fine();
        for (var i = 0; i < 8; i++) house.Server.Developer.StepClock(TimeSpan.FromSeconds(1));
        using var socket = await ChannelTests.Connect(house, client.Session);
        house.Server.Developer.Dice(Enumerable.Repeat(0.1, 20));
        house.Server.Developer.Run(() =>
        {
            var world = house.Server.World;
            Halvo.Server.LobbyHost.Of(world, world.Lobbies.Of(info.user.id)!, world.Clock.Now).OfferRematch();
        });
        for (var i = 0; i < 60; i++) house.Server.Developer.StepClock(TimeSpan.FromSeconds(1));
        var events = new List<string>();
        while (events.Count < 4) events.Add((await Read(socket)).Item1);
        Assert.Equal(["4.8", "4.8", "2.2", "2.2"], events);
    }

    /// <summary>Two programs never load equally fast: the slower one was not there yet when the first was ready.</summary>
    [Fact]
    public async Task Whoever_loads_longest_is_told_too_that_the_battle_begins()
    {
        using var house = new ServerHouse(static options => options with { OpenStart = true, ContentFolder = ShippedContent.Folder });
        using var client = await house.Player();
        house.Server.Developer.StepClock(TimeSpan.Zero);
        var id = house.Server.Developer.Battle((await client.Info()).user.id, isArena: true);
        (await client.Post("battle/pre/loading_completed", ("battle_id", id))).Fine();
        using var socket = await ChannelTests.Connect(house, client.Session);
        (await client.Post("battle/pre/loading_completed", ("battle_id", id))).Fine();
        Assert.Equal("4.16", (await Read(socket)).Item1);
    }

    /// <summary>The number of an event, and when it takes effect, if it tells that.</summary>
    static async Task<(string, string)> Read(ClientWebSocket socket)
    {
        var root = JsonDocument.Parse(MessagePack.MessagePackSerializer.ConvertToJson((await ChannelTests.Read(socket)).AsMemory())).RootElement;
        var payload = root.GetProperty("2");
        var time = payload.EnumerateObject().Where(static field => field.Value.ValueKind == JsonValueKind.String).Select(static field => field.Value.GetString()!).FirstOrDefault("");
        return ($"{root.GetProperty("0")}.{root.GetProperty("1")}", time);
    }
}
