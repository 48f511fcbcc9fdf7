using System.Linq;
using System.Threading.Tasks;
using Halvo.Models.Data;
using Xunit;

namespace Server.Tests;

public sealed class QuestCallsTests : System.IDisposable
{
    readonly ServerHouse house = new(options => options with { OpenStart = true, ContentFolder = ShippedContent.Folder });

    public void Dispose() => house.Dispose();

    static async Task<PveInfoResponse> Begin(PlainClient client, int storyId) =>
        (await client.Post("pve/start", ("game_story_master_id", storyId), ("character_ids", (await client.Info()).characters.Select(fighter => fighter.id).ToList()))).As<PveInfoResponse>();

    /// <summary>The way a client with automatic play goes: party, enemies, party ...</summary>
    static async Task<PveFullAutoActionsResponse> PlayOn(PlainClient client, PveInfoResponse quest)
    {
        for (var turn = 1; ; turn++)
        {
            var actions = (await client.Post("pve/auto_actions", ("battle_id", quest.questBattle.id), ("elapsed_time", 1))).As<PveFullAutoActionsResponse>();
            if (actions.questBattle.status == Battle.BattleStatus.Closed) return actions;
            var next = (await client.Post("pve/proceed_order", ("battle_id", quest.questBattle.id), ("turn_number", turn))).As<PveProceedOrderResponse>();
            Assert.Equal(turn + 1, next.questBattle.turnNumber);
        }
    }

    [Fact]
    public async Task A_quest_is_won_paid_once_and_opens_the_next()
    {
        using var client = await house.Player();
        var episode = house.Server.World.Master.Document.gameStoryMasters.Where(row => row.questId > 200).OrderBy(row => row.id).ToList();
        Assert.Equal(1101, (await client.Post("pve/start", ("game_story_master_id", episode[1].id), ("character_ids", new long[0]))).Error);
        var quest = await Begin(client, episode[0].id);
        Assert.Equal(Battle.ResumeTarget.Pve, (await client.Post("resume")).As<ResumeResponse>().resumeTarget);
        Assert.True((await PlayOn(client, quest)).questBattle.isCleared);

        var before = await client.Info();
        var result = (await client.Get("pve/info/result", ("battle_id", quest.questBattle.id))).As<PveInfoResultResponse>();
        Assert.True(result.isFirstClear && result.challengesClearInfo.firstChallenge.isFirstClear);
        Assert.Equal(quest.questEnemies.Sum(enemy => enemy.dropCoin), result.gotCoin);
        Assert.Equal(result.gotCoin, (await client.Get("pve/info/result", ("battle_id", quest.questBattle.id))).As<PveInfoResultResponse>().gotCoin);
        Assert.Equal(before.user.coin, (await client.Info()).user.coin);
        Assert.Equal(Battle.ResumeTarget.None, (await client.Post("resume")).As<ResumeResponse>().resumeTarget);
        Assert.Equal(4042, (await client.Post("pve/auto_actions", ("battle_id", quest.questBattle.id), ("elapsed_time", 1))).Error);
        await Begin(client, episode[1].id);

        // Who enters a room gives the quest up.
        (await client.Post("arena/room/create_with_password_queue", ("privacy_type", 3), ("character_ids", (await client.Info()).characters.Select(fighter => fighter.id).Take(3)))).Fine();
        (await client.Post("arena/room/leave")).Fine();
        Assert.Equal(Battle.ResumeTarget.None, (await client.Post("resume")).As<ResumeResponse>().resumeTarget);
    }

    [Fact]
    public async Task What_the_rules_forbid_changes_nothing()
    {
        using var client = await house.Player();
        var story = house.Server.World.Master.Document.gameStoryMasters.First(row => row.questId > 200).id;
        var quest = await Begin(client, story);
        var (id, hero) = (quest.questBattle.id, quest.battleCharacters.Single(fighter => fighter.isLeader == true));
        var far = quest.questEnemies[0].position;
        var card = hero.availableSkills.First(card => card.availableType == Skill.AvailableType.Available);
        async Task<int> Try(string path, params (string, object?)[] body) => (await client.Post(path, [("battle_id", id), ("battle_character_id", hero.id), ("elapsed_time", 3), .. body])).Error;

        Assert.Equal(4042, await Try("pve/action/move", ("move_to_x", far.x), ("move_to_y", far.y)));
        Assert.Equal(4042, await Try("pve/action/skill", ("battle_character_skill_id", card.id), ("target_square_x", far.x), ("target_square_y", far.y), ("success_to_combo", false)));
        Assert.Equal(1003, await Try("pve/action/skill", ("battle_character_skill_id", 1), ("target_square_x", far.x), ("target_square_y", far.y), ("success_to_combo", false)));
        Assert.Equal(4042, await Try("pve/proceed_order", ("turn_number", 2)));
        using var stranger = await house.Player();
        Assert.Equal(1003, (await stranger.Get("pve/info", ("battle_id", id))).Error);
        var now = (await client.Get("pve/info", ("battle_id", id))).As<PveInfoResponse>();
        Assert.Equal(Engine.Json.Write(quest.battleCharacters), Engine.Json.Write(now.battleCharacters));
        Assert.Empty(now.actionNumbers);

        house.Restart();
        using var again = house.Client();
        again.Token = client.Token;
        await again.Login();
        Assert.Equal(id, (await again.Post("resume")).As<ResumeResponse>().questBattle!.id);
        Assert.Equal(0, (await again.Post("pve/retire", ("battle_id", id))).Error);
        Assert.Equal(0, (await again.Get("pve/info/result", ("battle_id", id))).As<PveInfoResultResponse>().gotCoin);
    }
}
