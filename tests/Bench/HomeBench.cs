using System.IO;
using Tour;
using Tour.Stops.Home;

namespace Bench;

/// <summary>The real home with its leader, its squad and the live window onto the town; then the town itself.</summary>
public sealed class HomeBench : IBench
{
    public string Name => "home";

    public void Run(Table table)
    {
        using var visitor = new Visitor(new HomeStop(), Path.GetTempPath());
        visitor.GoHome();
        visitor.Wait(10);
        table.Measure("the home", visitor.Host);
        visitor.Tap("MapButton");
        visitor.WaitUntil(() => Visitor.IsReady("MapRow5"), "the buttons of the map");
        visitor.Wait(3);
        table.Measure("the town", visitor.Host);
    }
}
