using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Server.Tests;

/// <summary>Five factions with a home and two more spots each, a public and a private team, ten computer players; what new accounts get.</summary>
static class SamplePeople
{
    public static void Fill(ClientDataJsonResponse document, WorldDocument world)
    {
        document.phaseWarDominanceLabelPercentageList.AddRange([10, 30]);
        for (var faction = 1; faction <= 5; faction++)
        {
            document.factions.Add(new FactionData { id = faction, name = $"faction {faction}", leaderNpcId = 1 });
            world.homes.Add(new HomeSpot { spotId = faction * 10, factionId = faction });
            for (var i = 0; i < 3; i++)
                document.spots.Add(new SpotData
                {
                    id = faction * 10 + i, name = $"spot {faction}-{i}", spotType = i == 0 ? Spot.SpotType.Home : Spot.SpotType.Base, gradeId = 1, mapX = faction * 100 + i * 20, mapY = 0,
                    adjacentSpotIds = i == 2 && faction < 5 ? [faction * 10 + 11] : i == 1 && faction > 1 ? [faction * 10 - 8] : [],
                });
            for (var team = 0; team < 2; team++)
                world.teams.Add(new BotTeam { id = faction * 2 - 1 + team, name = $"team {faction}-{team}", comment = "", factionId = faction, isPrivate = team == 1, requirement = new(), symbol = new() });
            for (var i = 0; i < 10; i++)
                world.bots.Add(new Bot
                {
                    id = faction * 10 + i, name = $"bot {faction}-{i}", comment = "hi", factionId = faction, teamId = faction * 2 - 1 + i % 2, strength = 1 + i, symbol = new(),
                    characters = SampleFighters.Masters.Select(id => new BotCharacter { characterMasterId = id, skillIds = [SampleFighters.Exclusive(id)] }).ToList(),
                });
        }
        document.spotLevelMasters.AddRange([
            new() { id = 1, gradeId = 1, level = 1, flagCount = 3, requireRubyToNextLevel = 30 }, new() { id = 2, gradeId = 1, level = 2, flagCount = 4, requireRubyToNextLevel = 40 },
            new() { id = 3, gradeId = 1, level = 3, flagCount = 5 },
        ]);
        document.devoteRubyRewardMasters.AddRange(Enumerable.Range(1, 2).Select(id => new DevoteRubyRewardMasterData { id = id, npcId = 1, devoteRuby = id * 50, productType = Product.Type.Coin, productNumber = id, amount = 1 }));
        document.weeklyScoreRankingRewardSections.Add(new() { id = 1, lowestRank = 1 });
        document.weeklyScoreRankingRewardSectionProducts.Add(new() { id = 1, sectionId = 1, productType = Product.Type.Coin, productNumber = 7, amount = 1 });
        document.seasonMeritPointRankingRewardSections.AddRange(Enumerable.Range(1, 5).Select(rank => new SeasonMeritPointRankingRewardSectionData { id = rank, factionRank = rank, lowestRank = 1000 }));
        document.seasonMeritPointRankingRewardSectionProducts.AddRange(Enumerable.Range(1, 5).Select(id => new SeasonMeritPointRankingRewardSectionProductData { id = id, sectionId = id, productType = Product.Type.Coin, productNumber = 8, amount = 1 }));
        foreach (var kind in System.Enum.GetValues<WorldLineKind>()) world.lines.Add(new WorldLine { kind = kind, text = "{0} says hello" });
        document.npcWordsMasters.Add(new NpcWordsMasterData { id = 1, npcId = 1, sceneName = "mypage_main_in_out_of_period", words = "…" });
        document.stamps.Add(new StampData { id = 1, startAt = ContentWeek.Ever, endAt = ContentWeek.Never });
        document.colors.Add(new ColorData { id = 1 });
        document.userSymbolMasters.AddRange(Enumerable.Range(1, 3).Select(id => new UserSymbolMasterData { id = id, canChangeColor = id == 1, receiveContextType = UserSymbol.ReceiveContextType.InitialGrant }));
        document.teamSymbolMasters.AddRange([new() { id = 1, canChangeColor = true }, new() { id = 2, isBackground = true }]);

        world.starter = new StarterRules
        {
            // One exclusive and seven job cards a character, four common ones to spare.
            characters = SampleFighters.Masters.Select(id => new StarterCharacter { characterMasterId = id, skillIds = [SampleFighters.Exclusive(id), .. Enumerable.Range(2000 + id * 100, 7)] }).ToList(),
            spareSkillIds = [3001, 3002, 3003, 3004],
            spareBattleItemIds = [10, 11, 12, 13, 14, 15, 28, 29, 30, 31],
            holdings =
            [
                Reward(Product.Type.Stone, 3000), Reward(Product.Type.Coin, 100_000), Reward(Product.Type.Ruby, 500), Reward(Product.Type.Item, SampleGoods.Ticket, 2),
                Reward(Product.Type.Item, SampleGoods.Drink, 3), Reward(Product.Type.Item, SampleGoods.StarPiece, 3), Reward(Product.Type.Soul, 1, 60),
            ],
            gifts = Enumerable.Range(1, 6).Select(i => new WorldGift { productType = Product.Type.Coin, productNumber = i * 100, amount = 1, explanation = "welcome" }).ToList(),
            symbol = new UserSymbolSettingData { userSymbolMasterId1 = 1, colorId1 = 1 },
            comment = "よろしくお願いします！", mailSubject = "ようこそ", mailBody = "{0}\n{1}",
        };
        world.openStart = new StarterRules
        {
            holdings = [Reward(Product.Type.Stone, 30_000), Reward(Product.Type.Coin, 1_000_000), Reward(Product.Type.Soul, 1, 5000), Reward(Product.Type.Soul, 2, 50), Reward(Product.Type.Item, SampleGoods.PartA, 5), Reward(Product.Type.Item, SampleGoods.PartB, 5)],
        };
    }

    static WorldReward Reward(Product.Type type, int number, int amount = 1) => new() { productType = type, productNumber = number, amount = amount };
}
