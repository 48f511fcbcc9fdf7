namespace Tour.Stops.App;

/// <summary>A new player's way from the start of the program to the first screen of the game.</summary>
public sealed class StartStop : Stop
{
    public override string Name => "start";

    public override bool Short => true;

    public override void Run(Visitor visitor)
    {
        visitor.SignUp();
        visitor.Wait(0.5f);
    }
}
