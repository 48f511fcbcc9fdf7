using Halvo;

namespace Tour.Stops.Characters;

/// <summary>A player who has just finished the first day is led to the growth map, and sees the stage explained.</summary>
public sealed class GrowthLessonStop : Stop
{
    public override string Name => "growth-lesson";

    public override void Run(Visitor visitor)
    {
        visitor.GoToCharacters(isLed: true);
        visitor.Listen(static () => Visitor.Guide.isHandDisplayed);
        visitor.Wait(0.5f);
        visitor.Picture("mode");
        visitor.Tap(945, 42);
        visitor.Wait(2);
        visitor.Picture("row");
        visitor.Tap(1040, 480);
        var map = visitor.Await<GrowthTreeMap>();
        visitor.WaitUntil(() => map.currentNodeList.Count > 0, "the map");
        visitor.Wait(2);
        visitor.Picture("map");
        visitor.Listen(static () => Visitor.Guide.growthTutorialCompleted);
        visitor.Picture("end");
        visitor.Listen(static () => Visitor.IsReady("AutoLevelUpButton") && !Visitor.Guide.character.tutorialShield.Object.ActiveInHierarchy);
        visitor.Wait(2);
        visitor.Tap(45, 603);
        visitor.WaitUntil(static () => Visitor.IsReady("ModeButton"), "back in the list");
        visitor.Wait(1);
        visitor.Tap(1020, 400);
        visitor.Await<CharaStatusScene>();
        visitor.Wait(3);
        visitor.Picture("stage");
        visitor.Listen(static () => !Visitor.Guide.isSpotlightDisplayed);
        visitor.Wait(1);
        visitor.Listen(static () => !Visitor.Guide.character.tutorialShield.Object.ActiveInHierarchy);
        visitor.Wait(1);
    }
}
