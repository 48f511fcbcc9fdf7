/*
 * Runs timeline scripts written as table rows and compares what they log with one expected string.
 * Names hands the keys of examples to Example, which looks up the row, runs its script on the test
 * instance, lets eight more seconds pass and joins the log with spaces. The scripts build
 * sequences with Seq and the row helpers, whose handlers write to that log through Note, so an
 * entry is a name followed by the time at which it ran. Scripts may also step the host themselves
 * and check values on the way with Expect.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using Xunit;

namespace Engine.Tests.Animation;

/// <summary>The rules of timelines, one example a row. "A0.5" = A begins at 0.5; "a1" = it has ended at 1.</summary>
public class TweenTableTests : HostTest
{
    const float F = 1 / 30f;

    readonly List<string> log = [];
    float x, y;

    /// <summary>
    /// Keys are set through the indexer, so a second row with the same key would silently replace
    /// the first; the leading numbers keep them apart.
    /// </summary>
    static readonly Dictionary<string, (Action<TweenTableTests> Script, string Expected)> examples = new()
    {
        ["1 an item is appended behind the longest so far"] = (t => t.Seq().Append(t.A(1)).Join(t.B(3)).Append(t.C(1)), "A0 B0 a1 b3 C3 c4 end4"),
        ["2 what joins a wait runs beside it"] = (t => t.Seq().Append(t.A(1)).Wait(.5).Join(t.B(1)), "A0 a1 B1 b2 end2"),
        ["3 what joins a callback starts at it"] = (t => t.Seq().Append(t.A(1)).Call(t.Note("call")).Join(t.B(1)), "A0 a1 call1 B1 b2 end2"),
        ["4 a join on nothing"] = (t => t.Seq().Join(t.A(1)), "A0 a1 end1"),
        ["5 joined delays add up"] = (t => t.Seq().Call(t.Note("call")).Join(t.A(1).Delay(1)).Join(t.B(1).Delay(2)).Join(t.C(1).Delay(3)), "call0 A1 a2 B3 b4 C6 c7 end7"),
        ["6 an appended delay moves the join point"] = (t => t.Seq().Append(t.A(1).Delay(.5)).Join(t.B(1)).Append(t.C(1)), "A0.5 B0.5 a1.5 b1.5 C1.5 c2.5 end2.5"),
        ["7 plain offsets are inserted"] = (t =>
        {
            var seq = t.Seq().Wait(.2);
            var e = seq.End;
            // Digits have no upper or lower case, so begin and completion log alike: k = 1 lands
            // at 0.2 + 0.1 and a row of no length gives "10.3 10.3", name 1 at 0.3 twice.
            for (var k = 1; k <= 2; k++) seq.Insert(e + 3 * F * k, t.Row(k.ToString(), 0));
        }, "10.3 10.3 20.4 20.4 end0.4"),
        ["8 the start value is read at the beginning"] = (t =>
        {
            t.x = 0;
            t.Seq().Append(t.X(10, 1));
            t.x = 5;
            t.Run(.001f);
            t.log.Add($"x{MathF.Round(t.x)}");
        }, "x5 end1"),
        ["9 no jump between two ways to the same value"] = (t =>
        {
            t.Seq().Append(t.X(10, .1)).Append(t.X(10, .1).OnUpdate(() => t.Expect(t.x == 10)));
        }, "end0.2"),
        ["10 one long step passes all boundaries in order"] = (t =>
        {
            t.Seq().Append(t.A(F)).Call(t.Note("c")).Append(t.B(F)).Call(t.Note("d"));
            // One step of 0.1 covers both rows (2/30, about 0.067), so the whole order has to come
            // out of a single step and bears its time.
            t.Host.Step(.1f);
        }, "A0.1 a0.1 c0.1 B0.1 b0.1 d0.1 end0.1"),
        ["11 an empty sequence completes in the next phase"] = (t =>
        {
            var seq = t.Seq();
            t.Expect(!seq.IsComplete && seq.IsPlaying);
            t.Host.Step(.001f);
            t.Expect(seq.IsComplete && !seq.IsPlaying);
        }, "end0"),
        ["12 finishing passes over callbacks"] = (t =>
        {
            t.Seq().Append(t.X(10, 1).OnComplete(t.Note("A"))).Call(t.Note("c")).Append(t.Y(3, 1).OnComplete(t.Note("B"))).OnEnd(t.Note("over")).Finish();
            t.Expect(t.x == 10 && t.y == 3);
        }, "A0 B0 end0 over0"),
        ["13 unless they are asked for"] = (t => t.Seq().Append(t.A(1)).Call(t.Note("c")).Append(t.B(1)).Finish(callbacks: true), "A0 a0 c0 B0 b0 end0"),
        ["14 finishing what completes just now"] = (t =>
        {
            var seq = t.Seq().Append(t.A(1));
            // Handlers add up: Seq has already registered "end", and these two join it. Ending the
            // sequence again from inside its own completion must not log a second "end0".
            seq.OnComplete(() => seq.Finish()).OnComplete(seq.Kill).Finish();
        }, "A0 a0 end0"),
        ["15 killing leaves the values"] = (t =>
        {
            var seq = t.Seq().Append(t.X(10, 1).Ease(Ease.Linear).OnComplete(t.Note("no"))).Call(t.Note("no")).OnEnd(t.Note("over"));
            t.Run(.5f);
            seq.Kill();
            t.Expect(MathF.Abs(t.x - 5) < .001f && !seq.IsComplete && !seq.IsPlaying);
        }, "over0.5"),
        ["16 a gone target takes only its own item along"] = (t =>
        {
            var gone = new SceneObject("Gone");
            t.Seq().Append(gone.Placement.ScaleTo(2, 1).OnComplete(t.Note("no"))).Append(t.B(1)).Call(t.Note("c"));
            t.Run(.5f);
            gone.Destroy();
        }, "B1 b2 c2 end2"),
        ["17 a loop starts where it first started"] = (t =>
        {
            var loop = t.X(10, 1).Ease(Ease.Linear).Loops();
            t.Run(.5f);
            t.x = 50;
            t.Run(.75f);
            // After 1.25 s the second pass is a quarter through. It starts from the 0 read at
            // first, not from the 50 set in between, hence 2.5.
            t.log.Add($"x{MathF.Round(t.x, 1)}");
            loop.Kill();
        }, "x2.5"),
        ["18 a sequence placed in another runs once, at its place"] = (t =>
        {
            var inner = new Sequence().Append(t.A(1)).Call(t.Note("c"));
            t.Seq().Wait(1).Append(inner);
        }, "A1 a2 c2 end2"),
        ["19 time scale 0"] = (t =>
        {
            Time.Scale = 0;
            t.X(10, 1);
            t.Y(10, 1).Unscaled();
            t.Run(2);
            t.Expect(t.x == 0 && t.y == 10);
        }, ""),
        ["20 nothing comes behind an item without end"] = (t =>
        {
            var seq = t.Seq().Append(t.A(2)).Append(t.B(1).Loops()).Append(t.C(1));
            // B repeats forever, so ten seconds bring neither its completion nor C; only Finish
            // lets C run, at 10.
            t.Run(10);
            t.log.Add("finish");
            seq.Finish();
            t.Expect(seq.IsOver && !Tweens.IsActive(t.stage));
        }, "A0 a2 B2 finish C10 c10 end10"),
        ["21 a begin handler may finish what runs before"] = (t =>
        {
            var show = t.X(10, 1);
            t.Run(.5f);
            // Half of the way from 10 to 0 is 5: the handler's Finish puts x at 10 before this
            // tween reads its start value.
            t.X(0, 1).Ease(Ease.Linear).OnBegin(() => show.Finish());
            t.Run(.5f);
            t.log.Add($"x{MathF.Round(t.x)}");
        }, "x5"),
        ["22 an ease on the whole bends the time"] = (t =>
        {
            t.x = 0;
            t.Seq().Append(t.X(1, 1).Ease(Ease.Linear)).Append(t.X(2, 1).Ease(Ease.Linear)).Ease(Ease.OutCubic);
            t.Run(1);
            // OutCubic turns half the time into 1 - 0.5³ = 0.875; of two seconds that is 1.75, so
            // the first row is done and the second is three quarters from 1 to 2.
            t.log.Add($"x{MathF.Round(t.x, 3)}");
        }, "x1.75 end2"),
    };

    public static TheoryData<string> Names => new(examples.Keys);

    [Theory]
    [MemberData(nameof(Names))]
    public void Example(string name)
    {
        var (script, expected) = examples[name];
        script(this);
        // Undoes the stopped clock of example 19, so that the rest of a script can play out; the
        // longest one left to this run ends at 7.
        Time.Scale = 1;
        Run(8);
        Assert.Equal(expected, string.Join(' ', log));
    }

    readonly SceneObject stage = new("Stage");

    void Run(float seconds)
    {
        // Steps of a millisecond keep logged times close to the planned ones; rounding the count
        // keeps a float product just below a whole number from losing a step.
        for (var i = 0; i < MathF.Round(seconds * 1000); i++) Host.Step(.001f);
    }

    void Expect(bool condition) => Assert.True(condition, string.Join(' ', log));

    /// <summary>
    /// Hangs on completion, not on the end, so a killed sequence leaves no "end" in the log.
    /// </summary>
    Sequence Seq() => new Sequence().OnComplete(Note("end"));

    /// <summary>
    /// The time is read when the action runs, not when it is made. Two decimals hide the error of
    /// summed steps, and the invariant culture keeps the point in "0.5".
    /// </summary>
    Action Note(string what) => () => log.Add(what + Math.Round(Time.Now, 2).ToString(CultureInfo.InvariantCulture));

    Tween Row(string name, double seconds) =>
        stage.Placement.MoveLocalTo(default, seconds).OnBegin(Note(name.ToUpperInvariant())).OnComplete(Note(name.ToLowerInvariant()));

    Tween A(double seconds) => Row("A", seconds);

    Tween B(double seconds) => Row("B", seconds);

    Tween C(double seconds) => Row("C", seconds);

    Tween X(float to, double seconds) => Tweens.To(() => x, v => x = v, to, seconds);

    Tween Y(float to, double seconds) => Tweens.To(() => y, v => y = v, to, seconds);
}
