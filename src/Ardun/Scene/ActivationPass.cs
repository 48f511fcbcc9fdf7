using System;
using System.Collections;
using System.Collections.Generic;
using Engine;

namespace Ardun.Scene;

/// <summary>
/// Opens screens: loads them with all that belongs to them, switches them on, waits until each has fetched its data, and starts
/// them together. Requests that come while it loads join it; later ones get a pass of their own.
/// </summary>
internal sealed class ActivationPass(SceneManager manager, SceneLoader loader, Type target)
{
    readonly List<Type> toLoad = [];
    readonly List<Type> loading = [];
    readonly HashSet<Type> linked = [];
    readonly Dictionary<Type, object> parameters = [];
    readonly List<SceneRootBase> switchedOn = [];
    readonly List<Fetch> fetching = [];
    readonly List<SceneRootBase> newRoots = [];
    readonly List<SceneRootBase> toStart = [];
    readonly bool shouldSyncLoad = HalvoSceneSettings.ShouldSyncLoad(target);

    public Type Target { get; } = target;

    /// <summary>All screens that take part, except those that are only loaded.</summary>
    public HashSet<Type> Members { get; } = [];

    /// <summary>What is to happen when the screens have started, or when they will not.</summary>
    public List<Action> Once { get; set; } = [];

    /// <summary>The screen that is to become the main one.</summary>
    public Type? NewMainScene { get; set; }

    public bool IsFinishing { get; private set; }

    public bool IsCanceled { get; set; }

    bool HasWork => toLoad.Count > 0 || loading.Count > 0 || switchedOn.Count > 0;

    bool IsReady => fetching.Count == 0 && !manager.isStartHeld && (!HasWork || IsCanceled);

    public void Join(Type type, object? sceneParam)
    {
        ForgetLostRoots();
        var isNew = Members.Add(type);
        if (toLoad.Contains(type) || loading.Contains(type) || !isNew && manager.GetActiveScene(type) != null) return;
        linked.Remove(type);
        toLoad.Add(type);
        if (sceneParam != null) parameters[type] = sceneParam;
    }

    public IEnumerator Run()
    {
        do
        {
            Step();
            yield return null;
            while (!IsReady)
            {
                Step();
                yield return null;
                ForgetLostRoots();
            }
            // Opening animations begin on a settled frame rate.
            var settling = new FrameSettling(rate: manager.targetFPS);
            while (!settling.IsOver()) yield return null;
        }
        while (HasWork && !IsCanceled);
        Finish();
    }

    void Step()
    {
        foreach (var type in toLoad.ToArray())
        {
            if (manager.IsRemoving(type)) continue;
            if (manager.GetScene(type) is not { } kept) loader.Begin(type, shouldSyncLoad, !linked.Contains(type));
            else if (!linked.Contains(type)) Screens.ReadAhead(kept.Object, isHidden: true);
            toLoad.Remove(type);
            loading.Add(type);
        }
        foreach (var type in loading.ToArray())
        {
            if (manager.GetScene(type) is { } root) Enter(type, root);
            else if (loader.HasFailed(type)) GiveUp(type);
            else loader.Begin(type, shouldSyncLoad, !linked.Contains(type));
        }
        for (var i = 0; i < switchedOn.Count; i++)
        {
            if (!switchedOn[i].isInitialized) continue;
            var root = switchedOn[i];
            switchedOn.RemoveAt(i--);
            Prepare(root);
        }
    }

    void Enter(Type type, SceneRootBase root)
    {
        loading.Remove(type);
        if (!linked.Contains(type))
        {
            if (!root.Object.Active)
            {
                root.Object.Active = true;
                // A screen that was only hidden lies on top again.
                manager.Register(root);
                newRoots.Add(root);
                toStart.Add(root);
                switchedOn.Add(root);
            }
            else if (root.alwaysCallStartScene && !toStart.Contains(root)) toStart.Add(root);
        }
        try
        {
            foreach (var relative in root.GetRelativeScenes())
            {
                linked.Remove(relative);
                if (Members.Add(relative)) toLoad.Add(relative);
            }
            foreach (var other in root.GetLinkedScenes())
            {
                if (!Members.Contains(other) && !toLoad.Contains(other) && linked.Add(other)) toLoad.Add(other);
            }
        }
        catch (Exception error)
        {
            Debug.LogException(error);
            IsCanceled = true;
        }
    }

    /// <summary>Without a screen that was to be seen the whole pass ends as if it had been cancelled.</summary>
    void GiveUp(Type type)
    {
        loading.Remove(type);
        if (!linked.Contains(type)) IsCanceled = true;
    }

    void Prepare(SceneRootBase root)
    {
        var fetch = new Fetch(root);
        fetching.Add(fetch);
        if (parameters.TryGetValue(root.GetType(), out var sceneParam)) Guard.Run(root.InitWithParam, sceneParam);
        if (!Guard.Run(() => root.InitAsync(() => fetching.Remove(fetch)))) fetching.Remove(fetch);
    }

    /// <summary>A screen may be closed again while it is being opened.</summary>
    void ForgetLostRoots()
    {
        for (var i = newRoots.Count - 1; i >= 0; i--)
        {
            var root = newRoots[i];
            if (IsOpen(root)) continue;
            newRoots.RemoveAt(i);
            toStart.Remove(root);
            switchedOn.Remove(root);
            fetching.RemoveAll(fetch => fetch.Root == root);
            Members.Remove(root.GetType());
        }
    }

    void Finish()
    {
        IsFinishing = true;
        ForgetLostRoots();
        if (NewMainScene != null && manager.GetActiveScene(NewMainScene) == null) IsCanceled = true;
        if (IsCanceled)
        {
            foreach (var root in newRoots) Guard.Run(root.Remove, false);
        }
        else
        {
            foreach (var root in toStart)
            {
                if (IsOpen(root)) Guard.Run(root.StartScene);
            }
        }
        manager.Finish(this);
    }

    static bool IsOpen(SceneRootBase root) => !root.IsGone() && root.Object.Active;

    /// <summary>One opening's wait for its data; the same screen may be opened twice while a pass runs.</summary>
    sealed class Fetch(SceneRootBase root)
    {
        public SceneRootBase Root => root;
    }
}
