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
        visitor.TapToStart();
        visitor.EnterFromTerms();
        visitor.ReturnToTitle();
        visitor.Tap("MenuButton");
        visitor.Tap("NewsButton");
        visitor.Await<SNSNewsWindow>();
        visitor.WaitForScreen();
        visitor.Picture("news");
        visitor.Tap("CloseNewsButton");
        visitor.Tap("SupportButton");
        visitor.Tap("CategoryButton");
        visitor.Tap("FirstButton");
        visitor.Wait(0.6f);
        visitor.Picture("support");
        visitor.Tap("SendButton");
        visitor.WaitUntil(() => Visitor.IsReady("OpenFolderButton"), "where help is");
        visitor.Wait(0.5f);
        visitor.Picture("ways");
        visitor.Tap("CloseButton");
        visitor.Tap("SupportCloseButton");
        visitor.WaitUntil(() => Visitor.IsReady("DeviceButton"), "the menu is back");
        visitor.Wait(0.4f);
        visitor.Picture("large");
        visitor.Tap("DeviceButton");
        visitor.Await<HelpTopScene>();
        visitor.Wait(0.6f);
        visitor.Picture("help");
        visitor.Tap(45, 603);
        visitor.SkipToTitle();
    }
}
