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
        visitor.TapToStart();

        // The home opens without its town: after the presents there is nothing left to stay at.
        visitor.Await<LoginBonusScene>();
        visitor.Game.Server.Developer.Next("map/info", Trick.Error, Refusal);
        while (Managers.Get<GeneralPopupManager>().popupCount == 0)
        {
            visitor.Wait(0.2f);
            visitor.Tap(568, 320);
        }
        CloseMessage(visitor, "map/info after the presents");
        visitor.SkipToTitle();
        visitor.TapToStart();
        visitor.ReadNews();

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

        TapInVain(visitor, "TeamButton");
        visitor.Tap("MapButton");
        visitor.WaitUntil(() => Visitor.IsReady("MapRow5"), "the buttons of the map");
        visitor.Wait(2);
        TapInVain(visitor, "MapRow3");
        visitor.Picture("map");
        visitor.Tap(45, 603);
        visitor.WaitUntil(() => Visitor.IsReady("MissionButton"), "home from the map");
        visitor.Wait(1);
    }

    /// <summary>The screen behind the button cannot be opened: the player stays, and can try again.</summary>
    static void TapInVain(Visitor visitor, string button)
    {
        var scenes = Managers.Get<SceneManager>();
        visitor.Tap(button);
        visitor.WaitUntil(() => scenes.isLoading, $"the screen behind {button}");
        scenes.CancelLoading();
        visitor.WaitUntil(() => !scenes.isLoading && Visitor.IsReady(button), $"{button} again");
        visitor.Wait(1);
    }

    static void CloseMessage(Visitor visitor, string what)
    {
        visitor.WaitUntil(() => Managers.Get<GeneralPopupManager>().popupCount > 0, $"the message about {what}");
        visitor.Wait(1);
        // It lies above all shields.
        visitor.Tap(Visitor.Find("OkButton")!);
    }
}
