using System;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Engine;
using Halvo;
using Halvo.Models.Service;
using Tour.Stops.App;
using Moment = Halvo.Server.Stage;

namespace Tour.Stops.Home;

/// <summary>The present of the first day, and all that wait for somebody who comes back after a week.</summary>
public sealed class BonusStop : Stop
{
    public override string Name => "bonus";

    /// <summary>Between two festivals one of the presents is missing.</summary>
    public override DateTime? StartsAt => Noon;

    public override void Run(Visitor visitor)
    {
        visitor.Game!.Server!.Developer.SetClock(Moment.Pause);
        visitor.SignUp();
        visitor.Await<LoginBonusScene>();
        Reach(visitor, LoginBonusView.AnimationState.WillCurrentReward);
        visitor.Wait(0.9f);
        visitor.Picture("first");
        TakeNext(visitor);
        visitor.ReadNews();

        visitor.SleepTillNoon(8);
        var answer = Services.Get<UserService>().Userinfo(null);
        visitor.WaitUntil(() => answer.IsCompleted, "the new time");
        Managers.Get<SceneManager>().ChangeScene<GachaTopScene>();
        visitor.WaitUntil(() => Visitor.Find("OkButton") != null, "the message");
        visitor.Wait(1);
        visitor.Tap(Visitor.Find("OkButton")!);
        visitor.Await<LoginBonusScene>();
        foreach (var kind in new[] { "event", "campaign" })
        {
            Reach(visitor, LoginBonusView.AnimationState.DidNextReward);
            visitor.Wait(0.6f);
            visitor.Picture(kind);
            TakeNext(visitor);
        }
        Reach(visitor, LoginBonusView.AnimationState.DidNextReward);
        visitor.Wait(0.6f);
    }

    static void TakeNext(Visitor visitor)
    {
        Reach(visitor, LoginBonusView.AnimationState.DidNextReward);
        visitor.Tap(568, 320);
        visitor.Wait(1);
    }

    /// <summary>Taps whenever the view waits for it.</summary>
    static void Reach(Visitor visitor, LoginBonusView.AnimationState state) => visitor.WaitUntil(() =>
    {
        var view = World.FindAll<LoginBonusView>().FirstOrDefault();
        if (view is { animationState: LoginBonusView.AnimationState.DidCurrentReward }) view.AnimationByStep();
        return view?.animationState == state;
    }, $"the bonus reaches {state}");
}
