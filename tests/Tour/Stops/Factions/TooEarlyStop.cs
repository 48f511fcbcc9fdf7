using System.Linq;
using Ardun.Practices.ServiceLocation;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Home;
using Moment = Halvo.Server.Stage;
using World = Engine.World;

namespace Tour.Stops.Factions;

/// <summary>Somebody who has not risen in the arena yet asks for the war: the captain says what is missing, and outside everything can be tapped again.</summary>
public sealed class TooEarlyStop : Stop
{
    public override string Name => "factions-early";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome(Moment.War);
        MyUserData.Instance!.user.tutorialProgress = TutorialUtil.MapEnd;
        ServiceLocator.Current.GetInstance<SceneManager>().ChangeScene<FactionTopScene>(new FactionTopScene.Param(FactionTopScene.DisplayView.Default, null, ""));
        visitor.Await<FactionTopScene>();
        visitor.Wait(4);
        visitor.Picture("captain");
        visitor.WaitUntil(() =>
        {
            visitor.Tap(568, 320);
            visitor.Wait(0.7f);
            return World.Find<FactionTopScene>() == null && !Visitor.IsShieldUp();
        }, "the way out", 40);
        visitor.Wait(2);
        var header = World.Find<GeneralHeader>()!;
        if (header.Object.GetAllBelow<ButtonBase>().Any(static button => button.Object.ActiveInHierarchy && !button.isInteractable)) throw new TourException("the bar stays dead");
    }
}
