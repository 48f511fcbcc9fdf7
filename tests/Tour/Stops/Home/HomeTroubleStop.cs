using Ardun.Practices.ServiceLocation;
using Halvo;
using Halvo.Server;
using Tour.Stops.App;

namespace Tour.Stops.Home;

/// <summary>The way home while the server refuses something: a message, no shield left up, and the next tap works.</summary>
public sealed class HomeTroubleStop : Stop
{
    const int Refusal = 1101;

    public override string Name => "home-trouble";

    public override void Run(Visitor visitor)
    {
        // The first way home: the title takes the next tap.
        visitor.Game!.Server!.Developer.Next("mypage", Trick.Error, Refusal);
        visitor.StartAsNewPlayer();
        visitor.Tap("AgreeButton");
        visitor.Download();
        visitor.Tap("OkButton");
        CloseMessage(visitor, "login");
        visitor.SkipToTitle();
        visitor.Tap(568, 320);
        visitor.EnterHome();

        visitor.Tap("StoryButton");
        foreach (var call in new[] { "mypage", "map/info" })
        {
            visitor.WaitUntil(() => Visitor.IsReady("homeButton"), "the way home");
            visitor.Wait(1);
            visitor.Game.Server.Developer.Next(call, Trick.Error, Refusal);
            visitor.Tap("homeButton");
            CloseMessage(visitor, call);
            visitor.WaitUntil(() => Visitor.IsReady("homeButton"), $"the screen after a refused {call}");
        }
        visitor.Wait(1);
        visitor.Tap("homeButton");
        visitor.WaitUntil(() => Visitor.IsReady("MissionButton"), "home at last");
        visitor.Complaints.Clear();
        visitor.Wait(1);
    }

    static void CloseMessage(Visitor visitor, string what)
    {
        visitor.WaitUntil(() => ServiceLocator.Current.GetInstance<GeneralPopupManager>().popupCount > 0, $"the message about {what}");
        visitor.Wait(1);
        // It lies above all shields.
        visitor.Tap(Visitor.Find("OkButton")!);
    }
}
