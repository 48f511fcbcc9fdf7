/*
 * Sets a new player to a given progress, plays on to a milestone and leaves the lessons from the
 * progress window shown there. The base class does the whole run, and the subclasses supply the
 * names and steps. Story and progress are set before the terms are accepted, and SkipLessons
 * checks the outcome.
 */
using Halvo;
using Tour.Stops.App;
using Tour.Stops.Battle;

namespace Tour.Stops.Tutorial;

/// <summary>Somebody has had enough when the lanterns are shown after this step.</summary>
public abstract class MilestoneSkipStop(string name, int from, int story, int step) : Stop
{
    public override string Name => $"tutorial-skip-{name}";

    public override void Run(Visitor visitor)
    {
        visitor.Game!.Server!.Developer.Start(open: false);
        visitor.StartAsNewPlayer();
        // A story of 0 means that none is set, as after the film.
        if (story > 0) visitor.Game!.Server!.Developer.Story(story);
        visitor.Game!.Server!.Developer.Progress(from);
        GameClock.Start(visitor);
        visitor.Tap("AgreeButton");
        var pupil = new Pupil(visitor);
        pupil.LearnUntil(step);
        // The pupil does nothing while the progress window is active, so he does not tap it away
        // before the skip button is ready.
        pupil.LearnUntil(TutorialUtil.End, isEnough: static () => Visitor.Guide is { isProgressWindowInstantiated: true, progressWindow.Object.Active: true } && Visitor.IsReady("SkipTutorialButton"));
        visitor.SkipLessons();
    }
}

public sealed class SkipAfterFilmStop() : MilestoneSkipStop("film", TutorialUtil.AssetDownloaded, 0, TutorialUtil.ShownBattleMovie);

public sealed class SkipAfterFightStop() : MilestoneSkipStop("fight", TutorialUtil.Read1_1, 0, TutorialUtil.CleardBattle1_1);

public sealed class SkipAfterFriendsStop() : MilestoneSkipStop("friends", TutorialUtil.Read1_2, 101, TutorialUtil.CleardBattle1_2);

public sealed class SkipBeforeDrawStop() : MilestoneSkipStop("draw", TutorialUtil.CleardBattle1_2, 102, TutorialUtil.Read1_3);

public sealed class SkipBeforeArenaStop() : MilestoneSkipStop("arena", TutorialUtil.CleardBattle1_4, 104, TutorialUtil.ArenaStart);
