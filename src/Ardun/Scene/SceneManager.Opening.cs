/*
 * Takes the requests to open, replace, reload, hide and unload screens. Changes of the main screen
 * go through Change, which asks the validators, sets isChanging, leaves its callbacks with the
 * pass and calls Begin; AddScene calls Begin without these checks. When the pass ends, the
 * callbacks run in the order they were added: first the history is updated, then LeaveOthers
 * closes what is no longer needed and ends the change.
 */
using System;
using System.Collections.Generic;
using Engine;

namespace Ardun.Scene;

/// <summary>Opening and closing.</summary>
public sealed partial class SceneManager
{
    /// <summary>
    /// Types that RemoveScene has asked to close and that HideScene or DestroyScene has not yet
    /// finished with. A pass does not open such a type until it has left this set.
    /// </summary>
    readonly HashSet<Type> removing = [];
    readonly HashSet<Type> reloadable = [];
    readonly HashSet<Type> unrecorded = [];

    /// <summary>Makes a screen the main one. When it has opened, all others are closed, except those to keep and those that it links.</summary>
    public void ChangeScene(Type? sceneType, object? sceneParam = null, bool isAddHistory = true, ICollection<Type>? ignoreRemoveList = null)
    {
        if (!IsGiven(sceneType)) return;
        if (sceneType == currentMainScene && !reloadable.Contains(sceneType))
        {
            Debug.Log("同じシーンに遷移しようとしているので弾きました");
            return;
        }
        var record = isAddHistory && !unrecorded.Contains(sceneType);
        // The callback runs when the pass ends, and EnterMainScene does nothing after a cancelled
        // one, so a screen that never opened does not enter the history.
        Change(sceneType, sceneParam, () => EnterMainScene(sceneType, sceneParam, record), ignoreRemoveList);
    }

    public void ChangeScene<T>(object? sceneParam = null, bool isAddHistory = true, ICollection<Type>? ignoreRemoveList = null) where T : SceneRootBase =>
        ChangeScene(typeof(T), sceneParam, isAddHistory, ignoreRemoveList);

    public void ChangeScene(string sceneName, object? sceneParam = null, bool isAddHistory = true) =>
        ChangeScene(GetSceneType(sceneName), sceneParam, isAddHistory);

    /// <summary>Opens a screen on top of the others.</summary>
    public void AddScene(Type? sceneType, Action? onComplete = null, object? sceneParam = null, bool changeMainScene = false)
    {
        if (!IsGiven(sceneType)) return;
        // Also called when the pass is cancelled. It runs before EnterMainScene below, so
        // currentMainScene is still the old one then.
        if (onComplete != null) RequestListeners.Add(onComplete);
        if (changeMainScene) RequestListeners.Add(() => EnterMainScene(sceneType, sceneParam, record: true));
        Begin(sceneType, sceneParam, isNewMainScene: false);
    }

    public void AddScene<T>(Action? onComplete = null, object? sceneParam = null, bool changeMainScene = false) where T : SceneRootBase =>
        AddScene(typeof(T), onComplete, sceneParam, changeMainScene);

    public void AddScene(string sceneName, Action? onComplete = null, object? sceneParam = null, bool changeMainScene = false)
    {
        // A name without a type is passed over, and onComplete is not called.
        if (GetSceneType(sceneName) is { } sceneType) AddScene(sceneType, onComplete, sceneParam, changeMainScene);
    }

    /// <summary>Unloads a screen and opens it again as the main one.</summary>
    public void ReloadScene(Type sceneType, object? sceneParam = null)
    {
        // Change asks the validators again, but by then the screen is already unloaded, so a
        // refusal has to come here.
        if (isChanging || !IsAllowed(sceneType)) return;
        Raise(onStartReloadScene);
        DestroyScene(sceneType);
        AddOnFinishChangeScene(FinishReload);
        // Without an onOpened callback the history and currentMainScene stay as they are.
        Change(sceneType, sceneParam, null, null);

        void FinishReload()
        {
            Raise(onFinishReloadScene);
            // Raise walks a fixed list of listeners, so one may remove itself while it is called.
            RemoveOnFinishChangeScene(FinishReload);
        }
    }

    /// <summary>Asks an open screen to close itself: hidden or unloaded, as it prefers.</summary>
    public void RemoveScene(Type? sceneType, bool isChangeScene = false)
    {
        // Add returns false for a type already asked, so Remove is not called twice while a screen
        // is closing. If the call fails the type is taken out again; otherwise a pass would wait
        // for it without end.
        if (GetActiveScene(sceneType) is { } root && removing.Add(sceneType!) && !Guard.Run(root.Remove, isChangeScene)) removing.Remove(sceneType!);
    }

