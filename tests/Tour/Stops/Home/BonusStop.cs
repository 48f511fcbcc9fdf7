using System.Linq;
using Engine;
using Halvo;
using Tour.Stops.App;
using Moment = Halvo.Server.Stage;

namespace Tour.Stops.Home;

/// <summary>The presents of the first day, one bonus after the other.</summary>
public sealed class BonusStop : Stop
{
    public override string Name => "bonus";

    public override void Run(Visitor visitor)
    {
        visitor.Game!.Server!.Developer.SetClock(Moment.Pause);
        visitor.SignUp();
        visitor.Await<LoginBonusScene>();
        var number = 0;
        foreach (var state in new[] { LoginBonusView.AnimationState.WillCurrentReward, LoginBonusView.AnimationState.DidNextReward })
        {
            Reach(visitor, state);
            visitor.Wait(state == LoginBonusView.AnimationState.WillCurrentReward ? 0.9f : 0.6f);
            visitor.Picture((++number).ToString());
        }
        visitor.Tap(568, 320);
        visitor.Wait(1);
        Reach(visitor, LoginBonusView.AnimationState.DidNextReward);
        visitor.Wait(0.6f);
        visitor.Picture("3");
        visitor.Tap(568, 320);
        visitor.Wait(1);
        Reach(visitor, LoginBonusView.AnimationState.DidNextReward);
        visitor.Wait(0.6f);
    }

    /// <summary>Taps whenever the view waits for it.</summary>
    static void Reach(Visitor visitor, LoginBonusView.AnimationState state) => visitor.WaitUntil(() =>
    {
        var view = World.FindAll<LoginBonusView>().FirstOrDefault();
        if (view is { animationState: LoginBonusView.AnimationState.DidCurrentReward }) view.AnimationByStep();
        return view?.animationState == state;
    }, $"the bonus reaches {state}");
}
