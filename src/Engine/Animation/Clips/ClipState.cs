namespace Engine;

/// <summary>Where a player stands in one of its clips.</summary>
public sealed class ClipState
{
    readonly SceneObject root;
    BoundClip? bound;
    float time;

    internal ClipState(Clip clip, SceneObject root) => (Clip, this.root) = (clip, root);

    public Clip Clip { get; }

    /// <summary>Takes part in the pose and goes on with time.</summary>
    public bool Enabled { get; set; }

    /// <summary>In seconds. Events before a time that is set are passed over.</summary>
    public float Time
    {
        get => time;
        set
        {
            time = value;
            NextEvent = 0;
            while (NextEvent < Clip.Events.Count && Clip.Events[NextEvent].Time < value) NextEvent++;
        }
    }

    public float NormalizedTime
    {
        get => Clip.Length > 0 ? time / Clip.Length : 0;
        set => Time = value * Clip.Length;
    }

    /// <summary>0 keeps the state out of the pose.</summary>
    public float Weight { get; set; } = 1;

    public float Speed { get; set; } = 1;

    internal int NextEvent { get; set; }

    internal void Pose()
    {
        if (bound is null or { IsStale: true }) bound = Clip.Bind(root);
        bound.Pose(time);
    }

    /// <summary>Begins at the start, with whatever the tree holds now.</summary>
    internal void Begin()
    {
        (Enabled, Time, Weight) = (true, 0, 1);
        bound = Clip.Bind(root);
        bound.Pose(0);
    }

    /// <summary>Goes on in time, calls events, and answers whether a single run is over.</summary>
    internal bool Advance(float seconds, ClipComponent player)
    {
        time += seconds * Speed;
        if (Clip.Loops && Clip.Length > 0 && time >= Clip.Length)
        {
            var before = player.Run;
            Tell(Clip.Length, player);
            if (player.Run != before) return false;
            time %= Clip.Length;
            NextEvent = 0;
        }
        var ends = !Clip.Loops && time >= Clip.Length;
        if (ends) time = Clip.Length;
        if (Weight > 0) Pose();
        var run = player.Run;
        Tell(time, player);
        return ends && player.Run == run;
    }

    /// <summary>Calls what lies before a time, until a call changes the course of things.</summary>
    void Tell(float until, ClipComponent player)
    {
        var run = player.Run;
        while (NextEvent < Clip.Events.Count && Clip.Events[NextEvent].Time <= until && player.Run == run) player.Raise(Clip.Events[NextEvent++]);
    }
}
