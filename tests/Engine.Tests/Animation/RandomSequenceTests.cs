/*
 * Builds a random tree of tweens from a seed and plays it in three ways: in one huge step, in many
 * small ones, and in a few steps followed by Finish. Play resets the shared fields, builds the
 * tree, lets the given action drive it and returns the end values with the log of callbacks. The
 * same seed has to give the same tree, so building draws from the field random, while the cuts in
 * time come from a generator of their own.
 */
using System;
using System.Collections.Generic;
using Xunit;

namespace Engine.Tests.Animation;

/// <summary>However the time is cut into frames, a timeline does the same things in the same order.</summary>
public class RandomSequenceTests : HostTest
{
    /// <summary>
    /// Each sequence takes two places. With at most five items and three levels below the first
    /// there are at most 1 + 5 + 25 + 125 = 156 sequences, so 312 places are enough.
    /// </summary>
    readonly float[] values = new float[400];
    readonly List<string> log = [];
    Random random = new(0);
    int count;
    int sequences;
    string shape = "";

    [Fact]
    public void Many_small_steps_one_long_step_and_an_early_finish_end_alike()
    {
        // Without this limit the step of 9999 s could be cut short.
        Time.MaxStep = 10000;
        for (var seed = 0; seed < 400; seed++)
        {
            var (whole, events) = Play(seed, tween => Host.Step(9999));
            var cuts = new Random(seed);
            var (stepped, steppedEvents) = Play(seed, tween =>
            {
                while (!tween.IsOver) Host.Step(cuts.NextSingle() * .4f);
            });
            AssertSame(whole, stepped, $"steps, seed {seed}");
            Assert.True(events == steppedEvents, $"seed {seed}\n{events}\n{steppedEvents}{shape}");
            // The events are not compared here, just the values. The generator of the cuts runs
            // on, so Finish comes after none to five steps, at a different point from seed to
            // seed.
            var (finished, _) = Play(seed, tween =>
            {
                for (var n = cuts.Next(6); n > 0; n--) Host.Step(cuts.NextSingle() * .4f);
                tween.Finish(callbacks: true);
            });
            AssertSame(whole, finished, $"finish, seed {seed}");
        }
    }

    (float[] Values, string Events) Play(int seed, Action<Tween> run)
    {
        // Values, counters and generator start afresh, or the three runs of a seed would not build
        // the same tree.
        random = new Random(seed);
        count = sequences = 0;
        log.Clear();
        for (var i = 0; i < values.Length; i++) values[i] = i;
        var tween = Build(3);
        // Taken before the run, so it shows the tree as it was built.
        shape = Describe(tween);
        run(tween);
        Assert.True(tween.IsComplete, $"seed {seed}");
        return ((float[])values.Clone(), string.Join(' ', log));
    }

    void AssertSame(float[] expected, float[] found, string what)
    {
        for (var i = 0; i < expected.Length; i++)
            Assert.True(Math.Abs(expected[i] - found[i]) < .01f, $"{what}: value {i} {expected[i]} against {found[i]}{shape}");
    }

    /// <summary>What was built, to be read when a seed fails.</summary>
    static string Describe(Tween tween, string indent = "\n")
    {
        var text = $"{indent}{tween.GetType().Name[..5]} length {tween.Length:0.##} delay {tween.Delay} speed {tween.Speed} loops {tween.Loops} {tween.Ease}";
        if (tween is not Sequence sequence) return text;
        foreach (var item in sequence.Items)
            text += item.Tween != null ? $"{indent}  at {item.Start:0.##}{Describe(item.Tween, indent + "    ")}" : $"{indent}  at {item.Start:0.##} {(item.Action != null ? "call" : "wait")}";
        return text;
    }

    /// <summary>
    /// The places are reserved before the items are made, so nested sequences get pairs of their
    /// own. Items of one sequence may overlap in time on the same value, which makes the order in
    /// which they are applied matter.
    /// </summary>
    Sequence Build(int depth)
    {
        var sequence = new Sequence();
        // Two values for each sequence: its own items fight over them.
        var place = 2 * sequences++;
        for (var n = random.Next(1, 6); n > 0; n--)
        {
            // Of seven draws one waits, one calls, one inserts, two join and two append.
            switch (random.Next(7))
            {
                case 0: sequence.Wait(Seconds()); break;
                case 1: sequence.Call(Note()); break;
                case 2: sequence.Insert(Seconds(), Item(depth, place)); break;
                case 3 or 4: sequence.Join(Item(depth, place)); break;
                default: sequence.Append(Item(depth, place)); break;
            }
        }
        if (random.Next(4) == 0) sequence.Ease((Ease)random.Next(1, 16));
        return Options(sequence);
    }

    Tween Item(int depth, int place)
    {
        // Depth falls by one with each nesting, so the tree ends: at 0 there are just plain
        // tweens.
        if (depth > 0 && random.Next(3) == 0) return Build(depth - 1);
        var index = place + random.Next(2);
        var tween = random.Next(3) == 0
            ? values.TweenBy(v => v[index], (v, value) => v[index] = value, random.Next(-5, 5), Seconds())
            : values.TweenTo(v => v[index], (v, value) => v[index] = value, random.Next(-20, 20), Seconds());
        return Options(tween.Ease((Ease)random.Next(28)));
    }

    T Options<T>(T tween) where T : Tween
    {
        if (random.Next(4) == 0) tween.Delay(Seconds());
        // Two or three rounds, never endless, so the loop that steps until the tween is over comes
        // to an end.
        if (random.Next(5) == 0) tween.Loops(random.Next(2, 4), (LoopKind)random.Next(2));
        if (random.Next(6) == 0) tween.Speed(2);
        return tween.OnBegin(Note()).OnComplete(Note()).OnEnd(Note());
    }

    /// <summary>
    /// A quarter of the lengths and delays are zero, so items begin and end at the same instant.
    /// </summary>
    double Seconds() => random.Next(4) == 0 ? 0 : Math.Round(random.NextDouble() * 2, 2);

    Action Note()
    {
        // The number is fixed when the callback is made, not when it runs. Equal trees number
        // their callbacks alike, so equal logs mean an equal order.
        var name = (++count).ToString();
        return () => log.Add(name);
    }
}
