/*
 * Enters the second lesson's fight, lets the tutorial window's finger drag a pin to a cell of the
 * board and back, and takes pictures on the way. Afterwards the pin must be focusable again.
 */
using System.Linq;
using Engine;
using Halvo;
using Tour.Stops.App;
using Tour.Stops.Battle;

namespace Tour.Stops.Tutorial;

/// <summary>A finger shows how a pin is dragged onto the board.</summary>
public sealed class PinLessonStop : Stop
{
    public override string Name => "pin-lesson";

    public override void Run(Visitor visitor)
    {
        visitor.Game!.Server!.Developer.Start(open: false);
        visitor.StartAsNewPlayer();
        visitor.Game!.Server!.Developer.Story(101);
        visitor.Game!.Server!.Developer.Progress(TutorialUtil.Read1_2);
        GameClock.Start(visitor);
        visitor.Tap("AgreeButton");
        // Stops on the player's own turn with no lesson talk open; reaching the cleared step would
        // end the loop as well.
        new Pupil(visitor).LearnUntil(TutorialUtil.CleardBattle1_2, isEnough: static () => Thumb.Battle is { } battle && battle.logic.IsInMyOrderTime() && Visitor.Find("LessonTap") is not { ActiveInHierarchy: true });
        visitor.Wait(1);
        // The same icon is kept for the check at the end, after the finger has stopped.
        var pin = World.FindAll<BattleNaviIcon>().First(static icon => icon.isFocusable);
        var finger = visitor.Await<BattleTutorialWindow>().ObtainFinger(BattleTutorialTaskData.TaskType.PutNavi);
        finger.DragNaviBetween(pin, new BattleTutorialArrangement.Cell(5, 2, Thumb.Battle!.stageScene.camera3d), pin);
        visitor.Strip("way", 4, 0.35f, new Area(0, 0, 1136, 640));
        visitor.Wait(2.6f);
        finger.Stop();
        visitor.Wait(1);
        if (!pin.isFocusable) throw new TourException("The pin is not at home.");
    }
}
