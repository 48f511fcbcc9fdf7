using System;
using System.Collections.Generic;
using Engine;

namespace Ardun.Scene;

/// <summary>
/// Opens, stacks, hides and closes screens. A screen is a layout named after the class of its root. One of them is the main
/// screen; the others lie on top of it.
/// </summary>
public sealed partial class SceneManager : Component
{
    /// <summary>In the order in which they were loaded.</summary>
    readonly List<SceneRootBase> roots = [];

    /// <summary>The class of a screen by its full name, such as "Halvo.MyPageScene".</summary>
    public static Type? GetSceneType(string sceneName)
    {
        if (LayoutTypes.Find(sceneName) is { } type && type.FullName == sceneName && type.IsSubclassOf(typeof(SceneRootBase))) return type;
        Debug.LogWarning(sceneName + " is not SceneRootBase");
        return null;
    }

    public SceneRootBase? GetScene(Type? sceneType)
    {
        for (var i = 0; i < roots.Count; i++)
        {
            if (roots[i].GetType() == sceneType) return roots[i].OrNull();
        }
        return null;
    }

    public SceneRootBase? GetScene(string sceneName) => GetScene(GetSceneType(sceneName));

    public T? GetScene<T>() where T : class => GetScene(typeof(T)) as T;

    public SceneRootBase? GetActiveScene(Type? sceneType) => GetScene(sceneType) is { Object.Active: true } root ? root : null;

    public T? GetActiveScene<T>() where T : class => GetActiveScene(typeof(T)) as T;

    public bool IsActive(Type? sceneType) => GetActiveScene(sceneType) != null;

    public bool IsActive<T>() => IsActive(typeof(T));

    public SceneRootBase? GetCurrentMainScene() => GetScene(currentMainScene);

    public string GetCurrentMainSceneTypeName() => currentMainScene?.Name ?? "null";

    public SceneObject? GetSceneObject(Type? sceneType) => GetScene(sceneType)?.Object;

    public List<SceneRootBase> GetActiveScenes() => [.. EnumerateActiveScenes()];

    public IEnumerable<SceneRootBase> EnumerateActiveScenes()
    {
        for (var i = 0; i < roots.Count; i++)
        {
            if (!roots[i].IsGone() && roots[i].Object.Active) yield return roots[i];
        }
    }

    /// <summary>The most recently loaded first.</summary>
    public List<SceneRootBase> GetActiveScenesByOrder()
    {
        var scenes = GetActiveScenes();
        scenes.Reverse();
        return scenes;
    }

    internal void Register(SceneRootBase root)
    {
        Forget(root.GetType());
        roots.Add(root);
    }

    void Forget(Type sceneType) => roots.RemoveAll(root => root.GetType() == sceneType);
}
