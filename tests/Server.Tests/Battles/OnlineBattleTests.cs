using System;
using System.Collections.Generic;
using System.Linq;
using System.Threading.Tasks;
using Halvo.Models.Data;
using Halvo.Server;
using Xunit;

namespace Server.Tests;

public sealed class OnlineBattleTests : IDisposable
{
    readonly ServerHouse house = new(options => options with { OpenStart = true, ContentFolder = ShippedContent.Folder });

    public void Dispose() => house.Dispose();

    async Task Wait(PlainClient client, int seconds)
    {
        house.Server.Developer.StepClock(TimeSpan.FromSeconds(seconds));
        // Whatever is due happens before a request is answered.
        (await client.Get("user/my_profile")).Fine();
    }

    [Theory]
    [InlineData(Battle.ResultType.Win)]
    [InlineData(Battle.ResultType.Lose)]
    [InlineData(Battle.ResultType.Draw)]
    public async Task A_developer_decides_a_battle(Battle.ResultType end)
    {
        using var client = await house.Player();
        var me = (await client.Info()).user.id;
        house.Server.Developer.StepClock(TimeSpan.Zero);
        var id = house.Server.Developer.Battle(me, isArena: true);
        (await client.Post("battle/pre/loading_completed", ("battle_id", id))).Fine();
        await Wait(client, 15);
        house.Server.Developer.Steer(me, hp: 0, gauge: 100);
        var info = (await client.Get("battle/info", ("battle_id", id))).As<BattleInfoResponse>();
        var (own, other) = info.stageSide == BattleRoom.StageSide.Left ? (info.leftBattleRoomInfo, info.rightBattleRoomInfo) : (info.rightBattleRoomInfo, info.leftBattleRoomInfo);
        Assert.Equal(100, own.chainGauge);
        Assert.All(other.battleCharacters, fighter => Assert.Equal(1, fighter.currentHp));
        house.Server.Developer.Steer(me, end: end);
        Assert.Equal(end, (await client.Post("arena/battle/post_info", ("battle_id", id))).As<ArenaBattlePostInfoResponse>().resultType);

        // Whoever reads his result for long has missed the others, no more.
        await Wait(client, 130);
        var late = await client.Post("arena/room/rematch_accept", ("battle_id", id));
        Assert.Equal((26002, true), (late.Error, late.Message?.StartsWith("再戦の受付")));
        (await client.Post("arena/room/rematch_cancel", ("battle_id", id))).Fine();
    }

    [Theory]
    [InlineData(ArenaRoom.PrivacyType.Public)]
    [InlineData(ArenaRoom.PrivacyType.PrivateFixed)]
    public async Task The_reward_of_the_day_is_for_a_ranked_fight(ArenaRoom.PrivacyType privacy)
    {
        using var client = await house.Player();
        var me = (await client.Info()).user.id;
        var id = house.Server.Developer.Battle(me, isArena: true, privacy);
        house.Server.Developer.Steer(me, end: Battle.ResultType.Win);
        var result = (await client.Post("arena/battle/post_info", ("battle_id", id))).As<ArenaBattlePostInfoResponse>();
        var isRanked = privacy == ArenaRoom.PrivacyType.Public;
        Assert.Equal((isRanked, isRanked), (result.battleRewards.Count > 0, (await client.Info()).isReceivedDailyArenaReward));
    }

    /// <summary>On a clock that hardly moves nobody else changes the war.</summary>
    [Fact]
    public async Task A_war_counts_a_battle_once_and_as_its_result_says()
    {
        using var client = await house.Player();
        var me = (await client.Info()).user;
        house.Server.Developer.StepClock(TimeSpan.Zero);
        house.Server.Developer.SetClock(new DateTime(2030, 5, 14, 15, 1, 0));
        async Task<PhaseWarData> War() => (await client.Post("faction/top_info")).As<FactionTopInfoResponse>().phaseWars[0];
        static (long Own, long Other) Scores(PhaseWarData war, int own) => (war.entries.Find(entry => entry.factionId == own)!.score, war.entries.Find(entry => entry.factionId != own)!.score);
        var before = Scores(await War(), me.factionId);
        var id = house.Server.Developer.Battle(me.id, isArena: false);
        (await client.Post("battle/pre/loading_completed", ("battle_id", id))).Fine();
        await Wait(client, 15);
        house.Server.Developer.Run(() =>
        {
            var fighters = house.Server.World.Battles.Find(id)!.Combatants;
            var side = fighters.Find(fighter => fighter.UserId == me.id)!.Side;
            foreach (var fighter in fighters) (fighter.Tally.Damage, fighter.Tally.Healed) = (fighter.UserId == me.id ? 4000 : 1000, fighter.Side == side ? 0 : 500);
            return true;
        });
        house.Server.Developer.Steer(me.id, end: Battle.ResultType.Win);
        var result = (await client.Post("battle/post/info", ("battle_id", id))).As<BattlePostInfoResponse>();
        Assert.True(result.acquiredMyFactionScore > result.acquiredOpponentFactionScore && result.acquiredOpponentFactionScore > 0);
        Assert.Equal(result.battleRoomScoreInfo.totalScore, result.acquiredMyFactionScore);
        Assert.Equal((result.situation.ally.score, result.situation.opponent.score), Scores(await War(), me.factionId));
        Assert.InRange(result.situation.ally.score - result.acquiredMyFactionScore, before.Own, before.Own + 1);
        Assert.InRange(result.situation.opponent.score - result.acquiredOpponentFactionScore, before.Other, before.Other + 1);
        // The best of all: what he is shown is what he gets.
        Assert.Equal(2000 * 16 / 10, result.battleMvpRewards[0].productNumber);
        // Whoever was best is known by name, also on the other side.
        Assert.Equal([Battle.ScoreCategory.Attack, Battle.ScoreCategory.HealHp], result.categoryMvpUsers.ConvertAll(best => best.mvpScore.scoreCategory));
        Assert.All(result.categoryMvpUsers, best => Assert.Contains(result.roomUsers, user => user.user.id == best.userId));
    }

