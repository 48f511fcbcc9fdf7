using Halvo;

namespace Tour.Stops.Home;

/// <summary>From the home's window into the town, into a street of it, and back.</summary>
public sealed class MapStop : Stop
{
    public override string Name => "map";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        visitor.Wait(4);
        visitor.Picture("window");
        visitor.Tap("MapButton");
        visitor.WaitUntil(() => Visitor.IsReady("MapRow5"), "the buttons of the map");
        visitor.Wait(2);
        visitor.Picture("town");
        visitor.Tap("MapRow4");
        visitor.Wait(0.3f);
        visitor.Picture("line");
        visitor.Wait(2.5f);
        visitor.Picture("street");
        visitor.Tap("MapRow2");
        visitor.Wait(1);
        visitor.Picture("leaving");
        visitor.Await<CollectionTopScene>();
        visitor.Wait(1);
    }
}
