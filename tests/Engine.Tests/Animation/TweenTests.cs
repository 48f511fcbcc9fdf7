/*
 * Checks tweens on real targets: what they cost, how they end with or without their target, and in
 * which order their handlers run. Most tests move the placement of one object, thing, and step the
 * host by frames or by given seconds. The tests of order build their items with Row, which logs
 * begin, completion and end, and read the result through Expect, which also empties the log for
 * the next round.
 */
using System;
using System.Numerics;
using Xunit;

namespace Engine.Tests.Animation;

public class TweenTests : HostTest
{
    readonly SceneObject thing = new("Thing");

    [Fact]
    public void A_thousand_running_tweens_allocate_nothing()
    {
        for (var i = 0; i < 1000; i++)
        {
            var rect = new SceneObject("Row").Rect;
            // Every fourth object gets a looping sequence of 0.4 s, the others a move to and fro;
            // since all repeat, none drops out before the measuring is over.
            if (i % 4 == 0) new Sequence().Append(rect.MoveYTo(i, .3)).Join(rect.ScaleTo(2, .2)).Wait(.1).Loops();
            else rect.MoveTo(i, i, 1).Loops(kind: LoopKind.BackAndForth);
        }
        // Lets the loops come round before counting, so that the cost of starting them stays out
        // of the measurement.
        Frames(60);
        Assert.Equal(0, Steady.Cost(() => Frames(100)));
    }

    [Fact]
    public void What_moves_only_things_that_have_gone_ends_also_when_it_is_endless_or_paused()
    {
        // The wait has no target of its own and must not keep the sequence alive once the scaled
        // object is gone.
        var endless = new Sequence().Append(thing.Placement.ScaleTo(2, .2)).Wait(.1).Loops();
        var paused = thing.Placement.MoveLocalTo(Vector3.One, 1);
        paused.Pause();
        Frames(3);
        Assert.False(endless.IsOver || paused.IsOver);
        thing.Destroy();
        Frames(2);
        Assert.True(endless.IsOver && paused.IsOver);
    }

    [Fact]
    public void Tweens_are_ended_and_restarted_by_what_they_move()
    {
        var place = thing.Placement;
        var waits = place.MoveLocalTo(Vector3.One, 1);
        // The scaling fills 0 to 1, the wait 1 to 2 and the move 2 to 3, so at 0.5 only the
        // scaling is running.
        var sequence = new Sequence().Append(place.ScaleTo(3, 1)).Wait(1).Append(waits);
        Host.Step(.5f);
        Assert.True(Tweens.IsActive(thing) && Tweens.IsActive(place));
        // Asked by object, it reaches the tween on the object's placement. The scaling jumps to 3,
        // while the move still waiting in the sequence is left alone and runs at its time.
        Tweens.Finish(thing);
        Assert.Equal(3, place.LocalScale.X);
        Assert.False(Tweens.IsActive(thing));
        Assert.True(sequence.IsPlaying);
        for (var i = 0; i < 60; i++) Host.Step(.1f);
        Assert.Equal(Vector3.One, place.LocalPosition);
        Assert.True(sequence.IsComplete);
    }

    [Fact]
    public void A_tween_player_plays_while_enabled_and_can_be_restarted_after_its_end()
    {
        var layout = LayoutReader.Read("Pulse", "<Rect><With.TweenPlayer kind=\"Move\" to=\"10,20\" time=\"0.5\" delay=\"0.1\"/></Rect>", "Pulse.xml");
        var copy = SceneObject.Instantiate(layout);
        Frames(30);
        Assert.Equal(new Vector2(10, 20), copy.Rect.AnchoredPosition);
        // Puts the start position back at once, before a frame has passed, which the next line
        // relies on.
        Tweens.Restart(copy.Rect);
        Assert.Equal(Vector2.Zero, copy.Rect.AnchoredPosition);
        Frames(10);
        var way = copy.Rect.X;
        Assert.InRange(way, 1, 9.9f);
        // Switched off halfway, the player must leave the value where it was: neither the end nor
        // the start.
        copy.Active = false;
        Frames(30);
        Assert.Equal(way, copy.Rect.X);
    }

