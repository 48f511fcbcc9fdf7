using Ardun.Practices.ServiceLocation;
using Halvo;
using Tour.Stops.App;
using Tour.Stops.Home;

namespace Tour.Stops.Characters;

/// <summary>After the first evening nobody has grown yet: the player opens the window of the automatic level-up himself, and closes it.</summary>
public sealed class GrowthLessonNewStop : Stop
{
    public override string Name => "growth-lesson-new";

    static TutorialManager Guide => BaseScene.instance!.tutorialManager;

    public override void Run(Visitor visitor)
    {
        visitor.Game!.Server!.Developer.Start(open: false);
        visitor.StartAsNewPlayer();
        visitor.Game!.Server!.Developer.Story(105);
        visitor.Game!.Server!.Developer.Progress(TutorialUtil.MapEnd);
        visitor.EnterFromTerms();
        visitor.TakePresents();
        visitor.Tap("OrdealCloseButton");
        visitor.WaitUntil(static () => Visitor.IsReady("MissionButton"), "the home");
        ServiceLocator.Current.GetInstance<SceneManager>().ChangeScene<CharaTopScene>();
        visitor.WaitUntil(static () => Visitor.IsReady("ModeButton"), "the list of characters");
        visitor.Listen(static () => Guide.isHandDisplayed);
        visitor.Tap(945, 42);
        visitor.Wait(2);
        visitor.Tap(1040, 480);
        var map = visitor.Await<GrowthTreeMap>();
        visitor.WaitUntil(() => map.currentNodeList.Count > 0, "the map");
        visitor.Listen(static () => Guide.isHandDisplayed);
        visitor.Wait(0.5f);
        visitor.Picture("button");
        visitor.Tap("AutoLevelUpButton");
        visitor.Wait(2.5f);
        visitor.Picture("window");
        visitor.Listen(static () => Guide.isSpotlightDisplayed);
        visitor.Wait(0.5f);
        visitor.Picture("close");
        visitor.Tap("LevelUpCloseButton");
        visitor.Wait(2.5f);
        visitor.Picture("node");
        visitor.Listen(static () => Guide.growthTutorialCompleted);
        visitor.Listen(static () => Visitor.IsReady("AutoLevelUpButton") && !Guide.character.tutorialShield.Object.ActiveInHierarchy);
        visitor.Wait(2);
    }
}
