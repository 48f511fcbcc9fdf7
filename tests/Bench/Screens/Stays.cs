/*
 * Pairs names with walks that bring a fresh visitor to a screen and leave him there. ScreensBench
 * runs a walk to its end, waits for loading and then measures the screen at rest, so no opening
 * time is taken for these. A walk should return only once its screen is up, since the bench does
 * not check afterwards which screen stands.
 */
using System;
using Halvo;
using Halvo.Models.Data;
using Tour;
using Tour.Stops.App;
using Tour.Stops.Battle;
using Tour.Stops.Gacha;
using Tour.Stops.Home;
using Tour.Stops.Results;
using Tour.Stops.Rooms;
using Tour.Stops.Story;
using Tour.Together;
using World = Engine.World;

namespace Bench.Screens;

/// <summary>Screens that one reaches only by playing, each with a visitor of its own who goes there and stays.</summary>
static class Stays
{
    /// <summary>
    /// The name is the row in the table and also what BENCH_SCREENS is matched against, by
    /// containment and with case. "BattleScene" picks both the quest and the arena, and since the
    /// filter is split at commas, so does "BattleScene, a quest".
    /// </summary>
    public static readonly (string Name, Action<Visitor> Go)[] All =
    [
        ("TopScene", static visitor => visitor.SkipToTitle()),
        ("TopMenuWindow", static visitor =>
        {
            visitor.SkipToTitle();
            visitor.Tap("MenuButton");
            visitor.Await<TopMenuWindow>();
        }),
        ("GachaResultScene", Draw),
        ("StoryAdventureScene", static visitor =>
        {
            visitor.GoHome();
            visitor.GoToScenarios();
            visitor.BeginScenario();
            // The party may be asked for first, or the story may begin at once. Waiting for either
            // keeps the walk from hanging on a button that does not come; the tap follows only in
            // the first case.
            visitor.WaitUntil(static () => Visitor.IsReady("PartyOkButton") || World.Find<StoryAdventureScene>() != null, "the party");
            if (Visitor.IsReady("PartyOkButton")) visitor.Tap("PartyOkButton");
            visitor.Await<StoryAdventureScene>(40);
        }),
        ("ArenaMatchingScene", static visitor =>
        {
            visitor.GoHome();
            Pair.Enter(visitor, new(Pair.Rank(visitor), Pair.Party) { newRoom = ArenaRoom.PrivacyType.PrivateRandom, mode = ArenaTopScene.Mode.Exhibition });
        }),
        ("ArenaResultWindow", static visitor =>
        {
            visitor.GoHome();
            ArenaResultStop.Open(visitor, ArenaResultStop.Sample((4, 3, 1), (4, 3, 3), 1));
        }),
        ("BattleResultWindow", static visitor =>
        {
            visitor.GoHome();
            FactionResultStop.Open(visitor, FactionResultStop.Sample(isWin: true));
        }),
        ("BattlePveResultWindow", static visitor =>
        {
            visitor.GoHome();
            QuestResultStop.Open(visitor, QuestResultStop.Sample());
            visitor.WaitUntil(static () => Visitor.IsReady("OkButton"), "the ways on");
        }),
        ("BattleScene, a quest", static visitor =>
        {
            visitor.GoHome();
            BattleWays.SkipLessons();
            visitor.EnterQuest(201);
            visitor.PassOpening();
            visitor.WaitUntil(static () => Thumb.Battle != null, "the board", 60);
        }),
        ("BattleScene, the arena", static visitor =>
        {
            visitor.GoHome();
            BattleWays.SkipLessons();
            visitor.StartOnline(isArena: true);
            visitor.WaitUntil(static () => Thumb.Battle != null, "the board", 60);
        }),
        ("BattleMatchingScene", static visitor => FactionRoomStop.Enter(visitor)),
    ];

    /// <summary>
    /// Plays a whole draw. The question has to be answered and the animation has to stand before
    /// SkipAllButton is tapped; the result is awaited last, so that it is what gets measured.
    /// </summary>
    static void Draw(Visitor visitor)
    {
        visitor.OpenGacha();
        visitor.Tap("CardButton");
        visitor.Tap("DrawButton");
        visitor.WaitUntil(static () => Visitor.IsReady("OkButton"), "the question");
        visitor.Tap("OkButton");
        visitor.Await<GachaSkillAnimationScene>();
        visitor.WaitForScreen();
        visitor.Wait(6);
        visitor.Tap("SkipAllButton");
        visitor.Await<GachaResultScene>();
    }
}
