using System.Collections.Generic;
using System.Linq;
using System.Threading.Tasks;
using Halvo.Models.Data;
using Halvo.Server;
using Xunit;

namespace Server.Tests;

/// <summary>The game's own content: whatever a new player can open, buy, draw or read works.</summary>
public class ShippedWorldTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task A_new_player_finds_everything_in_place(bool open)
    {
        using var house = new ServerHouse(options => options with { OpenStart = open, ContentFolder = ShippedContent.Folder });
        using var client = await house.Player();
        async Task<PlainClient.Answer> Fine(Task<PlainClient.Answer> sent, string what)
        {
            var answer = await sent;
            Assert.True(answer.Error == 0, $"{what}: {answer.Error} {answer.Message} {string.Join('\n', house.Log)}");
            return answer;
        }

        var info = await client.Info();
        var master = house.Server.World.Master;
        Assert.Equal(3, info.characters.Select(fighter => master.Characters[fighter.characterMasterId].jobId).Distinct().Count());
        Assert.All(info.characters, fighter => Assert.Equal(8, info.skillCards.Count(card => card.equippedCharacterId == fighter.id)));
        Assert.All(info.characters, fighter => Assert.InRange(fighter.equippedCost, 1, fighter.maxEquipCost));
        Assert.Equal(info.skillCards.Count, info.skillCards.Select(card => card.skillId).Distinct().Count());
        Assert.Equal(open, info.skillCards.Exists(card => card.skillId == master.Constant("tutorial_skill_id")));

        // A card that suits somebody tells what it is worth in his hands.
        Assert.All(info.skillCards, card => Assert.Equal(master.Document.skillCharacterBonusMasters.Exists(row => row.skillId == card.skillId) ? card.skillValue : null, card.effectedSkillEffectForDisplay?.value));

        // The client raises the next level by itself, to say what it will bring.
        Assert.All(master.Document.skillCharacterBonusMasters.Select(row => (Row: row, Rules: master.SkillValues[row.skillId])), bonus =>
            Assert.Equal(bonus.Rules.bonusValues, bonus.Rules.values.Select(bonus.Row.Raise)));

        var needed = new HashSet<string> { "pve/info", "pve/info/result", "battle/info", "battle/pre/info", "user/profile", "team/info", "team/user_list", "adventure/script_info", "story/challenge_info", "validate_name", "check_device", "news/list", "friend/search", "team/search_by_team_code", "arena/ranking/top", "arena/ranking/around_self", "market/check_purchasable", "user/mail/list", "team/recommended", "season/schedule", "spot/info" };
        foreach (var call in Routes.Calls.Where(call => call.Verb == "GET" && !needed.Contains(call.Path) && !call.Path.StartsWith("scout") && !call.Path.EndsWith("room/info") && !call.Path.Contains("growth") && !call.Path.Contains("content_list") && !call.Path.Contains("card/info")))
            if (open || !call.Path.Contains("team")) Assert.True((await client.Get(call.Path)).Error is 0 or 1101, $"{call.Path} {string.Join('\n', house.Log)}");
        foreach (var path in new[] { "mypage", "faction/top_info", "user/story_info", "user/mission/list", "ordeal_mission/info", "user/transfer_info" })
            await Fine(client.Post(path, ("last_used_character_ids", new long[0])), path);

        house.Server.Developer.Give(new Prize(Product.Type.Stone, 100_000));
        foreach (var ticket in master.Items.All.Where(item => item.category == Item.Category.GachaTicket)) house.Server.Developer.Give(new Prize(Product.Type.Item, ticket.id, 50));
        foreach (var gacha in master.Gachas.All.Where(gacha => Halvo.Server.Term.IsOpen(gacha, house.Server.World.Clock.Now)))
        {
            var (kind, isMultiple) = (gacha.contentType == Gacha.ContentType.SkillCard ? "skill_card" : "battle_item", gacha.hasMultiple == true);
            await Fine(client.Get($"gacha/{kind}/content_list", ("gacha_id", gacha.id)), gacha.name);
            var way = gacha.id == master.Constant("tutorial_gacha_id") ? "tutorial_draw_by_stone" : gacha.consumeType == Gacha.ConsumeType.Stone ? "draw_by_stone" : "draw_by_ticket";
            var drawn = await Fine(client.Post($"gacha/{kind}/{way}", ("gacha_id", gacha.id), ("is_multiple", isMultiple)), gacha.name);
            // Five cards are dealt, whatever the draw: the client's table has no other layout.
            if (kind == "skill_card") Assert.Equal((gacha.name, 5, false), (gacha.name, drawn.As<GachaSkillCardDrawResponse>().acquiredSkillCards.Count, isMultiple));
        }
        foreach (var pack in master.Document.exchangeStoneToCoins) await Fine(client.Post("shop/exchange/stone/coin", ("exchange_stone_to_coin_id", pack.id)), "coins");
        foreach (var bundle in master.Document.shopProductMultis) await Fine(client.Post("shop/exchange/stone/item", ("shop_product_multi_id", bundle.id)), bundle.name);
        foreach (var item in master.MarketItems.All) await Fine(client.Post("market/purchase_googleplay", client.Receipt($"order-{item.id}", item.productIdentifier)), item.name);
        foreach (var row in master.Document.eventMasters.Where(row => Halvo.Server.Term.IsOpen(row, house.Server.World.Clock.Now))) await Fine(client.Post("event/info", ("event_master_id", row.id)), row.name);
        foreach (var fighter in info.characters) await Fine(client.Get("character/growth/max", ("character_id", fighter.id)), "growth");

        // The whole main story, each scenario unlocked by the one before.
        foreach (var story in master.Document.gameStoryMasters.OrderBy(story => story.id))
        {
            var (scenario, player) = (master.Scenarios.Find(StoryKind.Game, story.id)!, house.Server.World.Player(info.user.id));
            Assert.True(new Stories(house.Server.World, player, house.Server.World.Clock.Now).IsUnlocked(scenario), story.title);
            if (story.adventureScriptId is { } script) await Fine(client.Get("adventure/script_info", ("adventure_script_id", script)), story.title);
            if (scenario.IsQuest) house.Server.Developer.Story(story.id);
            else await Fine(client.Post("story/complete_adv", ("game_story_master_id", story.id)), story.title);
        }
    }

    /// <summary>The first three ordeals are a set: it pays once, when the last one is done, and never comes back.</summary>
    [Fact]
    public async Task Newcomers_complete_their_ordeals_once()
    {
        using var house = new ServerHouse(options => options with { OpenStart = true, ContentFolder = ShippedContent.Folder });
        using var client = await house.Player();
        var (master, developer) = (house.Server.World.Master, house.Server.Developer);
        var rules = master.Ordeals.All.Where(ordeal => ordeal.mission.type == Mission.Type.OrdealBeginner).ToList();
        var first = await Ordeals();
        Assert.Equal(rules.Select(ordeal => ordeal.mission.id), first.missions.Select(ordeal => ordeal.missionId));
        Assert.Equal(0, first.replaceableCount);

        foreach (var ordeal in rules)
        {
            Assert.Equal(0, await Rewards());
            developer.Count(ordeal.counter, ordeal.mission.value);
            await client.Post("mypage", ("last_used_character_ids", new long[0]));
        }
        Assert.Equal(1, await Rewards());
        Assert.True((await Ordeals()).replaceableCount > 0);

        // Once around all chains.
        for (var i = 0; i < 6; i++)
        {
            foreach (var ordeal in (await Ordeals()).missions) developer.Count(master.Ordeals[ordeal.missionId].counter, ordeal.mission.value);
            Assert.DoesNotContain((await Ordeals()).missions, ordeal => ordeal.progressStatus != Mission.ProgressStatus.Completed && ordeal.mission.type == Mission.Type.OrdealBeginner);
        }
        Assert.Equal(1, await Rewards());

        async Task<OrdealMissionInfoResponse> Ordeals() => (await client.Post("ordeal_mission/info")).As<OrdealMissionInfoResponse>();

        async Task<int> Rewards() => (await client.Get("user/gift/list", ("page", 1), ("filter_types", (int)Gift.FilterType.Stone))).As<UserGiftListResponse>()
            .userGifts.Count(gift => gift.productNumber == master.Constant("ordeal_beginner_reward_stone") && gift.explanation.Contains("新人"));
    }
}