    [Fact]
    public void Turns_take_the_shortest_way_or_all_of_it()
    {
        thing.Placement.LocalAngles = new Vector3(0, 0, 350);
        var turn = thing.Placement.TurnTo(10, 1).Ease(Ease.Linear);
        Frames(15);
        // The short way from 350 to 10 is 20 degrees across 360, and half of it is 0. The reading
        // may fall on either side, so 359.5 is folded to 0.5.
        Assert.InRange(thing.Placement.LocalAngles.Z is var z && z > 180 ? 360 - z : z, 0, 1);
        turn.Finish();
        thing.Placement.TurnBy(-720, 1).Ease(Ease.Linear);
        Frames(8);
        // 720 degrees in a second make 192 in 8 frames of 1/30 s: from 10 back to 178, plus 360 to
        // stay positive. The shortest way would not have moved at all.
        Assert.Equal(10 + 360 - 192, thing.Placement.LocalAngles.Z, 1f);
    }

    [Fact]
    public void A_shake_comes_back_to_where_it_began()
    {
        thing.Placement.LocalPosition = new Vector3(5, 6, 7);
        thing.Placement.Shake(.4, .25f, 40);
        var farthest = 0f;
        for (var i = 0; i < 40; i++)
        {
            Host.Step(.01f);
            farthest = MathF.Max(farthest, Vector3.Distance(thing.Placement.LocalPosition, new Vector3(5, 6, 7)));
        }
        // The lower bound proves that something shook; the upper one is the strength of 0.25 with
        // a little room. The 40 steps of 0.01 s just fill the 0.4 s.
        Assert.InRange(farthest, .1f, .26f);
        Assert.Equal(new Vector3(5, 6, 7), thing.Placement.LocalPosition);
    }

    [Fact]
    public void Routines_wait_for_the_end_however_it_comes()
    {
        var step = 0;
        System.Collections.IEnumerator Steps(Tween first, Tween second)
        {
            yield return first.Ended;
            step = 1;
            yield return second.Ended;
            step = 2;
        }
        var endless = thing.Placement.TurnBy(360, 1).Loops();
        Routines.Start(Steps(thing.Placement.ScaleTo(2, .1), endless));
        Frames(2);
        Assert.Equal(0, step);
        Frames(3);
        Assert.Equal(1, step);
        // A tween without end can only be over by being killed, and that has to wake the routine
        // as completion did for the first.
        endless.Kill();
        Host.Step();
        Assert.Equal(2, step);
    }

    [Fact]
    public void Typing_shows_letters_evenly_and_tags_whole()
    {
        var text = thing.Add<Text>();
        var typing = text.TypeTo("あ<b>い</b>😀<う", 1);
        var seen = new System.Collections.Generic.List<string>();
        while (!typing.IsOver)
        {
            Host.Step(.05f);
            if (seen.Count == 0 || seen[^1] != text.Value) seen.Add(text.Value);
        }
        // Five letters count, the emoji (two chars) and the lone "<" among them. A tag appears
        // together with the letter behind it, so "</b>" comes with the emoji and never half
        // written.
        Assert.Equal(["", "あ", "あ<b>い", "あ<b>い</b>😀", "あ<b>い</b>😀<", "あ<b>い</b>😀<う"], seen);
    }

    readonly System.Collections.Generic.List<string> log = [];

    Tween Row(string name, double seconds = 1) => thing.Placement.MoveLocalTo(default, seconds)
        .OnBegin(() => log.Add(name + " begin")).OnComplete(() => log.Add(name + " complete")).OnEnd(() => log.Add(name + " end"));

    void Expect(string events)
    {
        Assert.Equal(events, string.Join(", ", log));
        log.Clear();
    }

