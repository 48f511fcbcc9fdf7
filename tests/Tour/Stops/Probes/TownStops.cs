using System;
using System.Linq;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Halvo.Server;
using Tour.Stops.Characters;
using Tour.Stops.Home;
using Tour.Stops.Story;
using World = Engine.World;

namespace Tour.Stops.Probe;

public sealed class TownNewsStop : Stop
{
    public override string Name => "town-news";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        var server = visitor.Game!.Server!.Developer;
        MyUserData.SaveLastReadNewsDate(default);
        visitor.Change<StoryTopScene>();
        visitor.WaitForScreen();
        visitor.Change<MyPageScene>();
        visitor.WaitForScreen();
        visitor.WaitForLoading();
        visitor.Picture("before");
        server.Next("news/list", Trick.Error, 1101, 1);
        visitor.Tap("NewsButton");
        visitor.WaitForLoading();
        visitor.CloseMessage();
        visitor.Wait(1);
        visitor.Picture("failed");
        visitor.Tap("CloseNewsButton");
        visitor.Wait(1);
        visitor.Picture("still");
        visitor.Tap("NewsButton");
        visitor.WaitForLoading();
        visitor.Wait(1);
        visitor.Tap("CloseNewsButton");
        visitor.Wait(1);
        visitor.Picture("read");
        visitor.Complaints.Clear();
        visitor.Tap("nameButtonBase");
        visitor.Await<GeneralUserProfilePopupScene>();
        visitor.WaitForLoading();
        visitor.Wait(1);
        visitor.Picture("profile");
        visitor.Tap("CopyCodeButton");
        visitor.Wait(1);
    }
}

public sealed class TownEndStop : Stop
{
    public override string Name => "town-end";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        visitor.Game!.Server!.Developer.Story(301);
        visitor.GoToScenarios();
        visitor.Picture("list");
        visitor.BeginScenario();
        visitor.WaitUntil(static () => World.Find<StoryAdventureScene>() != null && Visitor.IsReady("SkipButton"), "the adventure", 40);
        Console.WriteLine("music " + SoundManager.Current!.GetBgmChannelState().name);
        visitor.Tap("SkipButton");
        visitor.Tap("OkButton");
        visitor.WaitUntil(static () => World.Find<StoryAdventureResultWindow>() != null, "the end", 40);
        visitor.Sheet("sheet", 6, Enumerable.Range(0, 36), _ => visitor.Wait(0.12f));
        visitor.WaitForLoading();
        visitor.Wait(2);
        visitor.Picture("after");
        Console.WriteLine("music " + SoundManager.Current!.GetBgmChannelState().name);
    }
}

public sealed class TownDarkStop : Stop
{
    public override string Name => "town-dark";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        visitor.Change<StoryTopScene>();
        visitor.WaitForScreen();
        var story = GameStoryMasterData.GetByNumber(1, 1)!;
        MyUserData.Instance!.user.tutorialProgress = 100;
        Console.WriteLine("story " + story.id);
        Ardun.Practices.ServiceLocation.ServiceLocator.Current.GetInstance<SceneManager>().AddScene<StoryAdventureResultWindow>(null, new StoryAdventureResultWindowParam(story, new CompleteAdvResponse(), 0));
        visitor.WaitUntil(static () => World.Find<StoryAdventureResultWindow>() != null, "the end", 40);
        visitor.Wait(1.6f);
        visitor.Sheet("sheet", 6, Enumerable.Range(0, 36), _ => visitor.Wait(0.08f));
        visitor.WaitForLoading();
        visitor.Wait(2);
    }
}

public sealed class TownAutoStop : Stop
{
    public override string Name => "town-auto";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        MyUserData.SaveFirstTimeDescription(MyUserData.FirstTimeDescriptionType.Growth_V2);
        visitor.Game!.Server!.Developer.Story(MasterData.Constant.TUTORIAL_FOR_AUTO_GAME_STORY_ID - 1);
        visitor.GoToScenarios();
        visitor.BeginScenario(static row => row.scenario.story.questId == 201);
        visitor.PassAdventure();
        var (thumb, began) = (new Tour.Stops.Battle.Thumb(visitor), Time.Now);
        while (Time.Now - began < 120)
        {
            if (Visitor.Find("LessonTap") is { ActiveInHierarchy: true }) { Console.WriteLine($"{Time.Now:0.0} talk"); visitor.Wait(1.2f); visitor.Tap(568, 320); continue; }
            if (BattleTutorialManager.IsCameraScrollLocked && Tour.Stops.Battle.Thumb.Battle is { } battle)
            {
                visitor.Wait(2);
                visitor.Picture("dark");
                var me = battle.logic.myCharacter!;
                var before = me.position;
                foreach (var x in new[] { 200, 300, 400, 500, 600 })
                    foreach (var y in new[] { 250, 320, 390 }) visitor.Tap(x, y);
                visitor.Wait(2);
                Console.WriteLine($"from {before.x},{before.y} to {me.position.x},{me.position.y}");
                visitor.Picture("tapped");
                visitor.Tap(World.Find<BattleAutoTypeButton>()!.Object);
                visitor.Wait(3);
                Console.WriteLine($"auto {battle.logic.autoPlayEnabled}, locked {BattleTutorialManager.IsCameraScrollLocked}, at {me.position.x},{me.position.y}");
                return;
            }
            thumb.PassPages();
            visitor.Wait(0.2f);
        }
    }
}
