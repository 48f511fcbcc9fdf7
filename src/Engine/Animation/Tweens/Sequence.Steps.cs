/*
 * Plays the items of a sequence as its time moves. Pose turns the time of a pass into a moment of
 * the timeline and goes there by Forward, which stops at each begin and end on the way, or by
 * Backward, which rewinds. Both keep three things in step: now is the moment reached, reached
 * counts the entries of order already begun, and running holds the tweens in progress. Handlers
 * and callbacks may kill, finish or restart the sequence in mid-step, so the forward steps compare
 * Epoch with its earlier number and give up when it differs.
 */
using System;
using System.Collections.Generic;
using System.Runtime.InteropServices;

namespace Engine;

public sealed partial class Sequence
{
    static readonly List<Tween> started = [];
    static readonly Comparison<Tween> byStart = static (a, b) => a.StartNumber.CompareTo(b.StartNumber);

    readonly List<SequenceItem> running = [];
    /// <summary>
    /// Filled by Plan, sorted by start and then by index; empty until something has read End, as
    /// PassLength does.
    /// </summary>
    SequenceItem[] order = [];
    int reached;
    double now;

    /// <summary>
    /// Makes Travel pose the end of each pass that a long step crosses, so that callbacks and
    /// handlers in it are not skipped.
    /// </summary>
    protected override bool RunsEveryPass => true;

    private protected override void Pose(double time, TweenRun run)
    {
        var moment = ToTimeline(time);
        var returns = RunsBack || (run & TweenRun.Backwards) != 0;
        // Back sets this flag itself for the items it rewinds; items that Forward advances must
        // not get it.
        run &= ~TweenRun.Backwards;
        if (moment < now - Tiny || returns && moment <= now) Backward(moment, run);
        else Forward(moment, returns ? run | TweenRun.Silent : run);
    }

    /// <summary>Passes every moment at which something begins or ends, in order, with all values, handlers and callbacks.</summary>
    void Forward(double to, TweenRun run)
    {
        var before = Epoch;
        while (true)
        {
            var next = NextInside(to, run);
            if (next > to + Tiny || double.IsInfinity(next)) break;
            now = Math.Max(now, next);
            // What ends at a moment is moved before what begins there, so the next tween can start
            // from the value the last one left. With A from 0 to 1 and B from 1 to 2, a step from
            // 0.9 to 1.2 stops at 1, completes A, begins B, and then takes B to 0.2.
            if (!MoveRunning(run | TweenRun.Between, before) || !BeginItems(run, before)) return;
        }
        if (double.IsInfinity(to))
        {
            FinishEndless(run, before);
            return;
        }
        now = Math.Max(now, to);
        MoveRunning(run, before);
    }

    bool MoveRunning(TweenRun run, int before)
    {
        for (var i = 0; i < running.Count; i++)
        {
            var item = running[i];
            var tween = item.Tween!;
            if (!tween.IsOver && !WaitsForEnd(item, run)) tween.Advance(item.At(now), run);
            if (Epoch != before) return false;
            if (tween.IsOver) running.RemoveAt(i--);
        }
        return true;
    }

    bool BeginItems(TweenRun run, int before)
    {
        while (reached < order.Length && order[reached].Start <= now + Tiny)
        {
            var item = order[reached++];
            if (item.Action != null) Call(item, run);
            else if (item.Tween is { Dropped: false } tween && !Begin(tween, item, run, before)) return false;
            if (Epoch != before) return false;
        }
        return true;
    }

    bool Begin(Tween tween, SequenceItem item, TweenRun run, int before)
    {
        // Listed before its handlers run, so that an Interrupt or a search made by one of them
        // reaches it.
        AddRunning(item);
        tween.Begin(run);
        if (Epoch != before) return false;
        if (!tween.IsOver && !WaitsForEnd(item, run)) tween.Advance(item.At(now), run | TweenRun.Between);
        return Epoch == before;
    }

