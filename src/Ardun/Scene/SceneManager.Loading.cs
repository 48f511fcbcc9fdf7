using System;
using System.Collections;
using System.Collections.Generic;
using Engine;

namespace Ardun.Scene;

/// <summary>Passes: one at a time. What is asked for while one is ending opens right after it.</summary>
public sealed partial class SceneManager
{
    readonly SceneLoader loader;
    readonly List<(Type Type, object? Param, bool IsNewMainScene)> requests = [];
    List<Action> nextListeners = [];
    ActivationPass? pass;
    int waitingStartSceneCount;

    /// <summary>A screen has closed since the last cleaning.</summary>
    bool hasLeftovers = true;

    public SceneManager() => loader = new SceneLoader(this);

    /// <summary>New screens start at the first frame that is shorter than this rate asks, or after half a second.</summary>
    public int targetFPS { get; set; } = 20;

    public Type? currentLoadingScene { get; private set; }

    public bool isLoading => pass != null;

    public bool isBackendLoading => false;

    public bool isCanceledLoading => pass is { IsCanceled: true };

    internal bool isStartHeld => waitingStartSceneCount > 0;

    /// <summary>A pass that is cancelled or ending takes nobody in any more.</summary>
    bool IsPassClosed => pass is { IsFinishing: true } or { IsCanceled: true };

    /// <summary>Where the listeners of a request made now belong.</summary>
    List<Action> RequestListeners => pass == null || IsPassClosed ? nextListeners : pass.Once;

    public void WaitStartScene() => waitingStartSceneCount++;

    public void CancelWaitStartScene() => waitingStartSceneCount--;

    /// <summary>Calls back when nothing loads any more; the screens that were being opened are closed again.</summary>
    public void CancelLoading(Action? onComplete = null)
    {
        if (pass == null)
        {
            onComplete?.Invoke();
            return;
        }
        Debug.Log("loading canceled");
        if (!pass.IsFinishing) pass.IsCanceled = true;
        onFinishCancelOnce += onComplete;
    }

    public void CleanResources()
    {
        hasLeftovers = false;
        Raise(onCleanResources);
        Engine.Assets.ReleaseUnused();
    }

    protected override void OnStart() => StartRoutine(StartFirstScenes());

    /// <summary>The screens that are there when the program starts.</summary>
    IEnumerator StartFirstScenes()
    {
        var waiting = 0;
        foreach (var root in World.FindInMemory<SceneRootBase>())
        {
            if (GetScene(root.GetType()) != null) continue;
            Register(root);
            if (root.GetType().Name != Screens.First) continue;
            currentMainScene = root.GetType();
            Debug.Log(Screens.First + " is begining scene");
        }
        foreach (var root in GetActiveScenes())
        {
            while (!root.IsGone() && !root.isInitialized) yield return null;
            if (root.IsGone()) continue;
            waiting++;
            root.InitAsync(() => waiting--);
        }
        while (waiting > 0) yield return null;
        foreach (var root in GetActiveScenes()) root.StartScene();
    }

    void Begin(Type sceneType, object? sceneParam, bool isNewMainScene)
    {
        if (IsPassClosed)
        {
            requests.Add((sceneType, sceneParam, isNewMainScene));
            return;
        }
        var isFirst = pass == null;
        pass ??= new ActivationPass(this, loader, sceneType) { Once = nextListeners };
        if (isFirst) nextListeners = [];
        if (isNewMainScene) pass.NewMainScene = sceneType;
        pass.Join(sceneType, sceneParam);
        if (!isFirst) return;
        Raise(onStartLoading);
        currentLoadingScene = sceneType;
        StartRoutine(pass.Run());
    }

    internal void Finish(ActivationPass ended)
    {
        currentLoadingScene = null;
        foreach (var listener in ended.Once.ToArray()) Guard.Run(listener);
        Raise(onFinishLoading);
        pass = null;
        var canceled = onFinishCancelOnce;
        onFinishCancelOnce = null;
        Raise(canceled);

        var next = requests.ToArray();
        requests.Clear();
        foreach (var request in next) Begin(request.Type, request.Param, request.IsNewMainScene);
        if (GetScene(ended.Target) is { triggerGC: true }) StartRoutine(CleanLater());
    }

    IEnumerator CleanLater()
    {
        // What has closed is destroyed in the next frame.
        yield return null;
        // The next pass cleans up after itself, and one that only adds a screen leaves nothing behind.
        if (pass == null && hasLeftovers) CleanResources();
    }
}
