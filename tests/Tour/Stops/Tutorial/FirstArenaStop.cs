using Halvo;
using Tour.Stops.App;
using Tour.Stops.Battle;

namespace Tour.Stops.Tutorial;

/// <summary>From the won duel over the player's name and his first fight in the arena to the open town.</summary>
public sealed class FirstArenaStop : Stop
{
    public override string Name => "first-arena";

    public override void Run(Visitor visitor)
    {
        visitor.Game!.Server!.Developer.Start(open: false);
        visitor.StartAsNewPlayer();
        visitor.Game!.Server!.Developer.Story(104);
        visitor.Game!.Server!.Developer.Progress(TutorialUtil.CleardBattle1_4);
        GameClock.Start(visitor);
        visitor.Tap("AgreeButton");
        new Pupil(visitor).LearnUntil(TutorialUtil.MapEnd, pictures: true);
        visitor.Wait(3);
        visitor.Picture("town");
    }
}
