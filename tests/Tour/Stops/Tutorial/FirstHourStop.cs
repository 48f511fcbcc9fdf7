using Halvo;
using Halvo.Models.Data;
using Tour.Stops.App;

namespace Tour.Stops.Tutorial;

/// <summary>A new player from the title over films, stories and fights to the first draw and his deck, by taps alone.</summary>
public sealed class FirstHourStop : Stop
{
    public override string Name => "first-hour";

    public override void Run(Visitor visitor)
    {
        visitor.Game!.Server!.Developer.Start(open: false);
        visitor.StartAsNewPlayer();
        visitor.Tap("AgreeButton");
        new Pupil(visitor).LearnUntil(TutorialUtil.DeckEditMoveEnd, () =>
        {
            visitor.Wait(0.5f);
            visitor.Picture($"{MyUserData.Instance?.user?.tutorialProgress ?? 0:0000}");
        });
        visitor.Wait(3);
    }
}
