/*
 * Lists, for each screen, how to call for it and where to stand before, as Way records that
 * ScreensBench works through. The bench turns the whole list into a ToList before it opens the
 * first screen, so whatever stands outside a lambda here, such as fetches and master data lookups,
 * runs once and up front. For each of two openings the bench returns to the town, runs Before
 * unmeasured, lets things rest, and then times Open until the Way's Screen is active. A lambda
 * therefore runs twice and has to work both times. OfPeace is listed in a visit at Pause, OfWar in
 * one at War.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Ardun.Practices.ServiceLocation;
using Ardun.Scene;
using Ardun.ServiceModel;
using Ardun.Util;
using Halvo;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Tour;
using View = Halvo.FactionTopScene.DisplayView;
using World = Engine.World;

namespace Bench.Screens;

/// <summary>The ways to all screens that stand still: from the town, or from the screen to which they belong.</summary>
sealed class Ways(Visitor visitor)
{
    /// <summary>
    /// Looked up at each use, so the static lambdas below need to capture nothing.
    /// </summary>
    static SceneManager Scenes => Managers.Get<SceneManager>();

    /// <summary>
    /// Needs a loaded user with at least one character; read when a lambda runs, not when the list
    /// is made.
    /// </summary>
    static CharacterLargeData Hero => MyUserData.Instance!.characters[0];

    public IEnumerable<Way> OfPeace()
    {
        // Has to come before the list is built, because Stories fetches the story info while it is
        // being listed.
        visitor.Game!.Server!.Developer.Story(203);
        // The spreads run each iterator to its end right here. An exception in one of them loses
        // the whole list, not just one screen.
        return [.. Home(), .. Stories(), .. Characters(), .. Goods(), .. Collection(), .. Town(), .. Settings(), .. Arena()];
    }

    /// <summary>
    /// Turns a service call into a plain value by waiting until it is completed; the name of T
    /// tells in a complaint what was awaited. Result is not checked for null.
    /// </summary>
    T Fetch<T>(Operation<T> call) where T : class
    {
        visitor.WaitUntil(() => call.IsCompleted, typeof(T).Name);
        return call.Result!;
    }

    /// <summary>
    /// For screens reached by a plain scene change. The param is made while listing, so both
    /// openings get the same object. The view does not choose anything, it only goes into the name:
    /// "gear" gives "CharaTopScene, gear".
    /// </summary>
    static Way Page<T>(object? param = null, string view = "", Action? before = null) where T : SceneRoot => new(typeof(T), () => Scenes.ChangeScene<T>(param), view, before);

    /// <summary>By a tap on a button of the screen before.</summary>
    Way Tap<T>(string button, Action before) where T : SceneRoot => new(typeof(T), () => Press(button), "", () =>
    {
        before();
        // Waits for the button in the unmeasured part, so that Open can press it at once and Press
        // finds it.
        visitor.WaitUntil(() => Visitor.IsReady(button), button);
    });

    /// <summary>
    /// Touches the button where it stands now; it has to exist. The step between down and up gives
    /// the game a frame in which the finger is down, and the release is left to the first step the
    /// bench makes itself. The step in here counts towards the bench's time and its longest frame,
    /// but not towards its number of frames.
    /// </summary>
    void Press(string button)
    {
        var place = Engine.PointerScript.PlaceOf(Visitor.Find(button)!);
        visitor.Host.Pointer.Down(0, place.X, place.Y);
        visitor.Host.Step();
        visitor.Host.Pointer.Up(0, place.X, place.Y);
    }

    /// <summary>
    /// For use in Before: goes to a screen through the visitor, outside the measured time. Page is
    /// its measured counterpart.
    /// </summary>
    void Enter<T>(object? param = null) where T : SceneRoot => visitor.Change<T>(param);

    IEnumerable<Way> Home()
    {
        void Begin()
        {
            // MyPageScene is what is asked for, but MyPageTopScene is the root that appears. That
            // is why the first Way below names the latter as its Screen.
            Scenes.ChangeScene<MyPageScene>();
            visitor.Await<MyPageTopScene>();
            visitor.WaitUntil(static () => Visitor.IsReady("MissionButton"), "the home");
        }
        yield return new(typeof(MyPageTopScene), static () => Scenes.ChangeScene<MyPageScene>());
        // The bench starts from this very screen, so Before has to leave it. Otherwise it would be
        // active already when called for.
        yield return new(typeof(MyPageMapScene), static () => Scenes.ChangeScene<MyPageMapScene>(), "", Begin);
        yield return Tap<OrdealPopupScene>("MissionButton", Begin);
        // Relies on Begin having left MyPageTopScene standing; without it Find has nothing to open
        // the window from.
        yield return new(typeof(MissionWindow), static () => World.Find<MyPageTopScene>()!.OpenLegacyMission(static _ => { }), "", Begin);
        yield return Tap<PresentBoxPopupScene>("PresentButton", Begin);
        yield return new(typeof(PresentBoxSortFilterPopupScene), static () => PresentBoxSortFilterPopupScene.Open(Scenes, new(new(), null, null)), "", Begin);
        yield return Tap<SNSNewsWindow>("NewsButton", Begin);
        yield return new(typeof(MirrativLinkPopupScene), static () => MirrativLinkPopupScene.Open(Scenes), "", Begin);
    }

    IEnumerable<Way> Stories()
    {
        // Fetched once and shared by the pages below.
        var info = Fetch(Services.Get<UserService>().StoryInfo());
        var (story, festival) = (MasterData.gamestorymasters[1], MasterData.eventstorymasters[0]);
        var series = MasterData.characterstoryepisodemasters[0];
        yield return Page<StoryTopScene>(new StoryTopScene.Param(info));
        yield return Page<StoryGameEpisodeScene>(new StoryGameEpisodeSceneParam(story.gameStoryEpisodeMasterId, info, null));
        yield return Page<StoryGameScenarioScene>(new StoryGameScenarioSceneParam(story, info, null, null));
        // The button belongs to the scenario scene, so Before enters that with the same story as
        // the page above.
        yield return new(typeof(StoryRewardConfirmWindow), () => Press("RewardButton"), "", () => Enter<StoryGameScenarioScene>(new StoryGameScenarioSceneParam(story, info, null, null)));
        yield return Page<StoryEventEpisodeScene>(new StoryEventEpisodeSceneParam(null, info, null, "", null));
        yield return Page<StoryEventScenarioScene>(new StoryEventScenarioSceneParam(festival, info, null, null));
        yield return Page<StoryCharacterSelectScene>(new StoryCharacterSelectSceneParam(info));
        yield return Page<StoryCharacterEpisodeScene>(new StoryCharacterEpisodeSceneParam(series.characterMasterId, info, null));
        // Character and series come from the same row, so they fit each other.
        yield return Page<StoryCharacterScenarioScene>(new StoryCharacterScenarioSceneParam(series.characterMasterId, series.characterStoryEpisodeSeriesId, info, null));
        yield return Page<StoryCitadelScenarioScene>(new StoryFactionScenarioSceneParam(null, info));
    }

    IEnumerable<Way> Characters()
    {
        void Begin()
        {
            Enter<CharaTopScene>("Gear");
            visitor.WaitUntil(static () => Visitor.IsReady("ModeButton"), "the list");
        }
        // Children are added to a CharaTopScene that already stands, which Begin provides. The
        // type is passed on as the child to add and is also what the bench waits for.
        Way Child<T>() where T : SceneRoot => new(typeof(T), static () => World.Find<CharaTopScene>()!.AddChildScene(Hero, typeof(T)), "", Begin);
        yield return Page<CharaTopScene>("Gear", "gear");
        // The same root as the line above with another param; the view keeps the two rows apart in
        // the table.
        yield return Page<CharaTopScene>("Skill", "cards");
        yield return Child<CharaGrowthTreeScene>();
        yield return Child<CharaSkillDeckEditScene>();
        yield return Child<CharaStatusScene>();
        yield return new(typeof(PassiveEffectListPopupScene), static () => PassiveEffectListPopupScene.Open(Scenes, Hero.id));
    }

    static IEnumerable<Way> Goods()
    {
        yield return Page<EquipItemListScene>();
        // Calls what the detail popup calls for its button, without opening the popup. The user
        // needs an item below the highest level, or First throws while the screen is being opened.
        yield return new(typeof(EquipItemEnhanceScene), static () => BattleItemDetailPopupScene.OnPopupClickEnhance(MyUserData.Instance!.userBattleItems.First(static item => !item.IsMaxLevel())));
        yield return new(typeof(BattleItemDetailPopupScene), static () => BattleItemDetailPopupScene.Open(Scenes, new() { userBattleItemData = MyUserData.Instance!.userBattleItems[0] }));
        yield return new(typeof(EquipItemSortFilterPopupScene), static () => EquipItemSortFilterPopupScene.Open(Scenes, new(new EquipItemFilterAndSortData(EquipItemFilterAndSortData.SceneType.EquipItemList), null)));
        yield return Page<UsualItemListScene>();
        yield return new(typeof(SkillCardDetailPopupScene), static () => SkillCardDetailPopupScene.Open(Scenes, new() { skillCardData = MyUserData.Instance!.skillCards[0] }));
        yield return new(typeof(SkillCardSortFilterPopupScene), static () => SkillCardSortFilterPopupScene.Open(Scenes, new(new SkillCardFilterAndSortData(), null)));
    }

    static IEnumerable<Way> Collection()
    {
        yield return Page<CollectionTopScene>();
        yield return Page<CollectionListScene>();
        yield return Page<CollectionWishboardScene>();
        // Looked up while listing: without a collection that is open now, First throws and no list
        // of peace comes about.
        yield return Page<CollectionExchangeScene>(new CollectionExchangeScene.Param([], MasterData.collections.First(static row => row.IsOpen(DateTimeUtil.Now))));
        // Unlike the collection above, a missing term is allowed for; the screen is then left out
        // of the table.
        if (MasterData.collectioncardterms.FirstOrDefault(static row => row.IsOpen(DateTimeUtil.Now)) is { } term) yield return Page<CollectionExchangeCardScene>(new CollectionExchangeCardScene.Param(term));
    }

    static IEnumerable<Way> Town()
    {
        yield return Page<GachaTopScene>();
        yield return Page<ShopTopScene>();
        yield return Page<ShopCoinScene>();
        // Popups and windows such as this one stand over the town and would outlast the return to
        // it. With Before null, the bench removes the Screen first, so the second opening is a
        // real one.
        yield return new(typeof(PurchaseCoinPopupScene), static () => PurchaseCoinPopupScene.Open(Scenes, null));
        yield return new(typeof(EventPageTabScene), static () => HalvoSceneChanger.Instance.ChangeScene<EventPageTabScene>("1", null, null));
        yield return new(typeof(GeneralUserProfilePopupScene), static () => GeneralUserProfilePopupScene.Open(Scenes, MyUserData.Instance!.user.id, false, null));
        yield return new(typeof(SNSWindow), static () => SNSWindow.Open(new SNSWindowParam(SNSType.FactionChat, null, true, true, null, true, "", ""), null));
        yield return Page<FriendScene>();
        yield return Page<MyTeamScene>();
        yield return Page<CafeTopScene>();
        yield return Page<SymbolScene>();
    }

    IEnumerable<Way> Settings()
    {
        void Begin()
        {
            Enter<SettingScene>();
        }
        yield return Page<SettingScene>();
        yield return Page<HelpTopScene>();
        yield return Tap<SettingSoundScene>("SoundKey", Begin);
        yield return Tap<SettingGraphicsScene>("GraphicsKey", Begin);
        yield return Tap<SettingPushScene>("PushKey", Begin);
        yield return Tap<SettingBackupScene>("BackupKey", Begin);
        yield return Tap<SettingSupportScene>("SupportKey", Begin);
        yield return Tap<SettingInformationScene>("InfoKey", Begin);
        yield return Tap<SettingSuggestionScene>("SuggestionKey", Begin);
    }

    IEnumerable<Way> Arena()
    {
        void Begin()
        {
            Enter<ArenaTopScene>();
            // EntryButton serves as the sign that the arena is ready, also for the Ways that tap
            // another button; Tap then waits for its own.
            visitor.WaitUntil(static () => Visitor.IsReady("EntryButton"), "the arena", 40);
        }
        yield return Page<ArenaTopScene>();
        yield return Tap<ArenaRankPopupScene>("RankButton", Begin);
        yield return Tap<ArenaRankingPopupScene>("RankingButton", Begin);
        yield return Tap<BattleMatchingMemberConfirmPopupScene>("EntryButton", Begin);
        // Opened by a direct call instead of a tap, but still over the arena, hence Begin.
        yield return new(typeof(BattleMatchingMemberChangeOverlayScene), static () => BattleMatchingMemberChangeOverlayScene.Open(Scenes, MyUserData.CharacterDeckHistoryKey.Arena, null, static _ => { }, 0, 1), "", Begin);
    }

    public IEnumerable<Way> OfWar()
    {
        var info = Fetch(Services.Get<FactionService>().TopInfo());
        // One root in five views. Each view gets its own param and its own row, such as
        // "FactionTopScene, Ranking".
        foreach (var view in new[] { View.Default, View.BattleList, View.TalkDetail, View.Ranking, View.SeasonDetail }) yield return Page<FactionTopScene>(new FactionTopScene.Param(view, null, ""), $"{view}");
        // Here and in the next two, the view asked of FactionTopScene leads to another root. Page
        // would wait for FactionTopScene, so the Screen is named by hand.
        yield return new(typeof(FactionMapTopScene), static () => Scenes.ChangeScene<FactionTopScene>(new FactionTopScene.Param(View.Map, null, "")));
        yield return new(typeof(FactionMapVoteScene), static () => Scenes.ChangeScene<FactionTopScene>(new FactionTopScene.Param(View.Vote, null, "")));
        yield return new(typeof(FactionConcededScene), static () => Scenes.ChangeScene<FactionTopScene>(new FactionTopScene.Param(View.Conceded, null, "")));
        // Fetched while listing, so that the request is not part of the time the window takes to
        // open.
        var spot = Fetch(Services.Get<SpotService>().Info(MasterData.spots[0].id)).seasonSpot;
        yield return new(typeof(FactionMapSpotWindow), () => FactionMapSpotWindow.Show(Scenes, spot));
        // OpenSchedule is called on a standing FactionTopScene, so Before has to enter it.
        yield return new(typeof(ScheduleScene), static () => World.Find<FactionTopScene>()!.OpenSchedule(), "", () => Enter<FactionTopScene>(new FactionTopScene.Param(View.Default, null, "")));
        yield return new(typeof(RankingListPopupScene), () => RankingListPopupScene.Open(Scenes, RankingListPopupScene.ListType.Around, RankingListPopupScene.TabType.Weekly, 1, info));
        yield return new(typeof(WeeklyRewardPopupScene), static () => WeeklyRewardPopupScene.Open(Scenes));
        yield return new(typeof(MeritRewardPopupScene), () => MeritRewardPopupScene.Open(Scenes, info.factionRankings, info.season.id));
    }
}
