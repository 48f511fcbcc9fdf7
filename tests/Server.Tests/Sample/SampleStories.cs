using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Server.Tests;

/// <summary>Two main episodes, a character story that opens by level, one for an event, missions, ordeals and login bonuses.</summary>
static class SampleStories
{
    public static void Fill(ClientDataJsonResponse document, WorldDocument world)
    {
        for (var episode = 1; episode <= 2; episode++)
        {
            document.gameStoryEpisodeMasters.Add(new GameStoryEpisodeMasterData { id = episode, episodeNumber = episode, title = $"episode {episode}" });
            for (var number = 1; number <= 3; number++)
                document.gameStoryMasters.Add(new GameStoryMasterData
                {
                    id = episode * 10 + number, gameStoryEpisodeMasterId = episode, scenarioNumber = number, title = $"{episode}-{number}", type = number == 2 ? Story.Type.Pve : Story.Type.Adv,
                    adventureScriptId = 1, questId = number == 2 ? episode : null, firstChallengeMasterId = 1, completeChallengeMasterId = 2,
                });
        }
        document.gameStoryChallengeMasters.Add(new GameStoryChallengeMasterData { id = 1, productType = Product.Type.Stone, productNumber = 10, amount = 1, description = "read it" });
        document.gameStoryChallengeMasters.Add(new GameStoryChallengeMasterData { id = 2, productType = Product.Type.Coin, productNumber = 500, amount = 1, description = "all" });
        world.scripts.Add(new AdventureScriptMasterData { id = 1, script = "[end]" });

        document.characterStoryEpisodeMasters.Add(new CharacterStoryEpisodeMasterData { id = 1, characterMasterId = 1, characterStoryEpisodeSeriesId = 1, type = CharacterStory.EpisodeType.LimitBreakCharacterFirst, requiredCharacterLevel = 5, title = "break" });
        document.characterStoryMasters.Add(new CharacterStoryMasterData { id = 1, characterStoryEpisodeSeriesId = 1, scenarioNumber = 1, type = Story.Type.Adv, adventureScriptId = 1, title = "break 1" });
        document.eventMasters.Add(new EventMasterData { id = 1, name = "event", startAt = ContentWeek.Base, endAt = ContentWeek.Base.AddDays(9) });
        document.eventMasters.Add(new EventMasterData { id = 2, name = "over", startAt = ContentWeek.Base.AddDays(-9), endAt = ContentWeek.Base.AddDays(-2) });
        world.eventPages.Add(new EventPageRules { eventMasterId = 1, parameters = """{"page":"sample"}""" });

        Add(1, Mission.Type.Normal, WorldCounter.GachaDrawn, 1, next: 2);
        Add(2, Mission.Type.Normal, WorldCounter.GachaDrawn, 5, isFirst: false);
        Add(3, Mission.Type.Daily, WorldCounter.Login, 1);
        Add(4, Mission.Type.Weekly, WorldCounter.CardEnhanced, 2);
        for (var slot = 1; slot <= 3; slot++)
            for (var order = 1; order <= 3; order++)
                world.ordeals.Add(new OrdealRules { mission = Data(slot * 10 + order, Mission.Type.OrdealNormal, 1), slot = slot, order = order, counter = slot == 1 ? WorldCounter.GachaDrawn : WorldCounter.BattleWon, bonusType = Mission.OrdealBonusType.Doubleup });
        world.loginBonuses.Add(new LoginBonusData
        {
            id = 1, type = LoginBonus.Type.Normal, assetBundleName = "login_bonus_1",
            loginBonusCumulativeList = Enumerable.Range(1, 3).Select(day => new LoginBonusCumulativeData { id = day, loginDays = day, productType = Product.Type.Stone, productNumber = day * 10, amount = 1 }).ToList(),
        });
        world.news.Add(new NewsData { id = 1, categoryType = News.CategoryType.Notice, title = "hello", displayedAt = ContentWeek.Base.AddHours(-5), body = "" });

        void Add(int id, Mission.Type type, WorldCounter counter, int value, int? next = null, bool isFirst = true) =>
            world.missions.Add(new MissionRules { mission = Data(id, type, value), counter = counter, nextMissionId = next, isFirst = isFirst });
        static MissionData Data(int id, Mission.Type type, int value) =>
            new() { id = id, type = type, value = value, title = $"mission {id}", productType = Product.Type.Stone, productNumber = 20, amount = 1, products = [] };
    }
}
