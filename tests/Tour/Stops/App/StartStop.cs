using Halvo;

namespace Tour.Stops.App;

/// <summary>A new player's way from the start of the program to the first screen of the game.</summary>
public sealed class StartStop : Stop
{
    public override string Name => "start";

    public override bool Short => true;

    public override void Run(Visitor visitor)
    {
        visitor.Await<SplashAnimation>();
        visitor.Wait(0.5f);
        visitor.Tap(568, 320);
        var title = visitor.Await<TitleAnimation>();
        visitor.WaitUntil(() => title.currentCutName == TitleAnimation.Loop, "the title waits");
        visitor.Wait(0.5f);
        visitor.Tap(568, 320);
        visitor.Tap("AgreeButton");
        visitor.Tap("OkButton");
        visitor.Await<MyPageScene>();
        visitor.Wait(0.5f);
    }
}
