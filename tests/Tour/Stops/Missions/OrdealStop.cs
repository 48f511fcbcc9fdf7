using Halvo;
using Tour.Stops.Home;

namespace Tour.Stops.Missions;

/// <summary>The challenges; one of them is changed for another.</summary>
public sealed class OrdealStop : Stop
{
    public override string Name => "ordeal";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        visitor.Tap("MissionButton");
        visitor.Await<OrdealPopupScene>();
        visitor.WaitForScreen();
        visitor.Picture("before");
        visitor.Tap("Swap1");
        visitor.Wait(1);
        visitor.WaitForScreen();
    }
}
