using System;
using System.Collections;
using System.Collections.Generic;
using Ardun;
using Ardun.Assets;
using Ardun.Practices.ServiceLocation;
using Ardun.Util;
using Engine;

namespace Halvo;

/// <summary>
/// The root of every screen, window and popup of the game. What it shows stays hidden until <see cref="StartScene"/>; its token
/// and its assets live from one Init to the next Format.
/// </summary>
public abstract class SceneRoot : SceneRootBase
{
    [Inject] protected GeneralPopupManager generalPopupManager = null!;
    [Inject] protected GeneralHeader generalHeader = null!;
    [Inject] protected GeneralBackButton generalBackButton = null!;
    [Inject] protected HalvoShield shield = null!;
    [Inject] protected ComicTransition comicTransition = null!;
    [Inject] protected HalvoNotificationManager notificationManager = null!;
    [Inject] protected TutorialManager guide = null!;

    /// <summary>Full class names of the screens that open together with this one.</summary>
    [Layout, ClassName(typeof(SceneRootBase))] List<string> relativeScenes = [];

    AssetLoadingSession? assetSession;

    /// <summary>Cancelled when the screen closes: handed to its server calls and routines.</summary>
    public CancellationToken ct { get; set; } = CancellationToken.None;

    /// <summary>The back key passes this screen over.</summary>
    public virtual bool isIgnoredBackButtonTarget => false;

    // What others must know of a screen, also before it opens: all of it stands in the root element of its layout.

    /// <summary>Without any, what plays goes on.</summary>
    [Layout] public SoundData.Bgm? music { get; private set; }

    /// <summary>The song of the player's faction takes the place of the music.</summary>
    [Layout] public bool playsFactionMusic { get; private set; }

    /// <summary>Links lay it on top of the present screen.</summary>
    [Layout] public bool opensOnTop { get; private set; }

    /// <summary>Links lead to it behind the comic transition.</summary>
    [Layout] public bool opensBehindComic { get; private set; }

    [Layout] public ScreenLock lockedBy { get; private set; }

    /// <summary>Title and line of the bar at the top. The content build puts them into the master data, under the name of the class.</summary>
    [Layout] public string headerTitle { get; private set; } = "";

    [Layout] public string headerLine { get; private set; } = "";

    /// <summary>The same for single views, each under a key of its own.</summary>
    [Layout] public List<ViewHeader> headers { get; private set; } = [];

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

    public void HideScene() => SetCanvasEnabled(false);

    public void ShowScene() => SetCanvasEnabled(true);

    /// <summary>Makes room for popups that need the whole screen.</summary>
    public void SetCanvasEnabled(bool isEnabled)
    {
        foreach (var canvas in Object.GetAllBelow<Canvas>()) canvas.Enabled = isEnabled;
    }

    public void GoToFar() => Object.Placement.Position = new(50000, 50000, 50000);

    /// <summary>Runs the action once the frame rate has settled: after so many more fast frames, or after half a second.</summary>
    /// <param name="shield">Held meanwhile, at most until the screen closes.</param>
    public void WaitingFrameAction(Action action, int moreWaitFrames = 0, ShieldObject.Type shield = ShieldObject.Type.None) =>
        StartRoutine(WaitForFastFrames(action, moreWaitFrames, shield));

    /// <summary>What the layout says of a screen, be it open or not. Null for one that has none.</summary>
    public static SceneRoot? About(Type? screen) => screen == null ? null : Layouts.OfScreen(screen.Name)?.Prototype.Get<SceneRoot>();

    /// <summary>
    /// Sends the player home when the game's day has changed since the last check. Top screens ask this when they start
    /// and do nothing more if it is true.
    /// </summary>
    public virtual bool CheckChangingDate()
    {
        if (!TutorialUtil.GetIsCleared(TutorialUtil.StartupComplete)) return false;
        var root = BaseScene.instance!;
        var now = DateTimeUtil.Now;
        var hasChanged = IsNewGameDay(root.lastSceneChangedDateTime, now);
        root.lastSceneChangedDateTime = now;
        if (hasChanged)
        {
            PopupUtil.ShowAlert("お知らせ", "日付が変わりました。\nマイページに戻ります。").OnClose(() => sceneManager.ChangeScene<MyPageScene>());
        }
        return hasChanged;
    }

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

    /// <summary>The first moment at or after five in the morning that belongs to another day than the last check; a first check finds no change.</summary>
    internal static bool IsNewGameDay(DateTime last, DateTime now)
    {
        var hour = Const.changeDayDateTime.Hour;
        if (last == DateTime.MinValue || last >= now || now.Hour < hour) return false;
        return last.Date < now.Date || last.Day == now.Day && last.Hour < hour;
    }

    static IEnumerator WaitForFastFrames(Action action, int moreWaitFrames, ShieldObject.Type shield)
    {
        var settling = new FrameSettling(moreWaitFrames + 1);
        using (new ShieldObject(shield))
            while (!settling.IsOver()) yield return null;
        if (!settling.IsSmooth && moreWaitFrames > 0) Debug.LogWarning("待機フレーム試験をパスできなかった");
        action();
    }

    public sealed class ViewHeader
    {
        [Layout] public string key { get; private set; } = "";
        [Layout] public string headerTitle { get; private set; } = "";
        [Layout] public string headerLine { get; private set; } = "";
    }
}
