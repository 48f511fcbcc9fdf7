using System.Linq;
using System.Threading.Tasks;
using Halvo.Models.Data;
using Halvo.Server;
using Xunit;

namespace Server.Tests;

public class GrowthCallTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Characters_gear_and_cards(bool open)
    {
        using var player = await CheckedPlayer.Begin(open);
        var info = await player.Client.Info();
        var (fighter, second) = (info.characters[0].id, info.characters[1].id);
        long Gear(int kind) => info.userBattleItems.First(gear => gear.battleItemId == kind && gear.equippedCharacterId == 0).id;

        await player.Post("character/battle_item/equip", ("character_id", fighter), ("user_battle_item_id", Gear(10)));
        await player.Post("character/battle_item/unequip", ("character_id", fighter), ("category_type", 1));
        await player.Post("character/battle_item/equip_accessory", ("character_id", fighter), ("accessory1", Gear(30)), ("accessory2", null), ("accessory3", Gear(31)));
        await player.Post("character/battle_item/recommend_equip", ("character_id", second), ("user_battle_item_ids", new[] { Gear(10), Gear(11), Gear(30) }));
        await player.Post("character/battle_item/equip_visual", ("character_id", fighter), ("tops_battle_item_id", 2), ("shoes_battle_item_id", null));
        var dressed = await player.Client.Info();
        Assert.Equal((31, null), (dressed.characters[0].equippedBattleItem!.accessory3, dressed.characters[0].equippedBattleItem!.accessory1));
        Assert.Equal((10, 30, 24), (dressed.characters[1].equippedBattleItem!.glove, dressed.characters[1].equippedBattleItem!.accessory1, dressed.characters[1].equippedCost));

        await player.Post("character/tiredness/recover", ("character_id", fighter));
        var deck = info.skillCards.Where(card => card.equippedCharacterId == fighter).OrderBy(card => card.skillId).Select(card => card.id).ToList();
        await player.Post("character/skill_deck/change", [("character_id", fighter), .. deck.Select((id, i) => ($"skill_card_id{i + 1}", (object?)(i == 7 ? 0 : id)))]);
        Assert.Equal(7, (await player.Client.Info()).skillCards.Count(card => card.equippedCharacterId == fighter));

        await player.Post("character/growth/receive_tutorial_souls");
        await player.Get("character/growth/unlocked", ("character_id", fighter));
        var most = (await player.Get("character/growth/max", ("character_id", fighter))).As<CharacterGrowthMaxResponse>();
        await player.Post("character/growth/unlock", ("character_id", fighter), ("growth_tree_master_ids", most.growthTreeMasterIds.AsEnumerable().Reverse()));
        Assert.Equal(most.afterLevel, (await player.Client.Info()).characters[0].level);
        if (open)
        {
            await player.Post("story/complete_adv", ("character_story_master_id", 1));
            await player.Post("character/growth/limit_break", ("character_id", fighter), ("limit_break_level", 1));
            static bool Ready(SkillCardData card) => card is { totalGotCount: >= 4, skillLevel: 1 };
            while (!(await player.Client.Info()).skillCards.Exists(Ready)) (await player.Client.Post("gacha/skill_card/draw_by_stone", ("gacha_id", SampleGoods.CardGacha))).Fine();
            await player.Post("skill_card/enhance", ("skill_card_id", (await player.Client.Info()).skillCards.First(Ready).id));
        }
        var enhanced = (await player.Post("user/battle_item/enhance", ("base_user_battle_item_id", Gear(12)), ("material_user_battle_item_ids", new[] { Gear(13), Gear(14) }))).As<UserBattleItemEnhanceResponse>();
        Assert.Equal((2, 120, 13), (enhanced.userBattleItem.level, enhanced.userBattleItem.levelExperiencePoint, enhanced.userBattleItem.power));
        var sale = (await player.Post("user/battle_item/sell", ("user_battle_item_ids", new[] { Gear(15) }))).As<UserBattleItemSellResponse>();
        Assert.Equal(115, sale.receivedAmount);
        if (open) player.Covered(CharacterCalls.All);
    }

    /// <summary>Each reason has its own answer: souls, an awakening, or nothing left.</summary>
    [Fact]
    public async Task Who_can_open_nothing_hears_why()
    {
        using var house = new ServerHouse();
        using var client = await house.Player();
        var (user, fighter) = ((await client.Info()).user.id, (await client.Info()).characters[0].id);
        Assert.Equal(Halvo.Server.Error.SoulsMissing, await Ask(static (_, _) => { }));
        Assert.Equal(Halvo.Server.Error.AwakeningMissing, await Ask(static (master, hero) =>
        {
            while (Growth.Open(master, hero, hero.Nodes).FirstOrDefault() is { } node) hero.Nodes.Add(node.id);
        }));
        Assert.Equal(Halvo.Server.Error.FullyGrown, await Ask(static (master, hero) =>
            hero.Nodes = [.. master.Nodes.All.Where(node => node.characterMasterId == hero.MasterId).Select(static node => node.id)]));

        async Task<int> Ask(System.Action<Master, Fighter> grow)
        {
            house.Server.Developer.Run(() =>
            {
                var player = house.Server.World.Player(user);
                player.Souls.Clear();
                grow(house.Server.World.Master, player.Characters.First(hero => hero.Id == fighter));
                return true;
            });
            return (await client.Get("character/growth/max", ("character_id", fighter))).Error;
        }
    }
}
