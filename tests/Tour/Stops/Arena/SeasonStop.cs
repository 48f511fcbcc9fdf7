using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Battle;
using Tour.Stops.Home;
using Moment = Halvo.Server.Stage;

namespace Tour.Stops.Arena;

/// <summary>The month's fights are over, and a new season has begun: both are told once.</summary>
public sealed class SeasonStop : Stop
{
    public override string Name => "arena-season";

    public override void Run(Visitor visitor)
    {
        var developer = visitor.Game!.Server!.Developer;
        visitor.GoHome();
        GameClock.Start(visitor);
        Enter(visitor);
        visitor.WaitUntil(static () => World.Find<ArenaNotifyWindow>() != null, "the new season");
        visitor.Sheet("start", 3, Enumerable.Range(0, 9), _ => visitor.Wait(0.42f));
        visitor.WaitUntil(static () => Visitor.IsReady("EntryButton"), "the way in");
        visitor.Wait(1);
        visitor.Picture("greeting");
        Enter(visitor);
        visitor.Wait(2);
        if (World.Find<ArenaNotifyWindow>() != null) throw new TourException("the season is told of twice");

        developer.Rank(User.ArenaRankCode.RankC, 3, 8);
        developer.SetClock(Moment.ArenaEnd);
        GameClock.Start(visitor);
        Enter(visitor);
        visitor.WaitUntil(static () => World.Find<ArenaNotifyWindow>() != null, "the season's end");
        visitor.Sheet("end", 3, Enumerable.Range(0, 12), _ => visitor.Wait(0.8f));
        visitor.Wait(4);
        visitor.Picture("reward");
        visitor.Tap("NoticeButton");
        visitor.WaitUntil(static () => World.Find<ArenaNotifyWindow>() == null, "the window goes");
        visitor.Wait(2);
    }

    static void Enter(Visitor visitor)
    {
        var scenes = Managers.Get<SceneManager>();
        if (scenes.currentMainScene == typeof(ArenaTopScene))
        {
            scenes.ChangeScene<MyPageMapScene>();
            visitor.Await<MyPageMapScene>();
            visitor.Wait(1);
        }
        scenes.ChangeScene<ArenaTopScene>();
        visitor.Await<ArenaTopScene>();
    }
}
