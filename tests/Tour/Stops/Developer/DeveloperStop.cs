using Engine;
using Tour.Stops.Home;

namespace Tour.Stops.Developer;

/// <summary>The developers' windows over the home; touches beside them still reach the game.</summary>
public sealed class DeveloperStop : Stop
{
    public override string Name => "developer";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        visitor.Host.Keys.Press(Key.F12);
        visitor.Wait(0.2f);
        Debug.LogWarning("これは警告の見本です");
        TapItem(visitor, 0);
        Debug.Log("これは普通の一行です");
        visitor.Wait(1);
        visitor.Picture("log");
        TapItem(visitor, 0);
        TapItem(visitor, 1);
        visitor.Wait(1);
        visitor.Picture("sound");
        TapItem(visitor, 1);
        visitor.Wait(1);
    }

    static void TapItem(Visitor visitor, int number) => visitor.Tap(8 + 111 * number + 50, 8 + 18);
}
