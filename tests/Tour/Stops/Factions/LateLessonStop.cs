using Ardun.Practices.ServiceLocation;
using Ardun.Util;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Battle;
using Tour.Stops.Home;
using Moment = Halvo.Server.Stage;
using World = Engine.World;

namespace Tour.Stops.Factions;

/// <summary>A newcomer is shown the way into his first battle, and looks at it until the battles are over: he is led out again.</summary>
public sealed class LateLessonStop : Stop
{
    public override string Name => "factions-first-late";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome(Moment.War);
        GameClock.Start(visitor);
        visitor.Game!.Server!.Developer.Progress(TutorialUtil.UnionArenaRank);
        MyUserData.Instance!.user.tutorialProgress = TutorialUtil.UnionArenaRank;
        var guide = Visitor.Guide;
        guide.unionTutorialStarted = true;
        Managers.Get<SceneManager>().ChangeScene<FactionTopScene>(new FactionTopScene.Param(FactionTopScene.DisplayView.Default, null, ""));
        visitor.Await<FactionTopScene>();
        visitor.WaitUntil(() =>
        {
            visitor.Tap(568, 200);
            visitor.Wait(0.7f);
            return guide.isSpotlightDisplayed;
        }, "the hand that points at the battles", 60);
        visitor.Wait(1);
        var info = World.Find<FactionTopScene>()!.factionTopInfoResponse!;
        var end = info.phases.Find(phase => phase.id == info.phaseId)!.GetCurrentWarPeriodEndAt(DateTimeUtil.Now)!.Value;
        visitor.Game.Server.Developer.MoveClock(end.AddSeconds(3) - DateTimeUtil.Now);
        GameClock.Tell(visitor);
        visitor.WaitUntil(static () => Visitor.IsReady("OkButton"), "the word about it");
        visitor.Wait(0.5f);
        visitor.Picture("told");
        visitor.Tap("OkButton");
        visitor.Await<MyPageMapScene>();
        visitor.WaitForScreen();
    }
}
