using Halvo;

namespace Tour.Stops.App;

public sealed class MaintenanceStop : Stop
{
    public override string Name => "maintenance";

    public override void Run(Visitor visitor)
    {
        visitor.SkipToTitle();
        visitor.Game!.Server!.Developer.Maintenance(true, "ただいま、横丁をそうじしています。\n夕方５時ごろに、またあいましょう。", 60);
        visitor.TapToStart();
        visitor.Await<TopMaintenanceWindow>();
        visitor.Wait(0.8f);
    }
}
