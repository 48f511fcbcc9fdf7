using System;
using Engine;

namespace Halvo;

/// <summary>
/// Shows one composition. A class of its own for each composition holds what is special about it; layers, curves and cuts
/// come from the text of the composition.
/// </summary>
public abstract class AfterEffectsAnimation : Component, IUiComponent, IPerFrameUpdatableComponent
{
    public const int Infinity = int.MaxValue;

    int lastUpdateFrame;

    [Layout("compositionSource")] Composition? source;
    [Layout("compositionLayers")] SceneObject[] layers = [];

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

    /// <summary>Makes a composition while the game runs. The layout attribute <c>composition</c> does the same beforehand.</summary>
    public static T Create<T>(string composition, SceneObject? parent = null) where T : AfterEffectsAnimation, new()
    {
        var place = new SceneObject(typeof(T).Name, parent);
        var shown = place.Add<T>();
        if (Assets.Load<Composition>(composition) is { } found) CompositionBuilder.Build(shown, found);
        else Debug.LogError($"There is no composition \"{composition}\".");
        return shown;
    }

    /// <summary>Shows a composition that has no class, such as one that is just being written.</summary>
    public static AfterEffectsAnimation Create(Composition composition, SceneObject? parent = null)
    {
        var shown = new SceneObject(composition.Name, parent).Add<CompositionView>();
        shown.Show(composition);
        return shown;
    }

    internal void SetLayers(Composition composition, SceneObject[] made)
    {
        (source, layers) = (composition, made);
        SetFirstFrame();
        instance = null;
    }

    /// <summary>What all instances of the class share.</summary>
    protected virtual AfterEffectsResource GetResource() =>
        source?.Resource ?? throw new InvalidOperationException($"{Object.Path} shows no composition: its layout has to name one.");

    /// <summary>Binds the layers to their curves. Overrides add what the text of the composition cannot say, such as a speed of 0.</summary>
    protected virtual void InitializeInstance(AfterEffectsInstance instance)
    {
        for (var i = 0; i < layers.Length; i++) Bind(instance, source!.Layers[i], layers[i]);
    }

    /// <summary>Shows every layer as in frame 0, without playing.</summary>
    public virtual void SetFirstFrame()
    {
        Initialize();
        instance!.Show(0);
    }

    static void Bind(AfterEffectsInstance instance, CompositionLayer layer, SceneObject target)
    {
        var name = layer.Name;
        if (layer.Curves.HasFlag(CompositionCurves.Position)) instance.BindPosition(target.Rect, name + "_position");
        if (layer.Curves.HasFlag(CompositionCurves.Scale)) instance.BindScale(target.Rect, name + "_scale");
        if (layer.Curves.HasFlag(CompositionCurves.Rotation)) instance.BindRotation(target.Rect, name + "_rotation");
        if (layer.Curves.HasFlag(CompositionCurves.Size)) instance.BindSize(target.Rect, name + "_size");
        var group = target.Get<CanvasGroup>();
        if (layer.Curves.HasFlag(CompositionCurves.Opacity))
        {
            if (group != null) instance.BindOpacity(group, name + "_opacity");
            else instance.BindOpacity(target.Get<Graphic>()!, name + "_opacity");
        }
        if (!layer.Curves.HasFlag(CompositionCurves.Visibility)) return;
        if (group != null) instance.BindVisibility(target, name + "_visibility");
        else instance.BindVisibility(target.Get<Graphic>()!, name + "_visibility");
    }
}
