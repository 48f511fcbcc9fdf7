using System;
using Engine;
using Halvo;
using Halvo.Server;
using Tour.Stops.App;
using Tour.Stops.Battle;

namespace Tour.Stops.Tutorial;

/// <summary>The program dies while a lesson's fight opens, and when it comes back the first calls fail, get lost or come late. Each time the player stands in the fight again.</summary>
public sealed class DuelKilledStop : Stop
{
    static readonly string[] calls = ["pve/start", "user/story_info", "story/challenge_info", "ping", "userinfo", "resume"];

    static readonly (float Moment, Trick Trick, int Value)[] returns =
        [(0, Trick.Error, 1101), (0.5f, Trick.DropAfter, 0), (1.5f, Trick.Delay, 2500), (2.5f, Trick.Status, 500), (6, Trick.DropBefore, 0), (0.2f, Trick.Retry, 0)];

    public override string Name => "duel-killed";

    public override void Run(Visitor visitor)
    {
        visitor.Game!.Server!.Developer.Start(open: false);
        visitor.StartAsNewPlayer();
        visitor.Game!.Server!.Developer.Story(103);
        visitor.Game!.Server!.Developer.Progress(TutorialUtil.Read1_4);
        var clock = GameClock.Start(visitor);
        visitor.Tap("AgreeButton");
        var pupil = new Pupil(visitor);
        Enter("first");
        foreach (var (moment, trick, value) in returns)
        {
            visitor.Wait(moment);
            visitor.Restart();
            clock = GameClock.Start(visitor, clock.Ahead);
            foreach (var call in calls) visitor.Game!.Server!.Developer.Next(call, trick, value);
            visitor.SkipToTitle();
            visitor.TapToStart();
            Enter(trick.ToString());
        }
        // A fight that could not begin, and its next try.
        visitor.Forgive("PveService.Start failed", "RestartOnEmergency");

        void Enter(string what)
        {
            var began = Time.Now;
            pupil.LearnUntil(TutorialUtil.CleardBattle1_4, isEnough: () => Thumb.Battle is { } battle && battle.logic.IsInMyOrderTime() || Time.Now - began > 120);
            Console.WriteLine($"{what}: {Time.Now - began:0} s");
            if (Time.Now - began <= 120) return;
            visitor.Picture("stuck");
            throw new TourException($"{what}: stuck at {Pupil.SceneName}\n" + string.Join("\n", visitor.Complaints));
        }
    }
}
