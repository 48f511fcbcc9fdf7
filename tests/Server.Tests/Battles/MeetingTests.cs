using System;
using System.Collections.Generic;
using System.Linq;
using System.Threading.Tasks;
using Halvo.Models.Data;
using Halvo.Server;
using Xunit;

namespace Server.Tests;

/// <summary>Battles that developers bring about for several programs at once.</summary>
public sealed class MeetingTests : IDisposable
{
    readonly ServerHouse house = new(options => options with { OpenStart = true, ContentFolder = ShippedContent.Folder });

    public void Dispose() => house.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Two_who_ask_fight_each_other(bool isArena)
    {
        using PlainClient one = await house.Player(), other = await house.Player();
        var (me, you, developer) = ((await one.Info()).user.id, (await other.Info()).user.id, house.Server.Developer);
        developer.SetClock(Halvo.Server.Stage.War);
        developer.StepClock(TimeSpan.Zero);
        var wish = new MeetingWish { IsArena = isArena, Seconds = 10, IsLeftFirst = true, Loan = new Loan { Characters = [32001], Level = 7, IsEndless = true } };
        Assert.Equal(0, developer.Meet(me, wish));
        Assert.Equal(0, developer.Meet(you, wish with { Loan = new Loan() }));
        developer.StepClock(TimeSpan.FromSeconds(9));
        Assert.Equal(0, developer.Meet(me, wish));
        developer.StepClock(TimeSpan.FromSeconds(1));
        var battle = developer.Meet(you, wish);
        Assert.NotEqual(0, battle);
        Assert.Equal(battle, developer.Meet(me, wish));

        var fighters = developer.Run(() => house.Server.World.Battles.Find(battle)!.Combatants);
        Assert.Equal(6, fighters.Select(static fighter => fighter.UserId).Distinct().Count());
        var (mine, yours) = (fighters.FindAll(fighter => fighter.UserId == me), fighters.FindAll(fighter => fighter.UserId == you));
        Assert.Equal((Battle.OrderSequence.First, Battle.OrderSequence.Second), (mine[0].Side, yours[0].Side));
        Assert.Equal(32001, Assert.Single(mine, static fighter => fighter.IsActive).MasterId);
        Assert.All(mine, static fighter => Assert.Equal(7, fighter.Player!.Level));
        // What was lent is gone after the battle.
        Assert.All((await one.Info()).characters, static character => Assert.Equal(10, character.level));
    }

    [Fact]
    public async Task A_quest_can_be_fought_by_anybody_at_any_level()
    {
        using var client = await house.Player();
        var (me, quests) = ((await client.Info()).user.id, house.Server.World.Master.Document.gameStoryMasters.Where(static row => row.questId > 0).ToList());
        Task<PlainClient.Answer> Start() => client.Post("pve/start", ("game_story_master_id", quests[^1].id), ("character_ids", new List<long>()));
        Assert.NotEqual(0, (await Start()).Error);
        house.Server.Developer.Lend(me, new Loan { Characters = [32001, 11001], Level = 20, HasBestGear = true });
        (await Start()).Fine();
        var party = house.Server.Developer.Run(() => new Quests(house.Server.World, house.Server.World.Player(me), DateTime.UtcNow).Open!.Combatants.FindAll(static fighter => fighter.UserId != null));
        Assert.Equal([32001, 11001], party.Take(2).Select(static fighter => (int)fighter.MasterId));
        Assert.All(party, static fighter => Assert.Equal(20, fighter.Player!.Level));
        Assert.NotEqual(0, (await Start()).Error);
    }
}
