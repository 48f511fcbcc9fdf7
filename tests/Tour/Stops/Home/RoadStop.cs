using Engine;
using Halvo;

namespace Tour.Stops.Home;

/// <summary>The first road of every player: start, title, terms, presents, home, out into the game and back.</summary>
public sealed class RoadStop : Stop
{
    const float LongestRoad = 60;

    public override string Name => "road";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        if (Time.Now > LongestRoad) throw new TourException($"the road home took {Time.Now:0} s");
        visitor.Wait(1);
        visitor.Tap("StoryButton");
        visitor.Await<StoryTopScene>();
        visitor.Wait(1);
        visitor.Picture("story");
        visitor.Tap("homeButton");
        visitor.Await<MyPageTopScene>();
        visitor.WaitUntil(() => Visitor.IsReady("GachaButton"), "home again");
        visitor.Wait(5);
    }
}
