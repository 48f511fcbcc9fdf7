using System;
using System.Collections;

namespace Engine;

/// <summary>A part of a scene object. Hooks are optional and called only where a class overrides them.</summary>
public abstract class Component : EngineObject
{
    bool enabled = true;

    /// <summary>The object this component sits on. Keeps its last value after the end.</summary>
    public SceneObject Object { get; internal set; } = null!;

    public override string Name
    {
        get => Object?.Name ?? "";
        set => Object.Name = value;
    }

    public Placement Placement => Object.Placement;

    /// <summary>The placement as a rectangle; an object that had none gets one.</summary>
    public UiRect Rect => Object.Rect;

    [Layout]
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            if (!value && Running) Object.OnLeaving(this);
            enabled = value;
            if (Object != null) Lifecycle.Refresh(this);
        }
    }

    public bool IsActiveAndEnabled => enabled && !Gone && Object is { ActiveInHierarchy: true };

    internal ComponentHooks Hooks { get; set; } = null!;

    /// <summary>Order of waking; updates run in it.</summary>
    internal long WakeNumber { get; set; }

    internal bool Created { get; set; }

    internal bool Started { get; set; }

    /// <summary>Between the enable and the disable hook.</summary>
    internal bool Running { get; set; }

    internal bool Ending { get; set; }

    /// <summary>The object whose creation hook added this component: a copy makes its own again.</summary>
    internal SceneObject? MadeBy { get; set; }

    protected virtual void OnCreate()
    {
    }

    protected virtual void OnEnable()
    {
    }

    protected virtual void OnStart()
    {
    }

    protected virtual void OnUpdate()
    {
    }

    protected virtual void OnLateUpdate()
    {
    }

    protected virtual void OnDisable()
    {
    }

    protected virtual void OnDestroy()
    {
    }

    protected virtual void OnPause(bool paused)
    {
    }

    protected virtual void OnQuit()
    {
    }

    protected virtual void OnLowMemory()
    {
    }

    /// <summary>The canvas above has changed: another parent, or a canvas was added.</summary>
    protected virtual void OnCanvasChanged()
    {
    }

    /// <summary>The layout fields were copied from there; here follows what they do not tell.</summary>
    internal virtual void FinishCopy(Component source)
    {
    }

    internal void Call(Hook hook, bool argument = false)
    {
        try
        {
            switch (hook)
            {
                case Hook.Create: OnCreate(); break;
                case Hook.Enable: OnEnable(); break;
                case Hook.Start: OnStart(); break;
                case Hook.Update: OnUpdate(); break;
                case Hook.LateUpdate: OnLateUpdate(); break;
                case Hook.Disable: OnDisable(); break;
                case Hook.Destroy: OnDestroy(); break;
                case Hook.Pause: OnPause(argument); break;
                case Hook.Quit: OnQuit(); break;
                case Hook.LowMemory: OnLowMemory(); break;
                case Hook.CanvasChanged: OnCanvasChanged(); break;
            }
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    /// <summary>Runs the creation hook now if it has not run yet.</summary>
    public void EnsureCreated() => Lifecycle.Create(this);

    public T? Get<T>() where T : class => Object.Get<T>();

    /// <summary>Starts a routine; its first step runs before this returns, so it may have ended already.</summary>
    public Routine StartRoutine(IEnumerator steps) => Routines.Start(Object, steps);

    /// <summary>Calls the action after <paramref name="first"/> game seconds, then at every interval, until stopped or inactive.</summary>
    public Routine Repeat(float first, float interval, Action action) => Routines.Start(Object, Repeating(first, interval, action));

    static IEnumerator Repeating(float first, float interval, Action action)
    {
        var next = Time.Now + first;
        while (true)
        {
            while (Time.Now + 1e-6 < next) yield return null;
            Guard.Run(action);
            next += interval;
            if (interval <= 0) yield return null;
        }
    }

    /// <summary>Ends this component alone; its object stays.</summary>
    public override void Destroy() => Lifecycle.Destroy(this);
}
