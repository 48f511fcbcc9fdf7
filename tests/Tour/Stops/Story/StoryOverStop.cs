using System.Linq;
using Ardun.Practices.ServiceLocation;
using Ardun.Util;
using Halvo;
using Halvo.Models.Data;
using Halvo.Util;
using Tour.Stops.Battle;
using Tour.Stops.Home;
using World = Engine.World;

namespace Tour.Stops.Story;

/// <summary>The festival ends while somebody reads one of its stories, and while he looks at what it sells: he is told once, and finds what goes on.</summary>
public sealed class StoryOverStop : Stop
{
    public override string Name => "story-over";

    public override void Run(Visitor visitor)
    {
        visitor.GoToFestival();
        GameClock.Start(visitor);
        BattleWays.SkipLessons();
        var end = MasterData.eventmasters.Where(static row => row.IsOpen()).Min(static row => row.endAt);
        Come(visitor, end.AddMinutes(-5));
        var scenes = Managers.Get<SceneManager>();
        scenes.ChangeScene<GachaTopScene>();
        visitor.WaitUntil(static () => Visitor.IsReady("CardButton"), "the doors");
        visitor.Tap("CardButton");
        visitor.WaitUntil(static () => Visitor.IsReady("DrawButton"), "the cards");
        Come(visitor, end.AddSeconds(2));
        visitor.Wait(2);
        if (World.Find<GachaBannerController>()!.current is not { } gacha || !gacha.IsOpen(DateTimeUtil.Now)) throw new TourException("a gacha that is over is still offered");

        Come(visitor, end.AddMinutes(-4));
        scenes.ChangeScene<StoryTopScene>();
        visitor.Await<StoryTopScene>();
        visitor.WaitForScreen();
        foreach (var button in new[] { "EventStoryButton", "EpisodeButton", "ScenarioButton" })
        {
            visitor.WaitUntil(() => Visitor.IsReady(button), button);
            visitor.Wait(1);
            visitor.Tap(button);
        }
        visitor.WaitUntil(static () => Visitor.IsReady("SkipButton"), "the adventure", 40);
        Come(visitor, end.AddSeconds(2));
        visitor.Tap("SkipButton");
        visitor.Tap("OkButton");
        visitor.Wait(2);
        visitor.WaitUntil(static () => Visitor.IsSeen("OkButton"), "the word about the end");
        visitor.Picture("told");
        visitor.CloseMessage();
        visitor.Await<StoryTopScene>();
        visitor.WaitForScreen();
    }

    static void Come(Visitor visitor, System.DateTime time)
    {
        visitor.Game!.Server!.Developer.MoveClock(time - DateTimeUtil.Now);
        GameClock.Tell(visitor);
        BaseScene.instance!.lastSceneChangedDateTime = DateTimeUtil.Now;
    }
}
