using Halvo;

namespace Tour.Stops.App;

/// <summary>The menu of the title: small for new players, large for those with an account.</summary>
public sealed class MenuStop : Stop
{
    public override string Name => "menu";

    public override void Run(Visitor visitor)
    {
        visitor.SkipToTitle();
        visitor.Tap("MenuButton");
        visitor.Await<TopMenuWindow>();
        visitor.Wait(0.4f);
        visitor.Picture("new");
        visitor.Tap("CloseButton");
        visitor.WaitUntil(() => Visitor.Find(nameof(TopMenuWindow)) == null, "the menu closes");
        visitor.Tap(568, 320);
        visitor.EnterFromTerms();
        visitor.ReturnToTitle();
        visitor.Tap("MenuButton");
        visitor.Await<TopMenuWindow>();
        visitor.Wait(0.4f);
    }
}
