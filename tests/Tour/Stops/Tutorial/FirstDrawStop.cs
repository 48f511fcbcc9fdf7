using Halvo;
using Halvo.Models.Data;
using Tour.Stops.App;

namespace Tour.Stops.Tutorial;

/// <summary>The second half of the first evening: the draw, the deck, the last lesson in a fight, the arena.</summary>
public sealed class FirstDrawStop : Stop
{
    public override string Name => "first-draw";

    public override void Run(Visitor visitor)
    {
        visitor.Game!.Server!.Developer.Start(open: false);
        visitor.StartAsNewPlayer();
        visitor.Game!.Server!.Developer.Progress(TutorialUtil.Read1_3);
        visitor.Tap("AgreeButton");
        new Pupil(visitor).LearnUntil(TutorialUtil.StartupComplete, () =>
        {
            visitor.Wait(0.5f);
            visitor.Picture($"{MyUserData.Instance?.user?.tutorialProgress ?? 0:0000}");
        });
        visitor.Wait(3);
    }
}
