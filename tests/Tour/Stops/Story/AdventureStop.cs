using System.Linq;
using Engine;
using Halvo;
using Tour.Stops.Home;

namespace Tour.Stops.Story;

/// <summary>A scenario is read to its end by taps, and the list shows what it has opened.</summary>
public sealed class AdventureStop : Stop
{
    const int Scenario = 302;

    public override string Name => "adventure";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        visitor.Game!.Server!.Developer.Story(Scenario - 1);
        visitor.GoToScenarios();
        visitor.BeginScenario();
        visitor.WaitUntil(static () => World.Find<StoryAdventureScene>() != null && Visitor.IsReady("SkipButton"), "the adventure", 40);
        visitor.Wait(2);
        visitor.Picture("first");
        for (var page = 0; page < 60 && World.Find<StoryAdventureResultWindow>() == null; page++)
        {
            visitor.Tap(568, 300);
            visitor.Wait(1.2f);
            if (page is 1 or 3 or 5 or 8) visitor.Picture($"page{page}");
        }
        visitor.Await<StoryAdventureResultWindow>();
        visitor.Wait(1);
        visitor.Picture("continued");
        visitor.WaitUntil(static () => Visitor.IsReady("OkButton"), "the board");
        visitor.Wait(1);
        visitor.Picture("board");
        visitor.Tap("OkButton");
        visitor.Await<StoryGameScenarioScene>();
        visitor.WaitForScreen();
        if (!World.FindAll<StoryScenarioItem>().Any(static row => row.data?.scenario is { story.id: Scenario, isClearedScenario: true })) throw new TourException("the scenario is not cleared");
    }
}
