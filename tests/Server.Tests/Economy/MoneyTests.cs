using System;
using System.Collections.Generic;
using System.Linq;
using System.Threading.Tasks;
using Halvo.Models.Data;
using Halvo.Server;
using Xunit;

namespace Server.Tests;

/// <summary>Thousands of purchases, draws, sales and rewards in random order, many of them with a lost answer.</summary>
public class MoneyTests
{
    const int Players = 4, Calls = 2_500;

    [Fact]
    public Task Nothing_is_granted_twice_or_falls_below_zero() =>
        Task.WhenAll(Enumerable.Range(1, Players).Select(seed => Task.Run(() => Play(seed))));

    static async Task Play(int seed)
    {
        using var house = new ServerHouse();
        using var client = await house.Player();
        var (dice, seen) = (new Random(seed), new Dictionary<int, int>());
        var info = await client.Info();
        for (int i = 0; i < Calls; i++)
        {
            var (path, body) = Choose(client, dice, info, i);
            var text = client.Body(body);
            var isLost = dice.Next(5) == 0;
            if (isLost)
            {
                house.Server.Developer.Next(path, Trick.DropAfter);
                await Assert.ThrowsAnyAsync<System.Net.Http.HttpRequestException>(() => client.PostBody(path, text));
            }
            var answer = await client.PostBody(path, text);
            seen[answer.Error] = seen.GetValueOrDefault(answer.Error) + 1;
            Assert.True(answer.Error is 0 or 1003 or 1101, $"{path}: {answer.Error} {answer.Message} {string.Join('\n', house.Log)}");
            if (i % 10 != 0) continue;
            info = await client.Info();
            Check(info);
            Assert.Equal(house.Server.World.Ledger.Sum(info.user.id), info.stoneHavingAmount);
        }
        // A test in which everything is refused would prove nothing.
        Assert.True(seen[0] > Calls / 3 && seen[1101] > Calls / 100, string.Join(' ', seen));
    }

    static void Check(UserinfoResponse info)
    {
        Assert.InRange(info.stoneHavingAmount, 0, 9_999_999);
        Assert.InRange(info.user.coin, 0, 9_999_999);
        Assert.InRange(info.user.ruby, 0, 9_999_999);
        Assert.InRange(info.userBattleItems.Count, 0, 300);
        Assert.All(info.userItems, item => Assert.InRange(item.havingAmount, 1, item.itemId is SampleGoods.PartA or SampleGoods.PartB ? 99 : 9_999_999));
        Assert.All(info.userSouls, soul => Assert.InRange(soul.havingAmount, 1, 9_999_999));
        Assert.Equal(info.skillCards.Count, info.skillCards.Select(card => card.skillId).Distinct().Count());
        Assert.All(info.characters, fighter => Assert.True(fighter.equippedCost <= fighter.maxEquipCost));
    }

    static (string Path, (string, object?)[] Body) Choose(PlainClient client, Random dice, UserinfoResponse info, int i)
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
