using Ardun.Practices.ServiceLocation;
using Ardun.Util;
using Halvo;
using Halvo.Server;
using Tour.Stops.Battle;
using Moment = Halvo.Server.Stage;
using World = Engine.World;

namespace Tour.Stops.Factions;

/// <summary>Somebody is on his way out of the house when a phase ends, and the way is long: he is told of the day when he comes back.</summary>
public sealed class LeavingStop : Stop
{
    public override string Name => "factions-leaving";

    public override void Run(Visitor visitor)
    {
        visitor.GoToFaction(Moment.War);
        var (developer, scenes) = (visitor.Game!.Server!.Developer, Managers.Get<SceneManager>());
        developer.Next("mypage", Trick.Delay, 4000);
        developer.MoveClock(DateTimeUtil.Now.Date.AddDays(1).AddSeconds(5) - DateTimeUtil.Now);
        GameClock.Tell(visitor);
        scenes.ChangeScene<MyPageScene>();
        // On some days presents wait there.
        visitor.WaitUntil(static () => World.Find<MyPageTopScene>() != null || World.Find<LoginBonusScene>() != null, "his home", 20);
        visitor.WaitForScreen();
        if (World.Find<FactionNotifyWindow>() != null) throw new TourException("the notices of the house have followed him home");
        scenes.ChangeScene<FactionTopScene>(new FactionTopScene.Param(FactionTopScene.DisplayView.Default, null, ""));
        visitor.WaitUntil(static () => World.Find<FactionNotifyPhaseEnd>() is { Object.ActiveInHierarchy: true }, "the results of the day", 20);
        visitor.Picture("told");
    }
}
