using System;
using System.Collections.Generic;

namespace Halvo;

/// <summary>Remembers which screen is open, without showing any.</summary>
public sealed class SceneManager
{
    readonly Dictionary<Type, object> scenes = [];
    Action? onStartReload;
    Action? onFinishReload;

    public Type? currentMainScene { get; private set; }

    public void CancelLoading(Action onComplete) => onComplete();

    public T? GetActiveScene<T>() where T : class => scenes.GetValueOrDefault(typeof(T)) as T;

    public void ChangeScene<T>(object? sceneParam, bool isAddHistory) where T : class, new()
    {
        scenes.Clear();
        Open(typeof(T));
    }

    public void DestroyScene<T>() where T : class => scenes.Remove(typeof(T));

    public void ReloadScene(Type sceneType, object? sceneParam)
    {
        onStartReload?.Invoke();
        Open(sceneType);
        onFinishReload?.Invoke();
    }

    public void ClearHistory() { }

    public void AddOnStartReloadScene(Action callback) => onStartReload += callback;

    public void RemoveOnStartReloadScene(Action callback) => onStartReload -= callback;

    public void AddOnFinishReloadScene(Action callback) => onFinishReload += callback;

    public void RemoveOnFinishReloadScene(Action callback) => onFinishReload -= callback;

    void Open(Type type)
    {
        currentMainScene = type;
        scenes[type] = Activator.CreateInstance(type)!;
    }
}
