using Ardun.Practices.ServiceLocation;
using Halvo;
using Tour.Stops.Home;
using Moment = Halvo.Server.Stage;

namespace Tour.Stops.Rankings;

/// <summary>The bills of a phase in which spots are defended, and those of the next one, whose spots nobody knows yet.</summary>
public sealed class ScheduleStop : Stop
{
    public override string Name => "schedule";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome(Moment.Recapture);
        ServiceLocator.Current.GetInstance<SceneManager>().AddScene<ScheduleScene>();
        var schedule = visitor.Await<ScheduleScene>();
        visitor.WaitForScreen();
        schedule.Show();
        visitor.Wait(1.5f);
        visitor.WaitForLoading();
        visitor.Picture("now");
        visitor.Tap(560, 260);
        visitor.Await<FactionMapSpotWindow>();
        visitor.WaitForScreen();
        visitor.WaitForLoading();
        visitor.Picture("spot");
        visitor.Tap("CloseSpotWindowButton");
        visitor.Wait(0.5f);
        visitor.Tap("NextPhaseButton");
        visitor.Wait(1.5f);
    }
}
