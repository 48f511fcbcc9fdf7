/*
 * Enters the game once, returns to the title and clears the cache in its menu, then starts again
 * and goes through the download up to the home.
 */
using Halvo;
using Tour.Stops.App;

namespace Tour.Stops.Download;

/// <summary>A player clears the cache in the title's menu; the next start fetches everything anew.</summary>
public sealed class AgainStop : Stop
{
    public override string Name => "download-again";

    public override void Run(Visitor visitor)
    {
        visitor.SkipToTitle();
        visitor.TapToStart();
        visitor.EnterFromTerms();
        visitor.ReturnToTitle();
        visitor.Tap("MenuButton");
        visitor.Await<TopMenuWindow>();
        visitor.Tap("CacheButton");
        visitor.Tap("OkButton");
        visitor.WaitUntil(() => Visitor.Find(nameof(TopMenuWindow)) == null, "the menu closes");
        visitor.TapToStart();
        // The question about the size has to come up again here; this wait is what shows that data
        // are to be fetched anew.
        visitor.WaitUntil(() => Visitor.IsReady("OkButton"), "the size of the data");
        visitor.Picture("size");
        visitor.Download();
        visitor.Await<MyPageScene>();
        visitor.WaitForScreen();
    }
}
