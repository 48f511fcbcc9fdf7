using System;
using Engine;

namespace Halvo;

/// <summary>
/// Shows one composition. A class of its own for each composition holds what is special about it; layers, curves and cuts
/// come from the text of the composition.
/// </summary>
public abstract partial class AfterEffectsAnimation : Component, IUiComponent, IPerFrameUpdatableComponent
{
    public const int Infinity = int.MaxValue;

    int lastUpdateFrame;

    /// <summary>Plays by itself whenever it is switched on.</summary>
    [Layout]
    public bool playOnEnable { get; set; }

    /// <summary>Off: somebody else drives it.</summary>
    [Layout]
    public bool updateEnabled { get; set; } = true;

    /// <summary>The clock stands until the sounds of the composition are loaded.</summary>
    [Layout]
    public bool waitSoundPrefetch { get; set; } = true;

    public AfterEffectsInstance? instance { get; private set; }

    public bool isInitialized => instance != null;

    public bool isPlaying => instance is { isPlaying: true };

    public float currentFrame => instance?.currentFrame ?? 0;

    public string? currentCutName
    {
        get
        {
            Initialize();
            return instance!.currentCutName;
        }
    }

    /// <summary>The name of the state that this composition is to a state machine: that of its object, which is its class unless the layout says otherwise.</summary>
    public string name => Object.Name;

    public bool IsDisposed => instance == null;

    SceneObject IPerFrameUpdatableComponent.sceneObject => Object;

    public void Initialize()
    {
        if (instance != null) return;
        lastUpdateFrame = int.MinValue + 1;
        instance = new AfterEffectsInstance(GetResource());
        InitializeInstance(instance);
    }

    public void Play(Action? onEnd = null, Action? onLoop = null) => Play(null, onEnd, onLoop);

    /// <summary>Plays a cut from its start; null means the default one.</summary>
    public void Play(string? cutName, Action? onEnd = null, Action? onLoop = null)
    {
        Initialize();
        instance!.Rewind(cutName ?? GetResource().defaultCut.name, onEnd, onLoop);
        OnPlay();
        instance.Play(waitSoundPrefetch);
        UpdatePerFrame(0);
    }

    /// <summary>Stops the clock. The next <see cref="Play(string, Action, Action)"/> starts its cut again.</summary>
    public void Pause() => instance?.Pause();

    public void SetNormalizedTime(float normalizedTime)
    {
        Initialize();
        instance!.normalizedTime = normalizedTime;
    }

    public void AddCallback(int frame, Action action)
    {
        Initialize();
        instance!.AddCallback(frame, action);
    }

    /// <summary>One step, at most once in a frame, whoever asks.</summary>
    public virtual void UpdatePerFrame(float deltaTime)
    {
        if (instance is not { isPlaying: true } playing || lastUpdateFrame >= Time.Frame) return;
        lastUpdateFrame = Time.Frame;
        OnPreUpdatePerFrame(deltaTime);
        playing.UpdatePerFrame(deltaTime);
        OnPostUpdatePerFrame(deltaTime);
    }

    public virtual void Dispose()
    {
        instance = null;
        GC.SuppressFinalize(this);
    }

    protected virtual void OnPlay()
    {
    }

    protected virtual void OnPreUpdatePerFrame(float deltaTime)
    {
    }

    protected virtual void OnPostUpdatePerFrame(float deltaTime)
    {
    }

    protected override void OnEnable()
    {
        if (playOnEnable) Play();
    }

    protected override void OnUpdate()
    {
        if (updateEnabled) UpdatePerFrame(Time.Delta);
    }
}
