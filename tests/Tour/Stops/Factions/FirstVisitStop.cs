using Ardun.Practices.ServiceLocation;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Home;
using Tour.Stops.Tutorial;
using Moment = Halvo.Server.Stage;

namespace Tour.Stops.Factions;

/// <summary>Somebody who has risen in the arena hears of the war, goes where he is sent, and joins his first battle: by taps alone.</summary>
public sealed class FirstVisitStop : Stop
{
    public override string Name => "factions-first";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome(Moment.War);
        visitor.Game!.Server!.Developer.Progress(TutorialUtil.UnionArenaRank);
        MyUserData.Instance!.user.tutorialProgress = TutorialUtil.UnionArenaRank;
        Managers.Get<SceneManager>().ChangeScene<MyPageMapScene>();
        visitor.Await<MyPageMapScene>();
        visitor.WaitForScreen();
        visitor.Tap(40, 604);
        visitor.WaitForScreen();
        new Pupil(visitor).LearnUntil(TutorialUtil.UnionTalkEnd, pictures: true);
        visitor.WaitUntil(static () => Visitor.IsReady("PartyOkButton"), "the party");
        visitor.Tap("PartyOkButton");
        visitor.WaitUntil(static () => Visitor.IsReady("ReadyButton"), "the room", 60);
    }
}
