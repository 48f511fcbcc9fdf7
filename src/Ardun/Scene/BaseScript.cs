using Ardun.Practices.ServiceLocation;
using Engine;

namespace Ardun.Scene;

/// <summary>
/// The base of all behaviour on screens. <see cref="Init"/> runs at the first start and at every return, <see cref="Format"/>
/// whenever the script is switched off: a screen that is hidden and shown again is set up anew, not made anew.
/// </summary>
[Injectable]
public abstract class BaseScript : Component
{
    bool startedFlag;

    [Inject] protected SceneManager sceneManager = null!;

    public bool isDestroiedObject => IsDestroiedObject(this);

    public virtual bool IsUndestroiedNeedObjects => !isDestroiedObject;

    /// <summary>Callbacks that may come late ask this first.</summary>
    public static bool IsDestroiedObject(Component? behaviour) => behaviour.IsGone() || behaviour.Object.IsGone();

    /// <summary>The screen to which this script belongs; null while it is not loaded as one.</summary>
    public SceneRootBase? GetSceneRoot() =>
        Object.Top.Get<SceneRootBase>() is { } root ? sceneManager.GetScene(root.GetType()) : null;

    /// <summary>Called on every script of a screen just before the screen is hidden or unloaded.</summary>
    public virtual void Preformat() { }

    protected virtual void Init() { }

    protected virtual void Format() { }

    protected override void OnCreate() => Injector.InjectDependencies(this);

    protected override void OnEnable()
    {
        if (startedFlag) Init();
    }

    protected override void OnStart()
    {
        startedFlag = true;
        Init();
    }

    protected override void OnDisable()
    {
        if (startedFlag) Format();
    }
}
