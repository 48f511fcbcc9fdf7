using Halvo;
using Tour.Stops.App;

namespace Tour.Stops.Tutorial;

/// <summary>From the deck into the last lesson of a fight, until it is won.</summary>
public sealed class FirstDuelStop : Stop
{
    public override string Name => "first-duel";

    public override void Run(Visitor visitor)
    {
        visitor.Game!.Server!.Developer.Start(open: false);
        visitor.StartAsNewPlayer();
        visitor.Game!.Server!.Developer.Story(103);
        visitor.Game!.Server!.Developer.Progress(TutorialUtil.DeckEditEnd);
        visitor.Tap("AgreeButton");
        new Pupil(visitor).LearnUntil(TutorialUtil.CleardBattle1_4, pictures: true);
        visitor.Wait(3);
    }
}
