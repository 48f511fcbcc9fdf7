/*
 * Walks one player through the calls that spend, earn and exchange goods, in an order in which
 * each step leaves what a later one needs. Steps that must succeed go through CheckedPlayer, which
 * sends each POST twice, so exact amounts also prove that nothing is charged or credited double.
 * Expected refusals go through player.Client and compare the error number. Each test ends with
 * Covered, so a new call in one of the lists makes it fail until a step is added.
 */
using System.Globalization;
using System.Linq;
using System.Threading.Tasks;
using Halvo.Models.Data;
using Halvo.Server;
using Xunit;

namespace Server.Tests;

public class EconomyCallTests
{
    [Fact]
    public async Task Gacha_shop_missions_gifts_and_stories()
    {
        using var player = await CheckedPlayer.Begin();
        await player.Get("gacha/user_gacha_draw_list");
        var odds = (await player.Get("gacha/skill_card/content_list", ("gacha_id", SampleGoods.CardGacha))).As<GachaSkillCardContentListResponse>();
        // Exactly 100, which decimal allows where double might miss by a trifle. The odds are
        // texts, hence the invariant culture.
        Assert.Equal(100m, odds.gachaSkillCards.Sum(card => decimal.Parse(card.odds, CultureInfo.InvariantCulture)));
        Assert.Equal(100m, odds.gachaRarityOddses.Sum(rarity => decimal.Parse(rarity.odds, CultureInfo.InvariantCulture)));
        await player.Get("gacha/battle_item/content_list", ("gacha_id", SampleGoods.GearGacha));
        await player.Post("gacha/skill_card/tutorial_draw_by_stone", ("gacha_id", SampleGoods.TutorialGacha));
        var before = (await player.Client.Info()).stoneHavingAmount;
        await player.Post("gacha/skill_card/draw_by_stone", ("gacha_id", SampleGoods.CardGacha));
        // The draw was sent twice but paid once: a second charge would show as 300 less.
        Assert.Equal(before - 150, (await player.Client.Info()).stoneHavingAmount);
        await player.Post("gacha/skill_card/draw_by_ticket", ("gacha_id", SampleGoods.CardTicketGacha));
        var drawn = (await player.Post("gacha/battle_item/draw_by_stone", ("gacha_id", SampleGoods.GearGacha), ("is_multiple", true))).As<GachaBattleItemDrawResponse>();
        Assert.Equal(11, drawn.acquiredUserBattleItemIds.Count);
        await player.Post("gacha/battle_item/draw_by_ticket", ("gacha_id", SampleGoods.GearTicketGacha), ("is_multiple", false));

        await player.Post("shop/exchange/stone/coin", ("exchange_stone_to_coin_id", 1));
        await player.Post("shop/exchange/stone/item", ("shop_product_multi_id", 1));
        await player.Get("user/market/top_info");
        // Nothing can be bought before an age is given. The same question two lines on must be
        // answered the other way.
        Assert.Equal(false, (await player.Get("market/check_purchasable", ("market_item_id", 1)))["purchasable"]);
        await player.Post("shop/update_age_auth", ("age_auth_type", 1));
        Assert.Equal(true, (await player.Get("market/check_purchasable", ("market_item_id", 1)))["purchasable"]);
        // Refused, so it is sent by the plain client; Post would fail on any error.
        Assert.Equal(1101, (await player.Client.Post("market/purchase_appstore", ("receipt", "x"))).Error);
        // Kept in a variable because the same order is reported again below, first unchanged and
        // then with another signature.
        var receipt = player.Client.Receipt("order-1", "stone.1");
        var paid = (await player.Post("market/purchase_googleplay", receipt)).As<MarketPurchaseResponse>();
        // Reported again by a client that never closed the purchase: fine, but without a second credit.
        Assert.Equal(paid.afterStone, (await player.Post("market/purchase_googleplay", receipt)).As<MarketPurchaseResponse>().afterStone);
        // The same signed data with a wrong signature: that the order is already known must not
        // get it past the check.
        Assert.Equal(1003, (await player.Client.Post("market/purchase_googleplay", ("signed_data", receipt[0].Item2), ("signature", "0"))).Error);

        var missions = (await player.Post("user/mission/list")).As<UserMissionListResponse>();
        // Rewards are claimed by the player's own mission id, which has to be looked up in the
        // list by missionId.
        await player.Post("user/mission/receive_reward", ("user_mission_id", missions.userMissions.First(mission => mission.missionId == 1).id));
        await player.Post("user/mission/multi_receive_reward");
        var ordeals = (await player.Post("ordeal_mission/info")).As<OrdealMissionInfoResponse>();
        Assert.Contains(ordeals.missions, ordeal => ordeal.progressStatus == Mission.ProgressStatus.Completed);
        await player.Post("ordeal_mission/replace", ("user_mission_id", ordeals.missions[^1].id));
        var gifts = (await player.Get("user/gift/list", ("page", null), ("sort_order", 2), ("sort_type", 1))).As<UserGiftListResponse>();
        // Takes just the gifts that the list has shown, which may be fewer than the player has.
        var received = (await player.Post("user/gift/receive", ("page", 1), ("sort_order", 2), ("sort_type", 1), ("filter_types", new int[0]), ("user_gift_ids", gifts.userGifts.Select(gift => gift.id)))).As<UserGiftReceiveResponse>();
        // The total less those listed must be left: of 30 gifts with 20 on the page, 10 remain.
        Assert.Equal(gifts.userGiftAmount - gifts.userGifts.Count, received.userGiftAmount);

        await player.Post("user/story_info");
        await player.Get("story/challenge_info", ("game_story_episode_master_id", 2));
        await player.Get("adventure/script_info", ("adventure_script_id", 1));
        // Story 23 is refused at this point while 21, right after it, goes through.
        Assert.Equal(1101, (await player.Client.Post("story/complete_adv", ("game_story_master_id", 23))).Error);
        await player.Post("story/complete_adv", ("game_story_master_id", 21));
        // Shop calls of the type OtherPurchase are taken out of the list before it is checked.
        player.Covered(GachaCalls.All, [.. ShopCalls.All.Where(call => call is not OtherPurchase)], MissionCalls.All, StoryCalls.All);
    }

