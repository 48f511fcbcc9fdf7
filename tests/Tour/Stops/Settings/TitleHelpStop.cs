using System;
using Ardun.Practices.ServiceLocation;
using Halvo;
using Tour.Stops.App;
using Tour.Stops.Home;

namespace Tour.Stops.Settings;

/// <summary>Whoever asks for help at the title is not sent into the game because a new day has begun.</summary>
public sealed class TitleHelpStop : Stop
{
    public override string Name => "help-title";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        visitor.Game!.Server!.Developer.MoveClock(TimeSpan.FromHours(30));
        visitor.ReturnToTitle();
        visitor.Tap("MenuButton");
        visitor.Await<TopMenuWindow>();
        visitor.Tap("DeviceButton");
        visitor.Await<HelpTopScene>();
        visitor.Wait(2);
        if (Managers.Get<GeneralPopupManager>().popupCount > 0) throw new TourException("Help begins with a message.");
    }
}
