using System;
using System.Collections.Generic;
using Ardun.Threading;
using Engine;

namespace Ardun;

/// <summary>Disposes things at the end of the frame in which the scene object that they are bound to has gone.</summary>
public sealed class DisposableBinder : CoreComponent
{
    static DisposableBinder? instance;

    readonly Dictionary<IDisposable, SceneObject> bindings = new(ReferenceEqualityComparer.Instance);
    readonly List<IDisposable> released = [];

    static DisposableBinder() => EngineHost.Reset += () => instance = null;

    DisposableBinder()
    {
        IsEnabled = false;
        GameFrameEnded += Update;
    }

    public static DisposableBinder Instance => instance ??= new DisposableBinder();

    /// <summary>A later host takes the place of an earlier one.</summary>
    public void Bind(IDisposable disposable, SceneObject host)
    {
        VerifyAccess();
        if (host.IsGone())
        {
            bindings.Remove(disposable);
            disposable.Dispose();
            return;
        }
        bindings[disposable] = host;
        IsEnabled = true;
    }

    void Update()
    {
        foreach (var (disposable, host) in bindings)
        {
            if (host.IsGone()) released.Add(disposable);
        }
        foreach (var disposable in released)
        {
            bindings.Remove(disposable);
            Guard.Run(disposable.Dispose);
        }
        released.Clear();
        if (bindings.Count == 0) IsEnabled = false;
    }
}
