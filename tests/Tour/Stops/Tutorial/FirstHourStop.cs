using Halvo;
using Tour.Stops.App;
using Tour.Stops.Battle;

namespace Tour.Stops.Tutorial;

/// <summary>A new player from the title to the open town, by taps alone: films, stories, fights, the first draw, his deck, his name and the arena.</summary>
public sealed class FirstHourStop : Stop
{
    public override string Name => "first-hour";

    public override void Run(Visitor visitor)
    {
        visitor.Game!.Server!.Developer.Start(open: false);
        visitor.StartAsNewPlayer();
        GameClock.Start(visitor);
        visitor.Tap("AgreeButton");
        new Pupil(visitor).LearnUntil(TutorialUtil.MapEnd, pictures: true);
        visitor.Wait(3);
        visitor.Picture("town");
    }
}