    [Fact]
    public async Task Collections_and_wishes()
    {
        using var player = await CheckedPlayer.Begin();
        // Must come first: the exchange below lives on what is assembled here.
        await player.Post("user/collection/assemble", ("collection_id", 1), ("assemble_count", 3));
        await player.Post("user/collection/exchange", ("collection_incentive_id", 1), ("exchange_count", 2));
        // Two exchanges were allowed and a third is refused. The count of 2 in the next line shows
        // that neither the repeated POST nor the refused one was added.
        Assert.Equal(1101, (await player.Client.Post("user/collection/exchange", ("collection_incentive_id", 1), ("exchange_count", 1))).Error);
        Assert.Equal(2, (await player.Get("user/collection/info")).As<UserCollectionInfoResponse>().exchangeCounts[0].exchangeCount);
        await player.Get("user/collection/card/info", ("collection_card_term_id", 1));
        await player.Post("user/collection/card/exchange", ("collection_card_id", 1), ("exchange_count", 1));

        await player.Post("user/collection/wish/request", ("collection_parts_id", 1), ("amount", 2));
        // Read once, so wishes[1] still means the same wish after the first has been hidden. The
        // list must hold at least two.
        var wishes = (await player.Get("user/collection/wish/list")).As<UserCollectionWishListResponse>().wishList;
        await player.Post("user/collection/wish/hide", ("user_collection_wish_id", wishes[0].id));
        await player.Post("user/collection/wish/grant", ("user_collection_wish_id", wishes[1].id), ("amount", 1));
        // The request was made without learning its id, so the own wish is looked up in the info
        // before it can be cancelled.
        var mine = (await player.Get("user/collection/info")).As<UserCollectionInfoResponse>().wishList[0];
        await player.Post("user/collection/wish/cancel", ("user_collection_wish_id", mine.id));

        // Somebody grants the next one after a minute.
        await player.Post("user/collection/wish/request", ("collection_parts_id", 2), ("amount", 2));
        // Just over the minute. The wish before was cancelled, so only the new one can be granted.
        player.Wait(61);
        var gift = (await player.Get("user/gift/list", ("page", 0), ("sort_order", 2), ("sort_type", 1))).As<UserGiftListResponse>().userGifts[0];
        // The newest wish arrives as a gift, in full: both pieces of part B.
        Assert.Equal((SampleGoods.PartB, 2), (gift.productNumber, gift.amount));
        player.Covered(CollectionCalls.All);
    }
}
