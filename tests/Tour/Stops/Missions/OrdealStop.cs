using Halvo;
using Halvo.Models.World;
using Tour.Stops.Home;

namespace Tour.Stops.Missions;

/// <summary>The newcomers' set is completed; then one of the usual challenges is changed for another.</summary>
public sealed class OrdealStop : Stop
{
    public override string Name => "ordeal";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        visitor.Tap("MissionButton");
        visitor.Await<OrdealPopupScene>();
        visitor.WaitForScreen();
        visitor.Picture("newcomer");
        visitor.Tap("OrdealCloseButton");
        visitor.Game!.Server!.Developer.Count(WorldCounter.SkillUsed, 10);
        visitor.Game.Server.Developer.Count(WorldCounter.EnemyKnockedOut, 3);
        visitor.Game.Server.Developer.Count(WorldCounter.QuestCleared, 1);
        visitor.Wait(1);
        visitor.Tap("MissionButton");
        visitor.WaitUntil(() => Visitor.IsReady("Swap1"), "the next challenges");
        visitor.Picture("before");
        visitor.Tap("Swap1");
        visitor.Wait(1);
        visitor.WaitForScreen();
    }
}
