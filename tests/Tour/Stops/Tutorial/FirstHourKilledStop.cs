using System;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.App;
using Tour.Stops.Battle;

namespace Tour.Stops.Tutorial;

/// <summary>The program dies at the beginning of each station and again in its middle. The player comes back to the same place and gets to the open town all the same.</summary>
public sealed class FirstHourKilledStop : Stop
{
    const float Middle = 7;

    public override string Name => "first-hour-killed";

    public override void Run(Visitor visitor)
    {
        visitor.Game!.Server!.Developer.Start(open: false);
        visitor.StartAsNewPlayer();
        var clock = GameClock.Start(visitor);
        visitor.Tap("AgreeButton");
        visitor.WaitUntil(static () => MyUserData.Instance?.user != null, "the account", 60);
        var pupil = new Pupil(visitor);
        while (Pupil.Progress < TutorialUtil.MapEnd)
        {
            ComeBack("began");
            var step = Pupil.Progress;
            var began = Time.Now;
            pupil.LearnUntil(step + 1, isEnough: () => Time.Now - began > Middle);
            if (Pupil.Progress == step) ComeBack("middle");
            pupil.LearnUntil(Math.Max(step + 1, Pupil.Progress));
        }
        visitor.Wait(3);

        void ComeBack(string when)
        {
            var (step, place) = (Pupil.Progress, Pupil.SceneName);
            visitor.Restart();
            clock = GameClock.Start(visitor, clock.Ahead);
            visitor.SkipToTitle();
            visitor.TapToStart();
            visitor.WaitUntil(static () => Pupil.SceneName != nameof(TopScene) || Visitor.IsReady("OkButton"), "the way back", 60);
            visitor.Wait(2);
            Console.WriteLine($"{step} {when}: {place} -> {Pupil.SceneName}");
            visitor.Picture($"{step:0000}-{when}");
            // The home notes down by itself that somebody has begun to speak, a milestone that it has been reached, and the download its end.
            if (TutorialStation.Of(step) is { kind: not TutorialStation.Kind.Download } station && station != TutorialStation.Of(Pupil.Progress) && station.next != Pupil.Progress) throw new TourException($"{step} has become {Pupil.Progress}");
        }
    }
}