    public void RemoveScene<T>(bool isChangeScene = false) where T : SceneRootBase => RemoveScene(typeof(T), isChangeScene);

    public void RemoveScene(string sceneName, bool isChangeScene = false) => RemoveScene(GetSceneType(sceneName), isChangeScene);

    /// <summary>
    /// The root stays registered, so a later pass finds it and switches it on again instead of
    /// loading it.
    /// </summary>
    public void HideScene(Type? sceneType)
    {
        if (!IsGiven(sceneType)) return;
        if (GetScene(sceneType) is { } root)
        {
            Preformat(root);
            root.Object.Active = false;
            hasLeftovers = true;
        }
        // Done even when no root was found, so that the type can be opened again.
        removing.Remove(sceneType);
    }

    public void DestroyScene(Type? sceneType)
    {
        if (!IsGiven(sceneType)) return;
        if (GetScene(sceneType) is { } root)
        {
            Preformat(root);
            Forget(sceneType);
            loader.Unload(sceneType);
            hasLeftovers = true;
        }
        removing.Remove(sceneType);
    }

    public void DestroyScene<T>() where T : SceneRootBase => DestroyScene(typeof(T));

    /// <summary>Allows a change to this screen while it is the main one.</summary>
    public void AddReloadableScene<T>() where T : SceneRootBase => reloadable.Add(typeof(T));

    /// <summary>Nobody comes back to this screen: it stays out of the history.</summary>
    public void AddUnrecordedScene<T>() where T : SceneRootBase => unrecorded.Add(typeof(T));

    internal bool IsRemoving(Type sceneType) => removing.Contains(sceneType);

    /// <summary>False when the change is refused; then nothing of it remains.</summary>
    bool Change(Type sceneType, object? sceneParam, Action? onOpened, ICollection<Type>? keep)
    {
        if (!IsAllowed(sceneType) || isChanging) return false;
        isChanging = true;
        // Must come before LeaveOthers, whose listeners should find currentMainScene already
        // updated.
        if (onOpened != null) RequestListeners.Add(onOpened);
        RequestListeners.Add(() => LeaveOthers(keep));
        Raise(onStartChangeScene);
        // Joins a pass that is still open: if A is being added when a change to B comes, both are
        // members and A stays.
        Begin(sceneType, sceneParam, isNewMainScene: true);
        return true;
    }

    bool IsAllowed(Type sceneType)
    {
        foreach (var validate in onValidateChangeScene)
        {
            if (validate(sceneType)) continue;
            Debug.Log("The scene change is prohibited: " + sceneType.Name);
            // Drops the callbacks waiting for the next opening. Those of queued requests lie in
            // the same list, so it is left alone while there are any.
            if (requests.Count == 0) nextListeners.Clear();
            return false;
        }
        return true;
    }

    /// <summary>Closes the screens that the new main screen does not need.</summary>
    void LeaveOthers(ICollection<Type>? keep)
    {
        if (!isCanceledLoading)
        {
            var linked = new HashSet<Type>();
            // This runs from the pass's own callbacks, before Finish sets pass to null.
            foreach (var type in pass!.Members)
            {
                if (GetScene(type) is not { } member) continue;
                foreach (var other in member.GetLinkedScenes())
                {
                    linked.Add(other);
                    if (GetScene(other) is { } loaded) linked.UnionWith(loaded.GetRelativeScenes());
                }
            }
            foreach (var root in roots.ToArray())
            {
                var type = root.GetType();
                // Closing one screen may close another from the copied list; the last test skips a
                // root that is no longer the registered one.
                if (pass.Members.Contains(type) || keep?.Contains(type) == true || GetScene(type) != root) continue;
                // Linked screens are asked to close too, but with false instead of true.
                Guard.Run(root.Remove, !linked.Contains(type));
            }
        }
        // Reset after a cancelled pass as well, and before the listeners run, so that one of them
        // can ask for the next change; Begin queues it until this pass has ended.
        isChanging = false;
        Raise(onFinishChangeScene);
    }

    static void Preformat(SceneRootBase root)
    {
        foreach (var script in root.Object.GetAllBelow<BaseScript>()) Guard.Run(script.Preformat);
    }

    static bool IsGiven([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] Type? sceneType)
    {
        if (sceneType == null) Debug.LogError("sceneType is null");
        return sceneType != null;
    }
}
