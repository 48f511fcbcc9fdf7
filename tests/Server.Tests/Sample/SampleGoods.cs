using System.Collections.Generic;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Server.Tests;

/// <summary>Items, souls, gachas, shop, market and collections. Everything that can end is open for the week.</summary>
static class SampleGoods
{
    public const int Ticket = 1, Drink = 2, StarPiece = 3, CollectionItem = 4, PartA = 5, PartB = 6, Fever = 7;
    public const int CardGacha = 1, CardTicketGacha = 2, GearGacha = 3, GearTicketGacha = 4, TutorialGacha = 5, ClosedGacha = 6;

    public static void Fill(ClientDataJsonResponse document)
    {
        var constants = new Dictionary<string, int>
        {
            ["max_spot_enhance_count"] = 100, ["bond_gauge_max"] = 100, ["spot_executive_vote_closing_hour"] = 23,
            ["max_user_coin_amount"] = 9_999_999, ["max_user_stone_amount"] = 9_999_999, ["max_user_item_amount"] = 9_999_999,
            ["max_user_battle_item_amount"] = 300, ["max_collection_parts_user_item_amount"] = 99, ["max_collection_parts_trade_amount"] = 5,
            ["max_collection_parts_trade_count"] = 3, ["star_piece_item_id"] = StarPiece, ["tutorial_gacha_id"] = TutorialGacha, ["tutorial_skill_id"] = 3000,
            ["tutorial_main_character_id"] = 1, ["max_mail_send_body_width"] = 400, ["max_scout_requesting_count"] = 10, ["need_recover_tiredness_point_second"] = 600, ["faction_max_possible_transfer_num"] = 3,
        };
        foreach (var (key, value) in constants) document.constants.Add(new ConstData { constantKey = key, constantValue = value });
        foreach (var (id, category) in new[]
                 {
                     (Ticket, Item.Category.GachaTicket), (Drink, Item.Category.RecoverTirednessItem), (StarPiece, Item.Category.StarPiece),
                     (CollectionItem, Item.Category.Collection), (PartA, Item.Category.CollectionParts), (PartB, Item.Category.CollectionParts), (Fever, Item.Category.Fever),
                 })
            document.items.Add(new ItemData { id = id, name = $"item {id}", category = category });
        document.souls.Add(new SoulData { id = 1, name = "common soul", type = Soul.Type.Common, category = Soul.Category.Common });
        document.souls.Add(new SoulData { id = 2, name = "limit soul", type = Soul.Type.LimitBreak, category = Soul.Category.LimitBreak });

        Add(CardGacha, Gacha.ContentType.SkillCard, Gacha.ConsumeType.Stone, price: 300, draws: 5);
        Add(CardTicketGacha, Gacha.ContentType.SkillCard, Gacha.ConsumeType.Ticket, price: 1, draws: 5);
        Add(GearGacha, Gacha.ContentType.BattleItem, Gacha.ConsumeType.Stone, price: 100, draws: 1);
        Add(GearTicketGacha, Gacha.ContentType.BattleItem, Gacha.ConsumeType.Ticket, price: 1, draws: 1);
        Add(TutorialGacha, Gacha.ContentType.SkillCard, Gacha.ConsumeType.Stone, price: 0, draws: 5);
        Add(ClosedGacha, Gacha.ContentType.SkillCard, Gacha.ConsumeType.Stone, price: 300, draws: 5);
        document.gachas[^1].endAt = ContentWeek.Base.AddDays(-1);

        document.exchangeStoneToCoins.Add(new ExchangeStoneToCoinData { id = 1, stone = 100, coin = 10_000, bonusCoin = 500 });
        document.shopProductMultis.Add(new ShopProductMultiData { id = 1, name = "bundle", stone = 200 });
        document.shopProductContents.Add(new ShopProductContentData { id = 1, shopProductMultiId = 1, productType = Product.Type.Item, productNumber = Drink, amount = 3 });
        document.shopProductContents.Add(new ShopProductContentData { id = 2, shopProductMultiId = 1, productType = Product.Type.BattleItem, productNumber = 10, amount = 2 });
        document.marketItems.Add(new MarketItemLargeData { id = 1, name = "stones", productIdentifier = "stone.1", totalAmount = 500, paidAmount = 400, price = 490, startAt = ContentWeek.Ever, endAt = ContentWeek.Never });
        document.marketItems.Add(new MarketItemLargeData { id = 2, name = "campaign", productIdentifier = "stone.2", totalAmount = 900, paidAmount = 900, price = 4_800, isCampaign = true, startAt = ContentWeek.Ever, endAt = ContentWeek.Never });
        document.shopAgeAuthTypeLimitAmounts.AddRange([new() { ageAuthType = Shop.AgeAuthType.FifteenOrLess, limitAmount = 5000 }, new() { ageAuthType = Shop.AgeAuthType.EighteenOrMore }]);

        document.collections.Add(new CollectionData { id = 1, itemId = CollectionItem, isTradable = true, startAt = ContentWeek.Base, endAt = ContentWeek.Base.AddDays(9) });
        document.collectionPartsList.AddRange([new() { id = 1, collectionId = 1, itemId = PartA }, new() { id = 2, collectionId = 1, itemId = PartB }]);
        document.collectionIncentives.Add(new CollectionIncentiveData { id = 1, collectionId = 1, productType = Product.Type.Stone, productNumber = 30, amount = 1, requiredAmount = 1, exchangeLimitedCount = 2 });
        document.collectionIncentives.Add(new CollectionIncentiveData { id = 2, collectionId = 1, productType = Product.Type.BattleItem, productNumber = 11, amount = 1, requiredAmount = 1 });
        document.collectionCardTerms.Add(new CollectionCardTermData { id = 1, startAt = ContentWeek.Ever, endAt = ContentWeek.Never });
        document.collectionCards.Add(new CollectionCardData { id = 1, collectionCardTermId = 1, skillId = 3004, skillLevel = 1, requiredAmount = 2, exchangeLimitedCount = 3 });

        void Add(int id, Gacha.ContentType content, Gacha.ConsumeType consume, int price, int draws) => document.gachas.Add(new GachaData
        {
            id = id, name = $"gacha {id}", contentType = content, consumeType = consume, ticketItemId = consume == Gacha.ConsumeType.Ticket ? Ticket : null,
            requiredAmount = price, firstRequiredAmount = price / 2, drawNum = draws, startAt = ContentWeek.Base.AddDays(-7), endAt = ContentWeek.Base.AddDays(14),
            hasMultiple = content == Gacha.ContentType.BattleItem, multipleRequiredAmount = price * 10, multipleDrawNum = 11,
        });
    }
}
