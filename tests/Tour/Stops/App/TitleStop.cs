using Halvo;

namespace Tour.Stops.App;

/// <summary>From the start of the program: splash, opening, the title that waits for a tap.</summary>
public sealed class TitleStop : Stop
{
    public override string Name => "title";

    public override void Run(Visitor visitor)
    {
        var splash = visitor.Await<SplashAnimation>();
        visitor.WaitUntil(() => splash.currentFrame > 110, "the maker's sign");
        visitor.Picture("splash");
        var title = visitor.Await<TitleAnimation>();
        visitor.WaitUntil(() => title.currentFrame > 172, "the leaders");
        visitor.Picture("opening");
        visitor.WaitUntil(() => title.currentCutName == TitleAnimation.Loop, "the title waits");
    }
}
