/*
 * Brings layouts into memory by type name, in routines that the manager runs and that take turns
 * through isLoadingScene. Begin returns at once; an ActivationPass asks each frame whether the
 * manager has the root yet or HasFailed is true. Unload leaves its request behind, so that a later
 * load of the same name waits for it.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using Engine;

namespace Ardun.Scene;

/// <summary>Loads the layouts of screens, one at a time, and finds their roots.</summary>
internal sealed class SceneLoader(SceneManager manager)
{
    const int Attempts = 3;

    /// <summary>
    /// Types whose routine runs or waits its turn. A pass calls Begin again in each step, and this
    /// set keeps that from starting a second routine.
    /// </summary>
    readonly HashSet<Type> loading = [];
    readonly HashSet<Type> failed = [];
    readonly Dictionary<string, Request> unloading = [];
    bool isLoadingScene;

    public bool HasFailed(Type type) => failed.Contains(type);

    /// <param name="type">The screen.</param>
    /// <param name="shouldSyncLoad">Not in the background.</param>
    /// <param name="isNext">It opens now; others are only kept ready.</param>
    public void Begin(Type type, bool shouldSyncLoad, bool isNext)
    {
        // An old failure would make the pass give up on the new try.
        failed.Remove(type);
        if (loading.Add(type)) manager.StartRoutine(Load(type, shouldSyncLoad, isNext));
    }

    public Request Unload(Type type) => unloading[type.Name] = Screens.Unload(type.Name);

    public static SceneRootBase? FindSceneRoot(Type type)
    {
        if (!Screens.IsLoaded(type.Name))
        {
            Debug.LogWarningFormat("{0} has not been loaded", type.Name);
            return null;
        }
        foreach (var top in Screens.Roots(type.Name))
        {
            if (top.Get(type) is SceneRootBase root) return root;
        }
        Debug.LogWarningFormat("{0} does not contain SceneRootBase", type.Name);
        return null;
    }

    IEnumerator Load(Type type, bool shouldSyncLoad, bool isNext)
    {
        // An instance that is just being unloaded must be gone before the next one comes.
        while (isLoadingScene || unloading.TryGetValue(type.Name, out var before) && !before.Done) yield return null;
        unloading.Remove(type.Name);
        // The screen may have been registered during the wait; loading it again would make a
        // second instance.
        if (manager.GetScene(type) != null)
        {
            loading.Remove(type);
            yield break;
        }
        // No yield lies between the wait and this line, so two routines cannot both get through.
        isLoadingScene = true;
        SceneRootBase? root = null;
        for (var attempt = 0; attempt < Attempts && root == null; attempt++)
        {
            if (shouldSyncLoad)
            {
                Screens.Load(type.Name, isNext);
                yield return null;
            }
            else yield return Screens.LoadAsync(type.Name, isNext);
            root = FindSceneRoot(type);
            if (root != null) break;
            Debug.LogErrorFormat("Failed to find SceneRootBase. Unload {0}.", type.Name);
            // With nothing loaded there is nothing to unload, and the next attempt follows
            // directly.
            if (!Screens.IsLoaded(type.Name)) continue;
            yield return Screens.Unload(type.Name);
            yield return null;
        }
        isLoadingScene = false;
        loading.Remove(type);
        if (root != null) manager.Register(root);
        else
        {
            failed.Add(type);
            Debug.LogError("failed to load " + type.Name);
        }
    }
}
