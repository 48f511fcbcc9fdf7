using System;
using Engine;

namespace Ardun;

/// <summary>The base of components of which only one may live; a second one is destroyed as it appears.</summary>
public abstract class Singleton<T> : Component where T : Singleton<T>
{
    static T? instance;
    static T? initialized;

    public static T Instance
    {
        get
        {
            if (instance.IsGone()) instance = World.Find<T>(inactive: true) ?? throw new InvalidOperationException($"No instance of {typeof(T).FullName}");
            Initialize(instance);
            return instance;
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (instance.IsGone()) instance = (T)this;
        if (instance != this)
        {
            Debug.LogError($"Another instance of {GetType().Name} is already exist! Destroying self...");
            Object.Destroy();
            return;
        }
        World.KeepAlive(Object);
        Initialize(instance);
    }

    protected override void OnQuit()
    {
        if (instance == this) instance = null;
    }

    /// <summary>Runs once, at the first use or at the creation, whichever comes first.</summary>
    protected virtual void Init() { }

    static void Initialize(T current)
    {
        if (initialized == current) return;
        initialized = current;
        current.Init();
    }
}
