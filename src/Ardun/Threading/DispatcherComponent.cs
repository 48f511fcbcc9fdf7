using System;
using Engine;

namespace Ardun.Threading;

/// <summary>A component that refuses calls from other threads than the one that created it.</summary>
public abstract class DispatcherComponent : Component, IDispatcherObject
{
    public virtual Dispatcher? Dispatcher { get; private set; }

    public virtual bool CheckAccess() => Dispatcher?.CheckAccess() == true;

    public virtual void VerifyAccess()
    {
        if (Dispatcher == null) throw new InvalidOperationException("Object has not been initialized.");
        Dispatcher.VerifyAccess();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Dispatcher = Dispatcher.Current;
        AwakeCore();
    }

    protected virtual void AwakeCore() { }
}
