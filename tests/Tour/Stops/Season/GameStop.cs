using System;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.App;
using Tour.Stops.Battle;
using Tour.Stops.Characters;
using Tour.Stops.Gacha;
using Tour.Stops.Home;
using Tour.Stops.Story;
using Tour.Stops.Tutorial;
using Moment = Halvo.Server.Stage;

namespace Tour.Stops.Season;

/// <summary>The whole game, from the first start to the end of a season, by taps alone: only the calendar is turned on.</summary>
public sealed class GameStop : Stop
{
    const int Blows = 4;

    public override string Name => "game";

    public override void Run(Visitor visitor)
    {
        var server = visitor.Game!.Server!.Developer;
        server.Start(open: false);
        visitor.StartAsNewPlayer();
        GameClock.Start(visitor);
        visitor.Tap("AgreeButton");
        new Pupil(visitor).LearnUntil(TutorialUtil.MapEnd, pictures: true);
        visitor.Wait(3);
        Look(visitor, "town");
        visitor.ComeHome();

        TakePresents(visitor);
        PlayStory(visitor);
        Draw(visitor);
        Grow(visitor);
        Turn(visitor, Moment.War);
        RiseInArena(visitor);
        // On a busy machine the arena outlasts the fight that the factions had.
        Turn(visitor, Moment.War);
        GoToWar(visitor);
        visitor.ComeHome();
        Turn(visitor, Moment.OffSeason);
        EndSeason(visitor);
    }

    void Turn(Visitor visitor, Moment moment)
    {
        visitor.Game!.Server!.Developer.SetClock(moment);
        GameClock.Tell(visitor);
    }

    static void Look(Visitor visitor, string name)
    {
        visitor.WaitForLoading(0.5f);
        visitor.Wait(0.5f);
        visitor.Picture(name);
        Console.WriteLine($"{Time.Now:0} s: {name}");
    }

    static void TakePresents(Visitor visitor)
    {
        visitor.Tap("PresentButton");
        visitor.WaitForScreen();
        Look(visitor, "presents");
        visitor.Tap("ReceiveAllButton");
        visitor.WaitUntil(static () => World.Find<PresentBoxReceiveSuccessPopup>() != null, "the presents");
        Look(visitor, "taken");
        visitor.ComeHome();
    }

    static void PlayStory(Visitor visitor)
    {
        visitor.GoToScenarios();
        Look(visitor, "scenarios");
        visitor.BeginScenario();
        visitor.PassAdventure();
        visitor.PassOpening();
        // The first fight without a guide still teaches something.
        new Pupil(visitor).LearnUntil(TutorialUtil.End, isEnough: static () => Thumb.Battle is not { logic.isSettled: false });
        visitor.LeaveBattle();
        visitor.WaitForScreen();
        Look(visitor, "story");
        visitor.ComeHome();
    }

    static void Draw(Visitor visitor)
    {
        visitor.Tap("GachaButton");
        visitor.Tap("CardButton");
        visitor.WaitUntil(static () => Visitor.IsReady("DrawButton"), "the cards");
        Look(visitor, "gacha");
        visitor.Tap("DrawButton");
        visitor.WaitUntil(static () => Visitor.IsReady("OkButton"), "the question");
        visitor.Wait(0.5f);
        visitor.Tap("OkButton");
        visitor.Await<GachaSkillAnimationScene>();
        visitor.Tap("SkipAllButton");
        visitor.WaitForShelf();
        Look(visitor, "drawn");
        visitor.ComeHome();
    }

