using System;
using System.Collections.Generic;

namespace Engine;

public abstract partial class Tween
{
    /// <summary>Moments nearer than this are one moment.</summary>
    internal const double Tiny = 1e-6;

    enum State
    {
        Waiting,
        Running,
        Complete,
        Stopped,
    }

    static long readStarts;

    TweenHandlers handlers;
    State state;
    int epoch;
    int pass;
    double passStart;
    double position;
    double waited;
    bool hasAdvanced;
    bool beginTold;
    bool completeTold;
    bool endTold;

    /// <summary>Ended by hand inside a sequence: takes no part in later passes.</summary>
    internal bool Dropped { get; private set; }

    /// <summary>Another number after every ending, jump or restart by hand. Whoever runs handlers in mid-step compares it.</summary>
    internal int Epoch => epoch;

    /// <summary>The way back of a movement to and fro.</summary>
    internal bool RunsBack => loopKind == LoopKind.BackAndForth && (pass & 1) == 1;

    bool IsLastPass => loops != Endless && pass >= loops - 1;

    /// <summary>Whether each pass must be run through, also when one step spans several.</summary>
    protected virtual bool RunsEveryPass => false;

    /// <summary>The target has gone or has failed: nothing is written or told any more.</summary>
    protected internal virtual bool IsLost => false;

    /// <summary>Takes the values of a moment of the present pass.</summary>
    private protected abstract void Pose(double time, TweenRun run);

    private protected virtual void NextPass()
    {
    }

    /// <summary>The next moment within that must not be stepped over when others run beside it; in seconds since it began.</summary>
    internal virtual double NextMoment(double limit) => double.PositiveInfinity;

    private protected static long NextStartNumber() => ++readStarts;

    /// <summary>Grows with each start value read; 0 before.</summary>
    internal long StartNumber { get; private protected set; }

    internal virtual void WriteStart()
    {
    }

    internal virtual void FindStarted(List<Tween> into)
    {
        if (StartNumber > 0 && !Dropped) into.Add(this);
    }

    private protected double PassStart => passStart;

    private protected bool HasNextPass => !IsLastPass;

    /// <summary>In the list of the tween phase.</summary>
    internal bool IsListed { get; set; }

    internal bool Moves(EngineObject target) => Target != null && (Target == target || Target is Component component && component.Object == target);

    /// <summary>Collects itself and its begun items that move the component, or a component of the object.</summary>
    internal virtual void FindActive(EngineObject target, List<Tween> into)
    {
        if (!IsOver && Moves(target)) into.Add(this);
    }

    internal void Frame(double delta)
    {
        if (IsLost)
        {
            state = State.Stopped;
            return;
        }
        if (IsPaused) return;
        hasAdvanced = true;
        delta *= speed;
        if (HasBegun)
        {
            Advance(position + delta, TweenRun.Normal);
            return;
        }
        waited += delta;
        if (waited < delay - Tiny) return;
        var before = epoch;
        Begin(TweenRun.Normal);
        if (epoch == before) Advance(Math.Max(0, waited - delay), TweenRun.Normal);
    }

    internal void Begin(TweenRun run)
    {
        state = State.Running;
        HasBegun = true;
        (position, pass, passStart) = (0, 0, 0);
        if (beginTold) return;
        beginTold = true;
        endTold = false;
        Tell(TweenEvent.Begin, run);
    }

    /// <summary>Moves on to a time since the beginning and completes when that is the end.</summary>
    internal void Advance(double time, TweenRun run)
    {
        var before = epoch;
        var length = Length;
        var last = time >= length - Tiny;
        if (last) time = length;
        Travel(time, run);
        if (epoch != before) return;
        position = time;
        if (last || (run & TweenRun.Between) == 0) Tell(TweenEvent.Update, run);
        if (last && epoch == before) End(State.Complete, run);
    }

    void Travel(double time, TweenRun run)
    {
        var before = epoch;
        var length = PassLength;
        while (!IsLastPass && time >= passStart + length - Tiny)
        {
            if (RunsEveryPass) Pose(length, run | TweenRun.Between);
            if (epoch != before) return;
            pass++;
            passStart += length;
            NextPass();
            if (length > Tiny || loops != Endless) continue;
            // Without length an endless loop has one pass a step.
            passStart = time;
            break;
        }
        Pose(Math.Clamp(time - passStart, 0, length), run);
    }

    /// <summary>Goes back to an earlier time. Values and their handlers only.</summary>
    internal void Back(double time, TweenRun run)
    {
        if (Dropped) return;
        var length = PassLength;
        state = State.Running;
        position = time;
        while (pass > 0 && time < passStart)
        {
            pass--;
            passStart -= length;
            Pose(length, TweenRun.Silent);
        }
        Pose(Math.Clamp(time - passStart, 0, length), run | TweenRun.Backwards);
        if ((run & TweenRun.Between) == 0) Tell(TweenEvent.Update, run);
    }

    /// <summary>Ready to begin again, with the start values it knows. What was ended by hand comes back only with <paramref name="all"/>.</summary>
    internal virtual void Arm(bool all)
    {
        if (Dropped && !all) return;
        Dropped = false;
        state = State.Waiting;
        HasBegun = beginTold = completeTold = false;
        (position, pass, passStart, waited) = (0, 0, 0, 0);
    }

    void End(State end, TweenRun run)
    {
        state = end;
        var before = epoch;
        if (end == State.Complete && !completeTold)
        {
            completeTold = true;
            Tell(TweenEvent.Complete, run);
        }
        if (epoch != before || endTold) return;
        endTold = true;
        Tell(TweenEvent.End, run);
    }

    private protected void Tell(TweenEvent kind, TweenRun run)
    {
        if ((run & TweenRun.Mute) != 0 && kind != TweenEvent.End || (run & TweenRun.Silent) == TweenRun.Silent || IsLost) return;
        handlers.Run(kind);
    }
}
