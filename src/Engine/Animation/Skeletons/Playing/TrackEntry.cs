namespace Engine;

/// <summary>One motion as it is being played.</summary>
public sealed class TrackEntry
{
    float time;

    internal TrackEntry(SkeletonMotion motion, bool loop) => (Motion, Loop, Completed) = (motion, loop, new TrackCompletion(this));

    public SkeletonMotion Motion { get; }

    public string Name => Motion.Name;

    public bool Loop { get; set; }

    /// <summary>Seconds since the start of the pass. Events before a time that is set are passed over.</summary>
    public float Time
    {
        get => time;
        set
        {
            time = value;
            if (value < Motion.Duration) Passes = 0;
            NextEvent = 0;
            if (FindEvents() is { } events)
                while (NextEvent < events.Events.Count && events.Events[NextEvent].Time < value) NextEvent++;
        }
    }

    /// <summary>0 = stands still.</summary>
    public float TimeScale { get; set; } = 1;

    /// <summary>A single run has reached its end. Never true of a loop.</summary>
    public bool IsComplete => !Loop && Passes > 0;

    /// <summary>Another motion plays instead, or none.</summary>
    public bool IsReplaced { get; internal set; }

    /// <summary>The end of every pass: to be listened to, or yielded by a routine.</summary>
    public TrackCompletion Completed { get; }

    internal int Passes { get; set; }

    internal int NextEvent { get; set; }

    internal EventTimeline? FindEvents()
    {
        for (var i = 0; i < Motion.Timelines.Count; i++)
            if (Motion.Timelines[i] is EventTimeline events) return events;
        return null;
    }

    internal void MoveTo(float moment) => time = moment;
}
