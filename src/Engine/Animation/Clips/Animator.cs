namespace Engine;

/// <summary>Is always in one of the named states of its data, each a clip that may lead to another state.</summary>
public sealed class Animator : ClipComponent
{
    AnimatorData? data;
    ClipState? playing;

    /// <summary>Exchanging it begins with the first state of the new one.</summary>
    [Layout]
    public AnimatorData? Data
    {
        get => data.OrNull();
        set
        {
            if (data == value) return;
            data = value;
            State = null;
            if (Running) Start();
        }
    }

    [Layout] public float Speed { get; set; } = 1;

    /// <summary>The name of the present state; null without data.</summary>
    public string? State { get; private set; }

    /// <summary>Enters a state, from its beginning also when it is the present one. An unknown one changes nothing.</summary>
    public bool Play(string state)
    {
        if (Data?.Find(state) is not { } found)
        {
            Log.Miss($"state {state} of {Object.Name}");
            return false;
        }
        Run++;
        State = state;
        playing = found.Clip.IsGone() ? null : new ClipState(found.Clip, Object) { Speed = found.Speed };
        playing?.Begin();
        return true;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (State == null) Start();
    }

    internal override void Advance(float seconds)
    {
        if (playing is not { Enabled: true } || !playing.Advance(seconds * Speed, this)) return;
        playing.Enabled = false;
        if (Data?.Find(State!)?.Next is { } next) Play(next);
    }

    void Start()
    {
        if (Data is { States.Count: > 0 } present) Play(present.States[0].Name);
    }
}
