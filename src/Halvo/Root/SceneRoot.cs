using System;
using System.Collections;
using System.Collections.Generic;
using Ardun;
using Ardun.Assets;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>
/// The root of every screen, window and popup of the game. What it shows stays hidden until <see cref="StartScene"/>; its token
/// and its assets live from one Init to the next Format.
/// </summary>
public abstract partial class SceneRoot : SceneRootBase
{
    [Inject] protected GeneralPopupManager generalPopupManager = null!;
    [Inject] protected GeneralHeader generalHeader = null!;
    [Inject] protected GeneralBackButton generalBackButton = null!;
    [Inject] protected HalvoShield shield = null!;
    [Inject] protected ComicTransition comicTransition = null!;
    [Inject] protected HalvoNotificationManager notificationManager = null!;

    /// <summary>Full class names of the screens that open together with this one.</summary>
    [Layout, ClassName(typeof(SceneRootBase))] List<string> relativeScenes = [];

    AssetLoadingSession? assetSession;

    /// <summary>Cancelled when the screen closes: handed to its server calls and routines.</summary>
    public CancellationToken ct { get; set; } = CancellationToken.None;

    /// <summary>The back key passes this screen over.</summary>
    public virtual bool isIgnoredBackButtonTarget => false;

    /// <summary>A screen that fetches data does so first and calls this when it is done.</summary>
    public override void InitAsync(Action onComplete)
    {
        var load = BaseScene.instance?.soundManager?.LoadManually(GetSoundNames()) ?? Operation.Completed;
        load.OnCompleted(_ => base.InitAsync(onComplete));
    }

    public override void StartScene()
    {
        ShowScene();
        base.StartScene();
    }

    public override List<Type> GetRelativeScenes()
    {
        var scenes = new List<Type> { typeof(BaseScene) };
        foreach (var name in relativeScenes)
        {
            scenes.Add(LayoutTypes.Find(name) ?? throw new InvalidOperationException($"'{name}' scene not found."));
        }
        return scenes;
    }

    /// <summary>The back key: closes something of this screen's own, such as an open panel. False if there is nothing to close.</summary>
    public virtual bool TryClose() => false;

    /// <summary>The back key: leaves the screen as its back button would.</summary>
    public virtual bool TryBack()
    {
        if (!generalBackButton.isButtonActive || generalBackButton.GetSetting()?.onClick is not { } onClick) return false;
        onClick();
        return true;
    }

    public void HideScene() => ShowCanvases(false);

    public void ShowScene() => ShowCanvases(true);

    public void GoToFar() => Object.Placement.Position = new(50000, 50000, 50000);

    /// <summary>Runs the action once the frame rate has settled: after so many more fast frames, or after half a second.</summary>
    public void WaitingFrameAction(Action action, int moreWaitFrames = 0) => StartRoutine(WaitForFastFrames(action, moreWaitFrames));

    /// <summary>The sound effects that this screen plays. They are loaded before it starts.</summary>
    protected virtual IEnumerable<string> GetSoundNames() => [];

    protected override void Init()
    {
        ct = new CancellationToken();
        HideScene();
        base.Init();
        InitScene();
    }

    protected virtual void InitScene() => assetSession = AssetManager.Default.StartLoadingSession();

    protected override void Format()
    {
        ct.Cancel();
        assetSession?.Close();
        assetSession = null;
        BaseScene.instance?.soundManager?.UnloadManually(GetSoundNames());
        base.Format();
    }

    static IEnumerator WaitForFastFrames(Action action, int moreWaitFrames)
    {
        var settling = new FrameSettling(moreWaitFrames + 1);
        while (!settling.IsOver()) yield return null;
        if (!settling.IsSmooth && moreWaitFrames > 0) Debug.LogWarning("待機フレーム試験をパスできなかった");
        action();
    }

    void ShowCanvases(bool visible)
    {
        foreach (var canvas in Object.GetAllBelow<Canvas>()) canvas.Enabled = visible;
    }
}
