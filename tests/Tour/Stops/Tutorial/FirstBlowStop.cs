/*
 * Measures how long a new player needs from the title to the first wounded enemy, and throws if it
 * is more than 90 seconds. The title is tapped here step by step, so that the clock starts right
 * before the tap and the terms count too.
 */
using System;
using System.Linq;
using Engine;
using Halvo;
using Tour.Stops.App;
using Tour.Stops.Battle;

namespace Tour.Stops.Tutorial;

/// <summary>Whoever reads everything lands his first blow within a minute and a half of his tap on the title.</summary>
public sealed class FirstBlowStop : Stop
{
    const double Longest = 90;

    public override string Name => "first-blow";

    public override void Run(Visitor visitor)
    {
        visitor.Game!.Server!.Developer.Start(open: false);
        visitor.SkipToTitle();
        var began = Time.Now;
        visitor.TapToStart();
        visitor.WaitUntil(static () => Visitor.IsReady("AgreeButton"), "the terms");
        visitor.Wait(2);
        visitor.Tap("AgreeButton");
        // At 1.5 seconds a line, a text of two lines holds him for 3 seconds.
        new Pupil(visitor, secondsALine: 1.5f).LearnUntil(TutorialUtil.CleardBattle1_1, isEnough: static () => Thumb.Battle is { } battle && battle.logic.enemyTeam!.GetCharacters().Any(static enemy => enemy.hp < enemy.maxHp));
        var seconds = Time.Now - began;
        Console.WriteLine($"The first blow after {seconds:0} s.");
        visitor.Wait(0.2f);
        if (seconds > Longest) throw new TourException($"The first blow comes after {seconds:0} s.");
    }
}