    [Fact]
    public void Every_tween_ends_once_however_its_sequence_ends()
    {
        var inner = new Sequence().Append(Row("a")).Append(Row("b"));
        var outer = new Sequence().Append(inner).Append(Row("c")).OnEnd(() => log.Add("outer end"));
        Host.Step(.5f);
        outer.Kill();
        outer.Kill();
        outer.Finish();
        // Only a had begun, yet b and c are ended too, without begin or completion. The second
        // Kill and the late Finish add nothing.
        Expect("a begin, a end, b end, c end, outer end");
        var loop = new Sequence().Append(Row("a", .1)).Wait(.1).Append(Row("b", .1)).Loops();
        for (var i = 0; i < 4; i++) Host.Step(.1f);
        loop.Kill();
        // The fourth step is in the second pass, where a runs again. b ended in the first pass and
        // has not begun anew, so the kill logs no further end for it.
        Expect("a begin, a complete, a end, b begin, b complete, b end, a begin, a complete, a end");
    }

    [Fact]
    public void A_callback_in_the_depth_may_end_the_whole()
    {
        foreach (var finish in new[] { true, false })
        {
            // Declared ahead because the callback inside inner captures it; it is assigned before
            // the first step can run that callback.
            Sequence outer = null!;
            var inner = new Sequence().Append(Row("a", .1)).Call(() =>
            {
                log.Add("call");
                if (finish) outer.Finish();
                else outer.Kill();
                log.Add("called");
            }).Append(Row("b", .1)).Call(() => log.Add("never"));
            outer = new Sequence().Append(inner).Append(Row("c")).OnComplete(() => log.Add("complete")).OnEnd(() => log.Add("end"));
            for (var i = 0; i < 9; i++) Host.Step(.1f);
            // Both calls do their work before they return, so "called" comes last. Finish
            // completes b and c but passes over the callback "never"; Kill only ends them.
            Expect(finish
                ? "a begin, a complete, a end, call, b begin, b complete, b end, c begin, c complete, c end, complete, end, called"
                : "a begin, a complete, a end, call, b end, c end, end, called");
        }
    }

    [Fact]
    public void To_and_fro_runs_callbacks_on_the_way_out_only()
    {
        var seen = 0f;
        new Sequence().Append(Tweens.To(() => 0, v => seen = v, 1, .2).Ease(Ease.Linear)).Call(() => log.Add("turn")).Wait(.1).Loops(4, LoopKind.BackAndForth)
            .OnComplete(() => log.Add($"back at {seen}"));
        for (var i = 0; i < 50; i++) Host.Step(.03f);
        // Four passes are out, back, out, back: the callback runs on the first and third, and the
        // last one leaves the value at 0.
        Expect("turn, turn, back at 0");
    }

    [Fact]
    public void A_failing_setter_loses_its_own_tween_only_and_speed_may_change()
    {
        var sequence = new Sequence().Append(Tweens.To(() => 0f, _ => throw new InvalidOperationException("broken"), 1, 1).OnComplete(() => log.Add("never"))).Append(Row("b"));
        Host.Step(.5f);
        Assert.Single(Errors);
        Errors.Clear();
        // At 0.5 s with 0.5 s of steps left, four times the speed reaches 2.5 and so the end of b
        // at 2; at normal speed b would not complete.
        sequence.Speed = 4;
        for (var i = 0; i < 5; i++) Host.Step(.1f);
        Expect("b begin, b complete, b end");
    }

    [Fact]
    public void What_has_begun_cannot_be_placed_and_counts_as_nothing()
    {
        var running = Row("a");
        Host.Step();
        var late = new Sequence().Append(running).Append(Row("b", .1));
        Assert.Single(Errors);
        Errors.Clear();
        // The refused tween adds no length, so b begins at 0. Meanwhile a goes on by itself and,
        // being a second long, logs no end here.
        Assert.Equal(.1, late.End, 6);
        Host.Step(.1f);
        Expect("a begin, b begin, b complete, b end");
    }
}
