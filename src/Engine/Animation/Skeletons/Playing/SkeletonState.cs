using System;

namespace Engine;

/// <summary>What a skeleton plays: one motion at a time, without blending.</summary>
public sealed class SkeletonState
{
    const int PassesPerStep = 20;

    Skeleton skeleton;
    PoseHold hold;

    internal SkeletonState(Skeleton skeleton) => this.skeleton = skeleton;

    /// <summary>Told at the end of every pass, those of loops included. The listener may start another motion.</summary>
    public event Action<TrackEntry>? Completed;

    /// <summary>Told when a motion passes one of its events.</summary>
    public event Action<TrackEntry, SkeletonEvent>? EventPassed;

    /// <summary>What plays, or has played last and holds its last pose; null after <see cref="Clear"/>.</summary>
    public TrackEntry? Current { get; private set; }

    /// <summary>0 = stands still.</summary>
    public float TimeScale { get; set; } = 1;

    public SkeletonData Data => skeleton.Data;

    /// <summary>Replaces what plays. An unknown name changes nothing and gives null.</summary>
    public TrackEntry? Set(string name, bool loop = false)
    {
        if (skeleton.Data.FindMotion(name) is { } motion) return Set(motion, loop);
        Log.Miss($"motion {name} of {skeleton.Data.Name}");
        return null;
    }

    public TrackEntry Set(SkeletonMotion motion, bool loop = false)
    {
        Clear();
        // Parts that the new motion does not move must not keep the pose of the last one.
        skeleton.SetToSetupPose();
        motion.Apply(skeleton, 0);
        return Current = new TrackEntry(motion, loop);
    }

    /// <summary>
    /// Stops the pose for a moment, as a blow does that sits. The motion itself runs on with all its events, so nobody waits longer; the
    /// pose catches up with it afterwards.
    /// </summary>
    public void Hold(float seconds, float catchUp) => hold = new PoseHold(Current, seconds, catchUp);

    /// <summary>Nothing plays any more; the pose stays.</summary>
    public void Clear()
    {
        if (Current == null) return;
        Current.IsReplaced = true;
        Current = null;
    }

    internal void Use(Skeleton other)
    {
        Clear();
        skeleton = other;
    }

    /// <summary>Goes on in time with all events and completions, then takes the pose.</summary>
    internal void Advance(float seconds)
    {
        if (Current is { } entry) Advance(entry, seconds * TimeScale * entry.TimeScale);
        // A listener may have started another one.
        Current?.Motion.Apply(skeleton, hold.PoseOf(Current, seconds));
    }

    void Advance(TrackEntry entry, float seconds)
    {
        if (seconds <= 0 || entry.IsComplete) return;
        var length = entry.Motion.Duration;
        var time = entry.Time + seconds;
        for (var pass = 0; time >= length; pass++)
        {
            entry.MoveTo(length);
            if (!Tell(entry, length)) return;
            entry.Passes++;
            if (!entry.Loop || length <= 0 || pass == PassesPerStep)
            {
                Complete(entry);
                return;
            }
            entry.NextEvent = 0;
            time -= length;
            entry.MoveTo(time);
            Complete(entry);
            if (entry.IsReplaced) return;
        }
        entry.MoveTo(time);
        Tell(entry, time);
    }

    void Complete(TrackEntry entry)
    {
        entry.Completed.Raise();
        if (Completed is not { } listeners) return;
        foreach (var listener in Delegate.EnumerateInvocationList(listeners)) Guard.Run(listener, entry);
    }

    /// <summary>Raises the events up to a time; false when a listener has replaced the motion.</summary>
    bool Tell(TrackEntry entry, float until)
    {
        if (entry.FindEvents() is not { } events) return true;
        while (entry.NextEvent < events.Events.Count && events.Events[entry.NextEvent].Time <= until)
        {
            var passed = events.Events[entry.NextEvent++];
            if (EventPassed is { } listeners)
                foreach (var listener in Delegate.EnumerateInvocationList(listeners)) Raise(listener, entry, passed);
            if (entry.IsReplaced) return false;
        }
        return true;
    }

    static void Raise(Action<TrackEntry, SkeletonEvent> listener, TrackEntry entry, SkeletonEvent passed)
    {
        try
        {
            listener(entry, passed);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }
}
