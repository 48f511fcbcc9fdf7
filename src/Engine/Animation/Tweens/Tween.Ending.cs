namespace Engine;

public abstract partial class Tween
{
    bool finishing;

    /// <summary>Stops where it stands. Of the handlers only <c>OnEnd</c> runs.</summary>
    public void Kill()
    {
        if (IsOver) return;
        Interrupt();
        Dropped = Parent != null;
        Stop();
    }

    /// <summary>
    /// Takes all end values at once, in the order of the timeline, and completes. Callbacks placed in a sequence and not
    /// yet reached run only if asked for; without <paramref name="handlers"/> nothing but <c>OnEnd</c> runs.
    /// An endless loop takes the end of its present pass and stops.
    /// </summary>
    public void Finish(bool callbacks = false, bool handlers = true)
    {
        if (IsOver || finishing) return;
        Interrupt();
        Dropped = Parent != null;
        Finish(TweenRun.ToEnd | (callbacks && handlers ? 0 : TweenRun.NoCalls) | (handlers ? 0 : TweenRun.Mute));
    }

    /// <summary>Begins again, delay included, from the start values of the first time.</summary>
    public void Restart()
    {
        if (Parent != null)
        {
            Parent.Restart();
            return;
        }
        Interrupt();
        if (HasBegun) Back(0, TweenRun.Mute);
        Arm(all: true);
        Tweens.Add(this);
    }

    internal void Finish(TweenRun run)
    {
        var before = epoch;
        finishing = true;
        if (!HasBegun) Begin(run);
        if (epoch == before) GoToEnd(run);
        finishing = false;
    }

    /// <summary>With its parent; of items that were never reached the end is told too, once.</summary>
    internal void Stop()
    {
        if (IsOver) return;
        state = State.Stopped;
        StopItems();
        End(State.Stopped, TweenRun.Normal);
    }

    private protected virtual void StopItems()
    {
    }

    /// <summary>Whatever is in mid-step here, further up the call stack, goes no further.</summary>
    internal virtual void Interrupt() => epoch++;

    void GoToEnd(TweenRun run)
    {
        var before = epoch;
        var length = PassLength;
        if (!IsLastPass && loops != Endless && !double.IsInfinity(length))
        {
            if (RunsEveryPass) Pose(length, run | TweenRun.Between);
            if (epoch != before) return;
            pass = loops - 1;
            passStart = length * pass;
        }
        Pose(length, run);
        if (epoch != before) return;
        position = passStart + length;
        Tell(TweenEvent.Update, run);
        if (epoch == before) End(loops == Endless ? State.Stopped : State.Complete, run);
    }
}
