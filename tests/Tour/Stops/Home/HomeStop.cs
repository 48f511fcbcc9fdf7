namespace Tour.Stops.Home;

/// <summary>The home of a new player: the leader greets him, then the time to the next war is seen.</summary>
public sealed class HomeStop : Stop
{
    public override string Name => "home";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        visitor.Wait(1.5f);
        visitor.Picture("speaking");
        visitor.Wait(6);
    }
}
