using System;
using System.Linq;
using Halvo.Models.Data;
using Xunit;

namespace Server.Tests;

static class Spending
{
    /// <summary>Whatever happened: no amount is negative or above its limit.</summary>
    public static void Check(UserinfoResponse info)
    {
        Assert.InRange(info.stoneHavingAmount, 0, 9_999_999);
        Assert.InRange(info.user.coin, 0, 9_999_999);
        Assert.InRange(info.user.ruby, 0, 9_999_999);
        Assert.InRange(info.userBattleItems.Count, 0, 300);
        Assert.All(info.userItems, item => Assert.InRange(item.havingAmount, 0, item.itemId is SampleGoods.PartA or SampleGoods.PartB ? 99 : 9_999_999));
        Assert.All(info.userSouls, soul => Assert.InRange(soul.havingAmount, 0, 9_999_999));
        Assert.Equal(info.skillCards.Count, info.skillCards.Select(card => card.skillId).Distinct().Count());
        Assert.All(info.characters, fighter => Assert.True(fighter.equippedCost <= fighter.maxEquipCost));
    }

    /// <summary>The next thing that a player without a plan does.</summary>
    public static (string Path, (string, object?)[] Body) Choose(PlainClient client, Random dice, UserinfoResponse info, int i)
    {
        var fighter = info.characters[dice.Next(info.characters.Count)];
        long Gear() => info.userBattleItems[dice.Next(info.userBattleItems.Count)].id;
        return dice.Next(17) switch
        {
            0 => ("gacha/skill_card/draw_by_stone", [("gacha_id", SampleGoods.CardGacha)]),
            1 => ("gacha/battle_item/draw_by_stone", [("gacha_id", SampleGoods.GearGacha), ("is_multiple", dice.Next(4) == 0)]),
            2 => ("gacha/skill_card/draw_by_ticket", [("gacha_id", SampleGoods.CardTicketGacha)]),
            3 => ("shop/exchange/stone/coin", [("exchange_stone_to_coin_id", 1)]),
            4 => ("shop/exchange/stone/item", [("shop_product_multi_id", 1)]),
            // The store reports some orders again.
            5 or 6 => ("market/purchase_googleplay", client.Receipt($"order-{i - dice.Next(3)}", "stone.1")),
            7 => ("user/mission/multi_receive_reward", []),
            8 => ("user/battle_item/sell", [("user_battle_item_ids", new[] { Gear(), Gear() }.Distinct())]),
            9 => ("user/battle_item/enhance", [("base_user_battle_item_id", Gear()), ("material_user_battle_item_ids", new[] { Gear() })]),
            10 => ("skill_card/enhance", [("skill_card_id", info.skillCards[dice.Next(info.skillCards.Count)].id)]),
            11 => ("character/battle_item/equip", [("character_id", fighter.id), ("user_battle_item_id", Gear())]),
            12 => ("user/collection/assemble", [("collection_id", 1), ("assemble_count", 1)]),
            13 => ("user/collection/exchange", [("collection_incentive_id", 2), ("exchange_count", 1 + dice.Next(2))]),
            14 => ("user/collection/card/exchange", [("collection_card_id", 1), ("exchange_count", 1)]),
            15 => ("mypage", [("last_used_character_ids", Array.Empty<long>())]),
            _ => ("character/growth/limit_break", [("character_id", fighter.id), ("limit_break_level", fighter.limitBreakLevel + 1)]),
        };
    }
}
