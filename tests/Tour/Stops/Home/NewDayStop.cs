using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Halvo;
using Halvo.Models.Service;

namespace Tour.Stops.Home;

/// <summary>A game day begins while the player is away from home: the next screen tells him, and its presents wait at home.</summary>
public sealed class NewDayStop : Stop
{
    public override string Name => "home-newday";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        visitor.Tap("StoryButton");
        visitor.Await<StoryTopScene>();
        visitor.Wait(1);
        visitor.SleepTillNoon(1);
        var answer = Services.Get<UserService>().Userinfo(null);
        visitor.WaitUntil(() => answer.IsCompleted, "the new time");
        Managers.Get<SceneManager>().ChangeScene<GachaTopScene>();
        visitor.WaitUntil(() => Visitor.Find("OkButton") != null, "the message");
        visitor.Wait(1);
        visitor.Picture("message");
        visitor.Tap(Visitor.Find("OkButton")!);
        visitor.Await<LoginBonusScene>();
        visitor.WaitForScreen();
        visitor.Wait(2);
    }
}
