using System;
using Halvo;
using Tour;
using Tour.Stops.App;
using Tour.Stops.Battle;
using Tour.Stops.Gacha;
using Tour.Stops.Home;
using Tour.Stops.Results;
using Tour.Stops.Rooms;

namespace Bench.Screens;

/// <summary>Screens that one reaches only by playing, each with a visitor of its own who goes there and stays.</summary>
static class Stays
{
    public static readonly (string Name, Action<Visitor> Go)[] All =
    [
        ("TopScene", static visitor => visitor.SkipToTitle()),
        ("GachaResultScene", Draw),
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
