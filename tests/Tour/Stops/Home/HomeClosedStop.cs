using Ardun.Practices.ServiceLocation;
using Halvo;
using Halvo.Server;
using Tour.Stops.App;
using World = Engine.World;

namespace Tour.Stops.Home;

/// <summary>The servers close while the home opens: the player is told, wherever he came from, before he finds himself at the title.</summary>
public sealed class HomeClosedStop : Stop
{
    const int Closed = 503;

    public override string Name => "home-closed";

    public override void Run(Visitor visitor)
    {
        var calls = visitor.Game!.Server!.Developer;

        // From the title.
        visitor.StartAsNewPlayer();
        calls.Next("mypage", Trick.Status, Closed);
        visitor.Tap("AgreeButton");
        visitor.Download();
        visitor.Tap("OkButton");
        ReadNotice(visitor, "mypage from the title");

        calls.Next("resume", Trick.Status, Closed);
        visitor.TapToStart();
        ReadNotice(visitor, "resume from the title");

        // After the presents, when there is no screen to stay at.
        visitor.TapToStart();
        visitor.Await<LoginBonusScene>();
        calls.Next("map/info", Trick.Status, Closed);
        while (!IsTold())
        {
            visitor.Wait(0.2f);
            visitor.Tap(568, 320);
        }
        ReadNotice(visitor, "map/info after the presents");

        // From another screen.
        visitor.TapToStart();
        visitor.ReadNews();
        foreach (var call in new[] { "mypage", "map/info" })
        {
            visitor.Tap("StoryButton");
            visitor.WaitUntil(() => Visitor.IsReady("homeButton"), "the way home");
            visitor.Wait(1);
            calls.Next(call, Trick.Status, Closed);
            visitor.Tap("homeButton");
            ReadNotice(visitor, call);
            visitor.TapToStart();
            visitor.WaitUntil(() => Visitor.IsReady("MissionButton"), "home at last");
            visitor.Wait(1);
        }
    }

    static bool IsTold() => Managers.Get<GeneralPopupManager>().popupCount > 0
        || Managers.Get<SceneManager>().IsActive<TopMaintenanceWindow>();

    static void ReadNotice(Visitor visitor, string what)
    {
        visitor.WaitUntil(IsTold, $"the notice about {what}");
        visitor.Wait(2);
        visitor.Picture(what.Replace(' ', '-').Replace('/', '-'));
        if (!IsTold()) throw new TourException($"the notice about {what} has gone by itself");
        if (Visitor.Find("OkButton") is { } ok) visitor.Tap(ok);
        visitor.WaitUntil(() => World.Find<TitleAnimation>()?.currentCutName == TitleAnimation.Loop, "the title waits", 60);
        visitor.Wait(0.2f);
    }
}
