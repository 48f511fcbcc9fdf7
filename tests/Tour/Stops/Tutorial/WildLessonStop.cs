/*
 * Plays a lesson's fight with a mix of random and obedient taps, and throws when it stands still
 * or lasts too long. Enter first brings the player to the board, by tutorial progress for quests
 * below 200 and from the home through the scenarios for the others. The loop in Run then compares
 * a description of the fight with the last one, lets Wild or Obey act, and rests, until the battle
 * is settled or gone. The subclasses pair each quest with a slow and a fast rest.
 */
using System;
using System.Linq;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.App;
using Tour.Stops.Battle;
using Tour.Stops.Home;
using Tour.Stops.Story;

namespace Tour.Stops.Tutorial;

/// <summary>
/// A lesson in battle with somebody who now and then does as he is told, and otherwise taps whatever is there. Whatever he does, the
/// fight must go on and come to its end.
/// </summary>
/// <param name="rest">Seconds between two taps.</param>
public abstract class WildLessonStop(int quest, float rest) : Stop
{
    /// <summary>Seconds of the game: after these he plays in earnest, and so long nothing may stand still. A turn in which he does nothing useful lasts 60.</summary>
    const float Earnest = 150, Longest = 600, Stuck = 75;

    /// <summary>
    /// Seeded with the quest, so the slow and the fast stop of one quest draw from the same
    /// sequence of numbers.
    /// </summary>
    readonly Random chance = new(quest);

    public override string Name => $"lesson-{quest}-{(rest < 0.5f ? "fast" : "slow")}";

    public override void Run(Visitor visitor)
    {
        Enter(visitor);
        visitor.WaitUntil(static () => Thumb.Battle != null, "the board", 60);
        var (pupil, thumb, began, changed, last) = (new Pupil(visitor), new Thumb(visitor), Time.Now, Time.Now, "");
        while (Thumb.Battle is { logic.isSettled: false } battle)
        {
            var played = Time.Now - began;
            // The pattern always matches and only names the description; the time moves on only
            // when the text differs, for example after a loss of hp.
            if (Describe(battle) is var now && now != last) (last, changed) = (now, Time.Now);
            // 75 seconds are more than the 60 of an idle turn, so a turn that merely runs out does
            // not count as standing still.
            if (Time.Now - changed > Stuck || played > Longest)
            {
                visitor.Picture("stuck");
                throw new TourException($"Nothing goes on for {Time.Now - changed:0} s after {played:0} s: {last}\n{battle.DumpActions()}");
            }
            // Next(3) gives 0, 1 or 2, so about two deeds in three are wild. After 150 seconds he
            // only obeys, which lets the fight come to its end.
            var deed = played < Earnest && chance.Next(3) > 0 ? Wild(visitor) : Obey(visitor, pupil, thumb, battle);
            if (deed != null) Console.WriteLine($"  {Time.Now:0.0} {deed}");
            visitor.Wait(rest);
        }
        Console.WriteLine($"over after {Time.Now - began:0} s: {last}");
        visitor.Wait(3);
    }

    static string Describe(BattleGameMaster battle) =>
        $"turn {battle.logic.currentTurnNumber} {battle.logic.currentOrderSequence} wave {battle.logic.currentWaveNumber} hp {string.Join(' ', battle.logic.characters.Select(static one => one.hp))} {BattleTutorialManager.Describe()}";

    void Enter(Visitor visitor)
    {
        var server = visitor.Game!.Server!.Developer;
        if (quest < 200)
        {
            // The story is the one before the quest: 102 gets 101, and 104 falls to the last case
            // with 103. For 101 there is none, and 0 leaves the call out.
            var (station, story) = quest switch { 101 => (TutorialUtil.Read1_1, 0), 102 => (TutorialUtil.Read1_2, 101), _ => (TutorialUtil.Read1_4, 103) };
            server.Start(open: false);
            visitor.StartAsNewPlayer();
            if (story > 0) server.Story(story);
            server.Progress(station);
            GameClock.Start(visitor);
            visitor.Tap("AgreeButton");
            // No progress gets as far as int.MaxValue, so the loop ends when the battle appears,
            // or by the pupil's own exception.
            new Pupil(visitor).LearnUntil(int.MaxValue, isEnough: static () => Thumb.Battle != null);
            return;
        }
        visitor.GoHome();
        MyUserData.SaveFirstTimeDescription(MyUserData.FirstTimeDescriptionType.Growth_V2);
        // False only for quest 203; quest 202 starts with it already passed.
        StoryState.Obtain().isTutorialForAutoPassed = quest != 203;
        server.Story(GameStoryMasterData.FindByQuestId(quest)!.id - 1);
        GameClock.Start(visitor);
        visitor.GoToScenarios();
        visitor.BeginScenario();
        visitor.PassAdventure();
        visitor.PassOpening();
    }

    /// <summary>
    /// The first that finds something to do wins: talk, lesson, a move of the thumb, end of turn.
    /// Null means that nothing was done, and Run only rests.
    /// </summary>
    string? Obey(Visitor visitor, Pupil pupil, Thumb thumb, BattleGameMaster battle)
    {
        if (Visitor.Find("LessonTap") is { ActiveInHierarchy: true })
        {
            visitor.Tap(568, 320);
            return "talk";
        }
        return pupil.FollowLesson() ?? thumb.Act() ?? pupil.EndTurn(battle);
    }

    string Wild(Visitor visitor)
    {
        // A case whose condition fails falls through to the default, so 5 to 7 and, say, a 4
        // without a chain button become a tap somewhere.
        switch (chance.Next(8))
        {
            case 0:
                visitor.Host.Keys.Press(Key.Escape);
                visitor.Wait(0.3f);
                // If the first press has opened the pause menu, a second one closes it; otherwise
                // the fight would stay paused.
                if (World.Find<BattlePauseMenu>() is { isOpen: true }) visitor.Host.Keys.Press(Key.Escape);
                return "back";
            case 1 or 2 when World.FindAll<BattleSkillCard>().Where(static card => card.Object.ActiveInHierarchy).ToList() is { Count: > 0 } cards:
                visitor.Tap(cards[chance.Next(cards.Count)].Object);
                return "any card";
            // The extra draw lets only one in four of these end the turn, at most one wild deed in
            // 32.
            case 3 when World.Find<BattleEndTurnButton>() is { isFocusable: true } end && chance.Next(4) == 0:
                visitor.Tap(end.Object);
                return "end of turn";
            case 4 when World.Find<BattleChainButton>() is { } chain:
                visitor.Tap(chain.Object);
                return "chain";
            default:
                // The upper bounds are exclusive: x goes from 40 to 999, y from 190 to 499.
                var (x, y) = (chance.Next(40, 1000), chance.Next(190, 500));
                visitor.Tap(x, y);
                return $"at {x},{y}";
        }
    }
}

public sealed class SlowFirstLesson() : WildLessonStop(101, 1.5f);

public sealed class FastFirstLesson() : WildLessonStop(101, 0.1f);

public sealed class SlowSecondLesson() : WildLessonStop(102, 1.5f);

public sealed class FastSecondLesson() : WildLessonStop(102, 0.1f);

public sealed class SlowDuelLesson() : WildLessonStop(104, 1.5f);

public sealed class FastDuelLesson() : WildLessonStop(104, 0.1f);

public sealed class SlowAutomaticLesson() : WildLessonStop(203, 1.5f);

public sealed class FastAutomaticLesson() : WildLessonStop(203, 0.1f);

public sealed class SlowPinLesson() : WildLessonStop(202, 1.5f);

public sealed class FastPinLesson() : WildLessonStop(202, 0.1f);