    static void Call(SequenceItem item, TweenRun run)
    {
        // Called stays set when the sequence goes back, so the callback runs at most once until
        // ArmItems clears it.
        if (item.Called || (run & TweenRun.NoCalls) != 0) return;
        item.Called = true;
        Guard.Run(item.Action!);
    }

    /// <summary>Running items keep the order in which they were placed: of two on one value the later one wins.</summary>
    void AddRunning(SequenceItem item)
    {
        var index = running.Count;
        while (index > 0 && running[index - 1].Index > item.Index) index--;
        running.Insert(index, item);
    }

    /// <summary>On the way to the end at once, items without end are stopped after all others.</summary>
    static bool WaitsForEnd(SequenceItem item, TweenRun run) => (run & TweenRun.ToEnd) != 0 && double.IsInfinity(item.Length);

    void FinishEndless(TweenRun run, int before)
    {
        for (var i = 0; i < running.Count; i++)
        {
            if (!running[i].Tween!.IsOver) running[i].Tween!.Finish(run);
            if (Epoch != before) return;
        }
        running.Clear();
        // The items left here start at infinity, behind an endless one, so Forward found no moment
        // for them.
        while (reached < order.Length)
        {
            var item = order[reached++];
            if (item.Action != null) Call(item, run);
            else if (item.Tween is { Dropped: false } tween) tween.Finish(run);
            if (Epoch != before) return;
        }
    }

    void Backward(double to, TweenRun run)
    {
        // Items that start after the new moment return to their own start, the latest first; then
        // those still under way there are posed and listed again. With A from 0 to 1 and B from 1
        // to 2, going from 1.5 to 0.5 puts B at 0 and the completed A back at 0.5.
        for (; reached > 0 && order[reached - 1].Start > to; reached--) order[reached - 1].Tween?.Back(0, run);
        now = to;
        running.Clear();
        for (var i = reached - 1; i >= 0; i--)
        {
            var item = order[i];
            if (item.End <= to || item.Tween is not { Dropped: false } tween) continue;
            tween.Back(item.At(to), run);
            AddRunning(item);
        }
        if (to < Tiny) RestoreStarts();
    }

    /// <summary>Undoes all movements in the reverse order in which they began: of several on one value the first one's start remains.</summary>
    void RestoreStarts()
    {
        // The list is shared by all sequences, so only the part added behind this index is sorted,
        // written and removed. If two tweens of one value read 0 and then 5, 5 is written first
        // and 0 last.
        var from = started.Count;
        FindStarted(started);
        CollectionsMarshal.AsSpan(started)[from..].Sort(byStart);
        for (var i = started.Count - 1; i >= from; i--) started[i].WriteStart();
        started.RemoveRange(from, started.Count - from);
    }

    internal override void FindStarted(List<Tween> into)
    {
        foreach (var item in items) item.Tween?.FindStarted(into);
    }

    private protected override void NextPass()
    {
        // A way back begins where the last pass ended, so now, reached and running must stay as
        // they are.
        if (RunsBack) return;
        if (now > 0) Backward(0, TweenRun.Mute | TweenRun.Between);
        ArmItems(all: false);
    }

    internal override void Arm(bool all)
    {
        // The base leaves a dropped tween alone as well; without this test its items would be
        // armed all the same.
        if (Dropped && !all) return;
        base.Arm(all);
        ArmItems(all);
    }

    void ArmItems(bool all)
    {
        (now, reached) = (0, 0);
        running.Clear();
        foreach (var item in items)
        {
            item.Called = false;
            item.Tween?.Arm(all);
        }
    }

    internal override void FindActive(EngineObject target, List<Tween> into)
    {
        base.FindActive(target, into);
        foreach (var item in running) item.Tween!.FindActive(target, into);
    }

    internal override void Interrupt()
    {
        base.Interrupt();
        // A nested sequence passes this on to its own running items, so their steps stop too.
        for (var i = 0; i < running.Count; i++) running[i].Tween!.Interrupt();
    }

    private protected override void StopItems()
    {
        foreach (var item in items) item.Tween?.Stop();
    }
}
