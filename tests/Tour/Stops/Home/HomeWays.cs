using Halvo;
using Moment = Halvo.Server.Stage;
using Tour.Stops.App;

namespace Tour.Stops.Home;

static class HomeWays
{
    /// <summary>A new player, at some moment of the season, up to the moment in which the home takes taps.</summary>
    public static void GoHome(this Visitor visitor, Moment moment = Moment.Pause)
    {
        visitor.Game!.Server!.Developer.SetClock(moment);
        visitor.SignUp();
        visitor.Await<SNSNewsWindow>();
        visitor.Tap("CloseButton");
        visitor.WaitUntil(() => Visitor.IsReady("MissionButton"), "the home");
    }
}
