using System;
using System.Collections.Generic;
using Engine;

namespace Ardun.Scene;

/// <summary>Listeners, called in the order in which they came.</summary>
public sealed partial class SceneManager
{
    readonly List<Func<Type, bool>> onValidateChangeScene = [];
    Action? onStartChangeScene;
    Action? onFinishChangeScene;
    Action? onStartLoading;
    Action? onFinishLoading;
    Action? onFinishCancelOnce;
    Action? onCleanResources;
    Action? onStartReloadScene;
    Action? onFinishReloadScene;

    /// <summary>A change of the main screen was accepted.</summary>
    public void AddOnStartChangeScene(Action listener) => onStartChangeScene += listener;

    public void RemoveOnStartChangeScene(Action listener) => onStartChangeScene -= listener;

    /// <summary>The new main screen has started, the old screens are closed.</summary>
    public void AddOnFinishChangeScene(Action listener) => onFinishChangeScene += listener;

    public void RemoveOnFinishChangeScene(Action listener) => onFinishChangeScene -= listener;

    public void AddOnStartLoading(Action listener) => onStartLoading += listener;

    public void AddOnFinishLoading(Action listener) => onFinishLoading += listener;

    /// <summary>Called once, when the screens that are being opened have started; if none are, when the next ones have.</summary>
    public void AddOnFinishLoadingOnce(Action listener) => (pass is { IsFinishing: false } ? pass.Once : nextListeners).Add(listener);

    /// <summary>Asked before every change of the main screen; false refuses it.</summary>
    public void AddOnValidateChangeScene(Func<Type, bool> listener) => onValidateChangeScene.Add(listener);

    public void RemoveOnValidateChangeScene(Func<Type, bool> listener) => onValidateChangeScene.Remove(listener);

    /// <summary>Called before unused assets are released.</summary>
    public void AddOnCleanResources(Action listener) => onCleanResources += listener;

    public void RemoveOnValidateChangeScene(Action listener) => onCleanResources -= listener;

    public void AddOnStartReloadScene(Action listener) => onStartReloadScene += listener;

    public void RemoveOnStartReloadScene(Action listener) => onStartReloadScene -= listener;

    public void AddOnFinishReloadScene(Action listener) => onFinishReloadScene += listener;

    public void RemoveOnFinishReloadScene(Action listener) => onFinishReloadScene -= listener;

    static void Raise(Action? listeners)
    {
        if (listeners == null) return;
        foreach (var listener in listeners.GetInvocationList()) Guard.Run((Action)listener);
    }
}
