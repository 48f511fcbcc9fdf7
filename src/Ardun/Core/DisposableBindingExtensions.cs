using System;
using Engine;

namespace Ardun;

public static class DisposableBindingExtensions
{
    /// <summary>Has the object disposed when the host has gone.</summary>
    public static void Bind(this IDisposable disposable, SceneObject host)
    {
        ArgumentNullException.ThrowIfNull(disposable);
        DisposableBinder.Instance.Bind(disposable, host);
    }
}