    [Fact]
    public async Task A_battle_that_nobody_has_loaded_yet_outlives_a_clock_that_was_set_back()
    {
        using var client = await house.Player();
        house.Server.Developer.StepClock(TimeSpan.FromHours(1));
        var id = house.Server.Developer.Battle((await client.Info()).user.id, isArena: true);
        house.Restart();
        using var returned = house.Client();
        (returned.Uuid, returned.Token) = (client.Uuid, client.Token);
        (await returned.Login()).Fine();
        Assert.Equal(id, (await returned.Post("resume")).As<ResumeResponse>().battle!.id);
    }

    [Fact]
    public async Task A_battle_of_the_war_counts_once_however_many_players_fight_in_it()
    {
        using var client = await house.Player();
        using var ally = await house.Player();
        house.Server.Developer.SetClock(new DateTime(2030, 5, 14, 15, 1, 0));
        house.Server.Developer.StepClock(TimeSpan.Zero);
        var (me, second, world, developer) = ((await client.Info()).user.id, (await ally.Info()).user.id, house.Server.World, house.Server.Developer);
        var id = developer.Battle(me, isArena: false);
        // A flag beyond the board would stop whoever follows it.
        var own = (await client.Get("battle/pre/info", ("battle_id", id))).As<BattlePreInfoResponse>();
        var fighter = own.leftBattleRoomInfo.battleCharacters.Concat(own.rightBattleRoomInfo.battleCharacters).First(who => who.userId == me).id;
        Task<PlainClient.Answer> Talk(int x) => client.Post("battle/communication/talk", ("battle_type", (int)Battle.Type.Gvg), ("battle_id", id), ("battle_character_id", fighter), ("target_square_x", x), ("target_square_y", 1));
        Assert.Equal((0, 1003, 1003), ((await Talk(1)).Error, (await Talk(int.MaxValue)).Error, (await Talk(-1)).Error));
        developer.Run(() =>
        {
            world.Player(second).FactionId = world.Player(me).FactionId;
            var bout = world.Battles.Find(id)!;
            var side = bout.Combatants.Find(who => who.UserId == me)!.Side;
            var bot = bout.Combatants.Find(who => who.Side == side && who.IsBot)!.UserId;
            foreach (var who in bout.Combatants.Where(who => who.UserId == bot)) (who.UserId, who.IsBot) = (second, false);
            foreach (var who in bout.Combatants.Where(who => who.Side == side)) who.Tally.Damage = 1000;
            return true;
        });
        developer.Steer(me, end: Battle.ResultType.Win);
        var result = (await client.Post("battle/post/info", ("battle_id", id))).As<BattlePostInfoResponse>();
        Assert.True(result.acquiredMyFactionScore > 0);
        Assert.Equal(result.acquiredMyFactionScore, developer.Run(() => world.WarMap.Brought.Values.Sum(war => war.GetValueOrDefault(world.Player(me).FactionId))));
    }

