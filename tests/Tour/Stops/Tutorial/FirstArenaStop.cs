using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.App;
using Tour.Stops.Battle;

namespace Tour.Stops.Tutorial;

/// <summary>From the won duel to the open town: a player who leaves out the story still tells his name, and fights in the arena for the first time.</summary>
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
        var pupil = new Pupil(visitor);
        pupil.LearnUntil(TutorialUtil.Read1_5, isEnough: static () => World.Find<StoryAdventureScene>() != null && Visitor.IsReady("SkipButton"));
        visitor.Tap("SkipButton");
        visitor.Await<StoryAdventureSkipWindow>();
        visitor.Tap("OkButton");
        pupil.LearnUntil(TutorialUtil.MapEnd, pictures: true);
        if (MyUserData.Instance!.user.name != Pupil.Name) throw new TourException("nobody has asked for his name");
        visitor.Wait(3);
        visitor.Picture("town");
    }
}
