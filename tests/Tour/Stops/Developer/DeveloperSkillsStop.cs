using System.Linq;
using Engine;
using Halvo;
using Tour.Stops.Home;

namespace Tour.Stops.Developer;

/// <summary>A skill on the board with helpers and somebody who is sent flying, a search, and a single motion.</summary>
public sealed class DeveloperSkillsStop : Stop
{
    public override string Name => "developer-skills";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        visitor.Host.Keys.Press(Key.F12);
        visitor.Wait(0.2f);
        visitor.Tap(8 + 111 * 2 + 50, 8 + 18);
        var scene = visitor.Await<DebugSkillScene>();
        visitor.Host.Keys.Press(Key.F12);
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
