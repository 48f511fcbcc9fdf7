using Ardun.Practices.ServiceLocation;
using Halvo;

namespace Tour.Stops.App;

/// <summary>Ways over the title that several stops take.</summary>
public static class TitleWays
{
    /// <summary>Past the splash to the title that waits for a tap.</summary>
    public static void SkipToTitle(this Visitor visitor)
    {
        var splash = visitor.Await<SplashAnimation>();
        visitor.WaitUntil(() => splash.isPlaying, "the splash");
        visitor.Wait(0.2f);
        visitor.Tap(568, 320);
        var title = visitor.Await<TitleAnimation>();
        visitor.WaitUntil(() => title.currentCutName == TitleAnimation.Loop, "the title waits");
        visitor.Wait(0.2f);
    }

    /// <summary>
    /// The title takes no tap while it is being drawn in, nor one that lasts half a second, as one may on a busy machine. It says nothing then.
    /// </summary>
    public static void TapToStart(this Visitor visitor)
    {
        var title = visitor.Await<TopScene>();
        var scenes = Managers.Get<SceneManager>();
        for (var tries = 0; tries < 10 && !title.isStartButtonClicked && scenes.currentMainScene == typeof(TopScene) && !Visitor.IsSeen("AgreeButton"); tries++)
        {
            visitor.Host.Pointer.Down(0, 568, 320);
            visitor.Wait(0.07f);
            visitor.Host.Pointer.Up(0, 568, 320);
            // A refusal may come at once, and the title would wait for the next tap.
            if (visitor.Host.StepUntil(() => title.isStartButtonClicked, 0.4f)) return;
        }
    }

    /// <summary>As far as the terms of a new player.</summary>
    public static void StartAsNewPlayer(this Visitor visitor)
    {
        visitor.SkipToTitle();
        visitor.TapToStart();
        visitor.WaitUntil(() => Visitor.IsReady("AgreeButton"), "the terms");
    }

    /// <summary>All the way into the game.</summary>
    public static void SignUp(this Visitor visitor)
    {
        visitor.StartAsNewPlayer();
        visitor.EnterFromTerms();
    }

    /// <summary>Agrees to the terms, downloads the game's data and reads about notifications.</summary>
    public static void EnterFromTerms(this Visitor visitor)
    {
        visitor.Tap("AgreeButton");
        visitor.Download();
        visitor.Tap("OkButton");
        visitor.Await<MyPageScene>();
        visitor.WaitForScreen();
    }

    /// <summary>From the size of the game's data to the end of their download.</summary>
    public static void Download(this Visitor visitor)
    {
        visitor.Tap("OkButton");
        visitor.WaitUntil(() => Visitor.Find("CompleteButton")?.Get<ButtonBase>() is { isInteractable: true }, "the game's data", 60);
        visitor.Tap("CompleteButton");
    }

    public static void ReturnToTitle(this Visitor visitor)
    {
        visitor.WaitForScreen();
        TopScene.ReturnToTopSceneSafe();
        visitor.SkipToTitle();
    }
}
