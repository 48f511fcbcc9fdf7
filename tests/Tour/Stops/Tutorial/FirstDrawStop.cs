using Halvo;
using Tour.Stops.App;

namespace Tour.Stops.Tutorial;

/// <summary>The walk from the home to the first draw, and on to the deck.</summary>
public sealed class FirstDrawStop : Stop
{
    public override string Name => "first-draw";

    public override void Run(Visitor visitor)
    {
        visitor.Game!.Server!.Developer.Start(open: false);
        visitor.StartAsNewPlayer();
        visitor.Game!.Server!.Developer.Progress(TutorialUtil.Read1_3);
        visitor.Tap("AgreeButton");
        new Pupil(visitor).LearnUntil(TutorialUtil.DeckEditMoveEnd, pictures: true);
        visitor.Wait(3);
    }
}
