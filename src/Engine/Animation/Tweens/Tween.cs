using System;

namespace Engine;

/// <summary>
/// A movement in time: one value, or a whole <see cref="Sequence"/>. Starts by itself in the next tween phase,
/// unless it is placed in a sequence before. May be asked for its state for ever.
/// </summary>
public abstract partial class Tween : IWaitable
{
    /// <summary>As a number of loops: until somebody ends it.</summary>
    public const int Endless = -1;

    int loops = 1;
    LoopKind loopKind;
    double delay;
    double speed = 1;

    protected Tween()
    {
        MainThread.Require(GetType());
        Tweens.Add(this);
    }

    /// <summary>True from building to the end, except while it is paused.</summary>
    public bool IsPlaying => state < State.Complete && !IsPaused;

    /// <summary>The end was reached, by time or by <see cref="Finish"/>.</summary>
    public bool IsComplete => state == State.Complete;

    /// <summary>Complete or stopped.</summary>
    public bool IsOver => state >= State.Complete;

    /// <summary>The delay is over.</summary>
    public bool HasBegun { get; private set; }

    public bool IsPaused { get; private set; }

    /// <summary>For routines: goes on when the tween has ended in any way.</summary>
    public IWaitable Ended => this;

    /// <summary>What the tween moves. It is found by it, and moves nothing more when it has gone.</summary>
    public EngineObject? Target { get; set; }

    /// <summary>A pause in front, once, before the first loop.</summary>
    public double Delay
    {
        get => delay;
        set
        {
            delay = Math.Max(0, value);
            TellParent();
        }
    }

    /// <summary>How the way spreads over the time; on a sequence it bends the time of the whole.</summary>
    public Ease Ease { get; set; }

    /// <summary>Follows the true time, not the game's. Items follow the sequence they are in.</summary>
    public bool Unscaled { get; set; }

    /// <summary>Values are brought to whole units.</summary>
    public bool Snaps { get; set; }

    /// <summary>May change while running; inside a sequence only until that has begun.</summary>
    public double Speed
    {
        get => speed;
        set
        {
            speed = Math.Max(0, value);
            TellParent();
        }
    }

    public int Loops => loops;

    /// <summary>Seconds of all passes together, without the delay.</summary>
    public double Length => loops == Endless ? double.PositiveInfinity : PassLength * loops;

    /// <summary>Seconds since it began. Set forwards, it runs through what lies between; set backwards, only the values return.</summary>
    public double Position
    {
        get => position;
        set
        {
            if (IsOver || Parent != null) return;
            Interrupt();
            var before = epoch;
            hasAdvanced = true;
            if (!HasBegun) Begin(TweenRun.Normal);
            if (epoch != before) return;
            if (value >= position) Advance(value, TweenRun.Normal);
            else Back(Math.Max(0, value), TweenRun.Normal);
        }
    }

    /// <summary>One pass.</summary>
    protected abstract double PassLength { get; }

    internal Sequence? Parent { get; private set; }

    /// <summary>What it takes in a timeline, behind its delay.</summary>
    internal double Span => speed > 0 ? Length / speed : double.PositiveInfinity;

    /// <summary>A pause for whole tweens, not for items of a sequence.</summary>
    public void Pause() => IsPaused = true;

    public void Resume() => IsPaused = false;

    internal void SetLoops(int count, LoopKind kind)
    {
        loops = count is Endless or int.MaxValue ? Endless : Math.Max(1, count);
        loopKind = kind;
        TellParent();
    }

    internal void AddHandler(TweenEvent kind, Action action, bool replace = false) => handlers.Add(kind, action, replace);

    /// <summary>Puts the tween under the rule of a sequence; refused once it has advanced or is ruled already.</summary>
    internal bool PlaceIn(Sequence parent)
    {
        if (Parent != null || hasAdvanced || IsOver || parent == this) return false;
        Parent = parent;
        return true;
    }

    void TellParent() => Parent?.MarkChanged();

    void IWaitable.Begin(ref WaitState waiting)
    {
    }

    bool IWaitable.IsOver(ref WaitState waiting) => IsOver;
}
