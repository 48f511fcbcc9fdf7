using System.Collections.Generic;

namespace Engine;

/// <summary>Plays clips on its object: one by default, others by name.</summary>
[PageElement]
public sealed class ClipPlayer : ClipComponent
{
    readonly List<ClipState> states = [];
    readonly Queue<Clip> waiting = new();

    /// <summary>What is played unless told otherwise.</summary>
    [Layout] public Clip? Clip { get; set; }

    /// <summary>Further clips, known by their names.</summary>
    [Layout] public Clip[] Clips { get; set; } = [];

    [Layout] public bool PlayOnEnable { get; set; } = true;

    /// <summary>False once a single run is over.</summary>
    public bool IsPlaying
    {
        get
        {
            foreach (var state in states)
                if (state.Enabled) return true;
            return false;
        }
    }

    /// <summary>The state of a clip by its name; null for an unknown one.</summary>
    public ClipState? this[string name]
    {
        get
        {
            foreach (var state in states)
                if (state.Clip.Name == name) return state;
            if (Clip.OrNull()?.Name == name) return StateOf(Clip!);
            foreach (var clip in Clips)
                if (!clip.IsGone() && clip.Name == name) return StateOf(clip);
            return null;
        }
    }

    /// <summary>From the beginning, also when it plays already.</summary>
    public bool Play() => Play(Clip);

    public bool Play(string name) => Play(this[name]?.Clip);

    public bool Play(Clip? clip)
    {
        if (clip.IsGone()) return false;
        Stop();
        StateOf(clip).Begin();
        return true;
    }

    /// <summary>Plays a clip when the present one is over.</summary>
    public void Queue(Clip clip)
    {
        if (IsPlaying) waiting.Enqueue(clip);
        else Play(clip);
    }

    /// <summary>Ends all clips; the objects stay as they are.</summary>
    public void Stop()
    {
        Run++;
        waiting.Clear();
        foreach (var state in states) state.Enabled = false;
    }

    /// <summary>Puts all clips back to their beginning.</summary>
    public void Rewind()
    {
        foreach (var state in states) state.Time = 0;
    }

    /// <summary>Poses the object at once from the enabled states, without events. Whoever plays on from there skips those before.</summary>
    public void Sample()
    {
        foreach (var state in states)
            if (state is { Enabled: true, Weight: > 0 }) state.Pose();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (PlayOnEnable) Play();
    }

    internal override void Advance(float seconds)
    {
        var run = Run;
        for (var i = 0; i < states.Count && Run == run; i++)
        {
            var state = states[i];
            if (!state.Enabled || !state.Advance(seconds, this)) continue;
            state.Enabled = false;
            if (IsPlaying || !waiting.TryDequeue(out var next)) continue;
            // The others keep waiting.
            Run++;
            StateOf(next).Begin();
        }
    }

    ClipState StateOf(Clip clip)
    {
        foreach (var state in states)
            if (state.Clip == clip) return state;
        states.Add(new ClipState(clip, Object));
        return states[^1];
    }
}