    /// <summary>Something in the battle is so broken that its next step fails, or even its end.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_battle_that_fails_ends_without_costs_and_locks_nobody_out(bool cannotEnd)
    {
        using var client = await house.Player();
        using var other = await house.Player();
        var (me, world) = ((await client.Info()).user.id, house.Server.World);
        house.Server.Developer.StepClock(TimeSpan.Zero);
        var id = house.Server.Developer.Battle(me, isArena: true);
        var before = (await client.Info()).user;
        (await client.Post("battle/pre/loading_completed", ("battle_id", id))).Fine();
        Assert.Equal(1101, (await client.Post("arena/room/create_with_password_queue", ("privacy_type", (int)ArenaRoom.PrivacyType.PrivateRandom), ("character_ids", (await client.Info()).characters.Take(3).Select(fighter => fighter.id).ToList()))).Error);
        house.Server.Developer.Run(() =>
        {
            var bout = world.Battles.Find(id)!;
            if (cannotEnd) bout.StageId = -1;
            bout.Online!.Fallen = [-1];
            bout.Online.Steps.Add(new BoutStep(BoutStepKind.EndReserve, world.Clock.Now));
            return true;
        });
        await Wait(client, 15);
        await Wait(other, 15);
        Assert.Contains(house.Log, line => line.Contains($"Battle {id} could not go on"));
        var player = house.Server.Developer.Run(() => world.Player(me));
        Assert.All(player.Characters, fighter => Assert.Equal(0, fighter.Tiredness));
        if (cannotEnd) Assert.Null((await client.Post("resume")).As<ResumeResponse>().battle);
        else Assert.Equal(Battle.ResultType.Draw, (await client.Post("arena/battle/post_info", ("battle_id", id))).As<ArenaBattlePostInfoResponse>().resultType);
        house.Restart();
        using var returned = house.Client();
        (returned.Uuid, returned.Token) = (client.Uuid, client.Token);
        (await returned.Login()).Fine();
        Assert.Equal(before.id, (await returned.Info()).user.id);
    }

    /// <summary>He asks for the burst while the rivals play, or two people ask in different orders: it comes as soon as both want it and it is their order.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_wish_for_the_burst_stands_until_it_is_fulfilled(bool hasPartner)
    {
        using var client = await house.Player();
        var (me, world, developer) = ((await client.Info()).user.id, house.Server.World, house.Server.Developer);
        developer.StepClock(TimeSpan.Zero);
        var id = developer.Battle(me, isArena: true);
        (await client.Post("battle/pre/loading_completed", ("battle_id", id))).Fine();
        await Wait(client, 15);
        T Ask<T>(Func<Bout, Combatant, OnlineCourse, T> question) => developer.Run(() =>
        {
            var bout = world.Battles.Find(id)!;
            return question(bout, bout.Combatants.First(one => one.UserId == me && one.IsActive), new OnlineCourse(world, bout, world.Clock.Now));
        });
        Ask((bout, own, _) =>
        {
            bout.Side(own.Side).Gauge = 100;
            // Somebody who sits there and does nothing yet.
            if (hasPartner) bout.Active(own.Side).First(one => one != own).IsBot = false;
            return 0;
        });
        async Task GoTo(bool isOwn)
        {
            for (var i = 0; i < 60 && Ask((bout, own, _) => bout.Order == own.Side != isOwn || bout.Online!.IsShowing || world.Clock.Now < bout.Online.OrderStart); i++) await Wait(client, 2);
        }
        await GoTo(isOwn: false);
        Assert.Equal(Battle.ChainBurstRequestResultType.Accepted, Ask((_, own, course) => course.WishBurst(own)));
        await GoTo(isOwn: true);
        await Wait(client, 2);
        Assert.Equal(hasPartner ? 0 : 1, Ask((bout, own, _) => bout.Side(own.Side).Bursts));
        if (!hasPartner) return;
        Assert.Equal(Battle.ChainBurstRequestResultType.Invoked, Ask((bout, own, course) => course.WishBurst(bout.Active(own.Side).First(one => one != own && !one.IsBot))));
        Assert.False(Ask((_, own, _) => own.WantsBurst));
    }

    /// <summary>Somebody who always takes his third-best choice.</summary>
    [Fact]
    public async Task A_newcomer_wins_most_of_his_first_battles_in_the_arena()
    {
        const int Battles = 60;
        using var client = await house.Player();
        var (me, world, developer, won) = ((await client.Info()).user.id, house.Server.World, house.Server.Developer, 0);
        developer.StepClock(TimeSpan.Zero);
        developer.SetClock(new DateTime(2030, 5, 14, 15, 1, 0));
        developer.Dice([], seed: 1);
        for (var i = 0; i < Battles; i++)
        {
            // Every hour has its own board.
            developer.MoveClock(TimeSpan.FromHours(1));
            developer.Run(() =>
            {
                world.Player(me).Ranks.Battles = 1;
                foreach (var fighter in world.Player(me).Characters) fighter.Tiredness = 0;
                return true;
            });
            var id = developer.Battle(me, isArena: true);
            developer.Run(() => { new OnlineCourse(world, world.Battles.Find(id)!, world.Clock.Now).Loaded(); return true; });
            for (var step = 0; !developer.Run(() => Act(world, world.Battles.Find(id)!, me)); step++)
            {
                Assert.True(step < 600, "The battle does not end.");
                developer.StepClock(TimeSpan.FromSeconds(2));
            }
            won += developer.Run(() => Verdict.For(world.Battles.Find(id)!, Battle.OrderSequence.First)) == Battle.ResultType.Win ? 1 : 0;
        }
        // Over many more battles it is three of four.
        Assert.InRange(won, Battles / 2 + 1, Battles - 1);
    }

