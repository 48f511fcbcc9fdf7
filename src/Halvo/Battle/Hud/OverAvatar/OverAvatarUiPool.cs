using System;
using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>Keeps what it has made until the end of the battle. One that is still seen is never handed out again.</summary>
/// <param name="autoRelease">What has finished showing is free, whoever held it. Otherwise only <see cref="Release"/> frees it.</param>
public sealed class OverAvatarUiPool<T>(T template, bool autoRelease, Action<T>? onInstantiate = null) : IDisposable where T : Component, IOverAvatarUi
{
    readonly List<T> pool = [];

    public T Get(SceneObject parent, object owner)
    {
        var instance = FindFree();
        if (instance != null) instance.Object.SetParent(parent);
        else
        {
            instance = SceneObject.Instantiate(template, parent);
            onInstantiate?.Invoke(instance);
            pool.Add(instance);
        }
        instance.owner = owner;
        return instance;
    }

    public void Release(IOverAvatarUi instance)
    {
        instance.owner = null;
        instance.Hide();
    }

    public void Dispose()
    {
        foreach (var instance in pool)
        {
            instance.Dispose();
            instance.Object.Destroy();
        }
        pool.Clear();
    }

    T? FindFree()
    {
        foreach (var instance in pool)
        {
            if (instance.visible) continue;
            if (autoRelease) instance.owner = null;
            if (instance.owner == null) return instance;
        }
        return null;
    }
}
