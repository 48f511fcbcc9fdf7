using Halvo;
using Halvo.Models.Data;
using Tour.Stops.App;

namespace Tour.Stops.Tutorial;

/// <summary>A new player from the title to the open town, by taps alone.</summary>
public sealed class FirstHourStop : Stop
{
    public override string Name => "first-hour";

    public override void Run(Visitor visitor)
    {
        visitor.Game!.Server!.Developer.Start(open: false);
        visitor.StartAsNewPlayer();
        visitor.Tap("AgreeButton");
        new Pupil(visitor).LearnUntil(TutorialUtil.StartupComplete, () =>
        {
            visitor.Wait(0.5f);
            visitor.Picture($"{MyUserData.Instance?.user?.tutorialProgress ?? 0:0000}");
        });
        visitor.Wait(3);
    }
}