    /// <returns>Whether the battle is over.</returns>
    static bool Act(World world, Bout bout, long me)
    {
        var (now, run) = (world.Clock.Now, bout.Online!);
        var course = new OnlineCourse(world, bout, now);
        if (run.IsShowing) course.Watched(me, bout.Turn, bout.Order);
        else if (bout.Status == Battle.BattleStatus.InBattle && now >= run.OrderStart && now <= run.OrderEnd)
            foreach (var who in bout.Active(bout.Order).ToList())
                if (bout.IsClosed) break;
                else if (who.UserId != me) course.Decide(who);
                else if (who.IsActive && new Tactician(new Referee(world.Master, world.Dice, bout, now)).Decide(who, (now - run.OrderStart).TotalSeconds, place: 3) is { } choice)
                {
                    if (choice.Cell != who.Cell) course.Move(who, choice.Cell);
                    if (choice.Card is { } card) course.Play(who, card, choice.Aim, continuesCombo: true);
                }
        return bout.IsClosed;
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task A_battle_runs_from_loading_to_its_rewards_though_the_server_starts_anew(bool isArena)
    {
        var client = await house.Player();
        house.Server.Developer.SetClock(new DateTime(2030, 5, 14, 15, 1, 0));
        house.Server.Developer.StepClock(TimeSpan.Zero);
        (await client.Login()).Fine();
        var info = await client.Info();
        var id = house.Server.Developer.Battle(info.user.id, isArena);
        Assert.Equal(id, (await client.Post("resume")).As<ResumeResponse>().battle!.id);
        var rooms = (await client.Get("battle/pre/info", ("battle_id", id))).As<BattlePreInfoResponse>();
        Assert.All([rooms.leftBattleRoomInfo, rooms.rightBattleRoomInfo], room => Assert.Equal((9, 3), (room.battleCharacters.Count, room.battleCharacters.Count(who => who.status == BattleCharacter.Status.Active))));
        (await client.Post("battle/pre/loading_completed", ("battle_id", id))).Fine();
        await Wait(client, 15);

        var orders = new HashSet<(int, Battle.OrderSequence)>();
        BattleInfoResponse now;
        for (var step = 0; ; step++)
        {
            Assert.True(step < 600, "The battle does not end.");
            now = (await client.Get("battle/info", ("battle_id", id))).As<BattleInfoResponse>();
            if (now.battle.status == Battle.BattleStatus.Closed) break;
            var turn = now.battleTurnInfo;
            orders.Add((turn.turnNumber, turn.orderSequence));
            foreach (var bot in new[] { now.leftBattleRoomInfo, now.rightBattleRoomInfo }.Where(room => room.orderSequence == turn.orderSequence)
                         .SelectMany(room => room.battleCharacters).Where(who => who is { status: BattleCharacter.Status.Active, isAIModeOn: true }))
                (await client.Post("battle/request_ai_action", ("battle_id", id), ("battle_character_id", bot.id), ("elapsed_time", 1))).Fine();
            (await client.Post("battle/finish_animation", ("battle_id", id), ("turn_number", turn.turnNumber), ("order_sequence", turn.orderSequence))).Fine();
            await Wait(client, 2);
            if (step != 20) continue;
            house.Restart();
            var (uuid, token) = (client.Uuid, client.Token);
            client.Dispose();
            client = house.Client();
            (client.Uuid, client.Token) = (uuid, token);
            house.Server.Developer.StepClock(TimeSpan.Zero);
            (await client.Login()).Fine();
        }

        Assert.True(orders.Count > 2 && orders.Max(order => order.Item1) <= 5);
        if (isArena)
        {
            var result = (await client.Post("arena/battle/post_info", ("battle_id", id))).As<ArenaBattlePostInfoResponse>();
            Assert.NotEmpty(result.battleRewards);
            Assert.Equal(result.resultType == Battle.ResultType.Win, (result.afterUserArenaRank.winCount ?? 0) > (result.beforeUserArenaRank.winCount ?? 0));
        }
        else
        {
            var result = (await client.Post("battle/post/info", ("battle_id", id))).As<BattlePostInfoResponse>();
            Assert.NotEmpty(result.battleRewards);
            Assert.Equal(result.battleRoomScoreInfo.totalScore, result.battleRoomScoreInfo.userScores.Sum(user => user.totalScore));
        }
        Assert.Null((await client.Post("resume")).As<ResumeResponse>().battle);
        client.Dispose();
    }
}
