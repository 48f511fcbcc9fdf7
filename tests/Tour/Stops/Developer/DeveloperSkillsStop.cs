using System.Linq;
using Halvo;

namespace Tour.Stops.Developer;

/// <summary>A skill on the board with helpers and somebody who is sent flying, a search, and a single motion.</summary>
public sealed class DeveloperSkillsStop : Stop
{
    public override string Name => "developer-skills";

    public override void Run(Visitor visitor)
    {
        visitor.OpenDeveloper();
        visitor.TapControl("画面", "技と動き");
        var scene = visitor.Await<DebugSkillScene>();
        visitor.ToggleDeveloper();
        visitor.WaitForScreen();
        visitor.Tap("AdditionalAttackButton");
        visitor.Tap("KnockBackButton");
        visitor.Tap(scene.Object.GetAllBelow<DebugMasterSearchResultItem>().First().Object);
        visitor.WaitUntil(() => scene.skillStage.isPlaying, "the skill begins");
        visitor.Wait(0.8f);
        visitor.Picture("skill");
        visitor.WaitUntil(() => !scene.skillStage.isPlaying, "the skill ends");
        scene.Object.GetBelow<DebugMasterSearchController>()!.Search("skill:2004");
        visitor.Tap(scene.Object.GetAllBelow<DebugMotionItem>().ElementAt(3).Object);
        visitor.Wait(0.3f);
    }
}
