using System;
using System.Collections.Generic;

namespace Ardun.Scene;

/// <summary>The way back along the main screens.</summary>
public sealed partial class SceneManager
{
    const int MaxMainSceneHistoryCount = 20;

    /// <summary>Oldest first.</summary>
    readonly List<SceneHistoryItem> history = [];

    public sealed record SceneHistoryItem(Type sceneType, object? sceneParam);

    public Type? currentMainScene { get; private set; }

    /// <summary>From the moment a change of the main screen is accepted until the old screens are closed.</summary>
    public bool isChanging { get; set; }

    public Type? lastMainScene => history.Count > 0 ? history[^1].sceneType : null;

    public Type? previousMainScene => history.Count > 1 ? history[^2].sceneType : null;

    public object? previousMainSceneParam => history.Count > 1 ? history[^2].sceneParam : null;

    /// <summary>Returns to the main screen before this one, opened as it was then. False when there is none or the change is refused.</summary>
    public bool BackScene() => GoBack(null, () => previousMainSceneParam);

    public bool BackScene(object? sceneParam) => GoBack(null, () => sceneParam);

    public bool BackScene(Action onComplete) => GoBack(onComplete, () => previousMainSceneParam);

    public bool BackScene(Action? onComplete, object? sceneParam) => GoBack(onComplete, () => sceneParam);

    /// <summary>Unloads the main screen with all that lies on it, and opens it as it was opened before: a layout has changed.</summary>
    public void ReopenMainScene()
    {
        if (currentMainScene == null || isChanging) return;
        var last = history.FindLast(item => item.sceneType == currentMainScene);
        var below = GetScene(currentMainScene)?.GetRelativeScenes() ?? [];
        foreach (var root in roots.ToArray())
        {
            if (!below.Contains(root.GetType())) DestroyScene(root.GetType());
        }
        ReloadScene(currentMainScene, last?.sceneParam);
    }

    public void AddLastHistory(Type? sceneType, object? sceneParam = null)
    {
        if (sceneType != null) history.Add(new SceneHistoryItem(sceneType, sceneParam));
    }

    public void RemoveLastHistory()
    {
        if (history.Count > 0) history.RemoveAt(history.Count - 1);
    }

    public void ClearHistory() => history.Clear();

    bool GoBack(Action? onComplete, Func<object?> sceneParam)
    {
        if (isChanging) return false;
        while (history.Count > 0 && previousMainScene == currentMainScene)
        {
            Debug.Log("current scene to back");
            RemoveLastHistory();
        }
        if (previousMainScene is not { } target)
        {
            Debug.Log("no scene to back");
            return false;
        }
        return Change(target, sceneParam(), LeaveHistory, null);

        void LeaveHistory()
        {
            if (!isCanceledLoading)
            {
                RemoveLastHistory();
                currentMainScene = lastMainScene;
            }
            onComplete?.Invoke();
        }
    }

    void EnterMainScene(Type sceneType, object? sceneParam, bool record)
    {
        if (isCanceledLoading) return;
        if (GetScene(sceneType) is { clearHistory: true }) ClearHistory();
        if (record)
        {
            AddLastHistory(sceneType, sceneParam);
            if (history.Count > MaxMainSceneHistoryCount) history.RemoveAt(0);
        }
        currentMainScene = sceneType;
    }
}