    /// <summary>Level, deck and gear of the first hero.</summary>
    static void Grow(Visitor visitor)
    {
        visitor.Tap("CharacterButton");
        visitor.LearnToGrow();
        if (Visitor.IsReady("AutoLevelUpButton")) visitor.Tap("AutoLevelUpButton");
        visitor.WaitForLoading();
        Look(visitor, "growth");
        visitor.Tap("LevelUpOkButton");
        visitor.WaitUntil(static () => !Visitor.IsReady("LevelUpOkButton") && (Visitor.IsReady("AutoLevelUpButton") || Visitor.IsReady("AutoLimitBreakButton")), "the new level", 60);
        Look(visitor, "grown");
        visitor.Tap(45, 603);
        visitor.WaitUntil(static () => Visitor.IsReady("ModeButton"), "the list");
        visitor.Wait(1);

        visitor.Tap(1020, 400);
        visitor.Await<CharaStatusScene>();
        visitor.Wait(3);
        ListenToAll(visitor);
        visitor.Tap("RecommendButton");
        visitor.Wait(2);
        Look(visitor, "gear");
        visitor.Tap(45, 603);
        visitor.WaitUntil(static () => Visitor.IsReady("ModeButton"), "the list again");
        visitor.Wait(1);

        visitor.Tap("ModeButton");
        visitor.Wait(2);
        visitor.Tap(1000, 512);
        visitor.Await<CharaSkillDeckEditScene>();
        visitor.WaitForScreen();
        visitor.Wait(1);
        visitor.Tap("RecommendButton");
        visitor.Wait(2.5f);
        Look(visitor, "deck");
        visitor.Tap(45, 603);
        visitor.ComeHome();
    }

    static void ListenToAll(Visitor visitor)
    {
        for (var silence = 0; silence < 5; silence++)
        {
            if (WayHome.IsGuided)
            {
                visitor.Tap(600, 90);
                silence = 0;
            }
            visitor.Wait(0.5f);
        }
    }

    /// <summary>The first step up is enough for the factions to take notice.</summary>
    static void RiseInArena(Visitor visitor)
    {
        while (!TutorialUtil.GetIsCleared(TutorialUtil.UnionArenaRank))
        {
            visitor.Tap("ArenaButton");
            visitor.WaitUntil(static () => Visitor.IsReady("EntryButton"), "the arena", 60);
            Look(visitor, "arena");
            visitor.Tap("EntryButton");
            visitor.Tap("PartyOkButton");
            Fight(visitor, "arena-fight");
            visitor.ComeHome();
        }
    }

    static void Fight(Visitor visitor, string name)
    {
        visitor.WaitUntil(static () => Thumb.Battle is { logic.currentTurnNumber: > 0 }, "the battle", 180);
        var blows = 0;
        new Thumb(visitor).Play(deed =>
        {
            if (!deed.Contains(": at ", StringComparison.Ordinal)) return;
            visitor.Wait(0.7f);
            visitor.Picture($"{name}-{++blows}");
            // The others would fight as long as he does.
            if (blows == Blows) visitor.Game!.Server!.Developer.Steer(MyUserData.Instance!.user.id, hp: 1, end: Halvo.Models.Data.Battle.ResultType.Win);
        });
        visitor.LeaveBattle();
        visitor.WaitForScreen();
    }

    static void GoToWar(Visitor visitor)
    {
        new Pupil(visitor).LearnUntil(TutorialUtil.UnionTalkEnd, pictures: true);
        visitor.WaitUntil(static () => Visitor.IsReady("PartyOkButton"), "the party");
        visitor.Tap("PartyOkButton");
        visitor.WaitUntil(static () => Visitor.IsReady("ReadyButton"), "the room", 60);
        visitor.Wait(12);
        Look(visitor, "war-room");
        visitor.Tap("ReadyButton");
        Fight(visitor, "war-fight");
        Look(visitor, "war");
    }

    /// <summary>The next visit to the faction is the first after the last battle of the season.</summary>
    static void EndSeason(Visitor visitor)
    {
        // A new day may have begun, and the home tells of it first.
        for (var i = 0; i < 60 && World.Find<FactionNotifyWindow>() == null; i++)
        {
            if (Array.Find(WayHome.Exits, Visitor.IsReady) is { } exit) visitor.Tap(exit);
            else if (Visitor.IsReady("BattleButton")) visitor.Tap("BattleButton");
            visitor.Wait(1);
        }
        visitor.Await<FactionNotifyWindow>(60);
        for (var i = 0; World.Find<FactionNotifyWindow>() != null; i++)
        {
            if (i == 300) throw new TourException("the season does not end");
            if (i % 8 == 0) visitor.Picture($"season-{i / 8}");
            visitor.Wait(0.5f);
            if (i % 4 == 3) visitor.Tap(568, 60);
        }
        visitor.Wait(2);
        if (MyUserData.Instance!.user.name != "はやて") throw new TourException("somebody else has finished the season");
    }
}
