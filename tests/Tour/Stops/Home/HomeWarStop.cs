using Moment = Halvo.Server.Stage;

namespace Tour.Stops.Home;

/// <summary>The home while the factions fight.</summary>
public sealed class HomeWarStop : Stop
{
    public override string Name => "home-war";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome(Moment.War);
        visitor.Wait(7);
    }
}
