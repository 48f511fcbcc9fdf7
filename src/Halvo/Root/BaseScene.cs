using System;
using Ardun;
using Ardun.Data;
using Ardun.Practices.ServiceLocation;
using Ardun.Util;
using Engine;
using Halvo.Models;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>
/// The screen below all others, open as long as the game runs. It carries what every screen shares and steps once a frame what has to
/// run in a fixed order.
/// </summary>
public sealed partial class BaseScene : SceneRootBase
{
    /// <summary>Longest step of the game's time in one frame.</summary>
    const float LongestStep = 0.1f;

    static readonly Action<BaseScene> StepSound = static root => root.soundManager?.UpdatePerFrame(Time.Delta);
    static readonly Action<BaseScene> StepWatcher = static root => root.networkLatencyWatcher.UpdatePerFrame(Time.Delta);
    static readonly Action<MinuteHand> StepClock = static hand => hand.Update();

    readonly HalvoServiceErrorHandler errorHandler = new();
    readonly MinuteHand minuteHand = new();

    static BaseScene()
    {
        EngineHost.Reset += () => instance = null;
        RootService.MasterDataInstalled += static () => instance?.SetupMasterDataBadNetworkNotification();
    }

    [Layout] Image disabledArea = null!;
    [Layout] ButtonManager buttonManager = null!;
    [Layout] GeneralHeader generalHeader = null!;
    [Layout] GeneralBackButton generalBackButton = null!;
    [Layout] ComicTransition comicTransition = null!;
    [Layout] ThumbnailDetailManager thumbnailDetailManager = null!;
    [Layout] BadNetworkNotification badNetworkNotification = null!;

    public static BaseScene? instance { get; private set; }

    /// <summary>Shows the interface; the main camera.</summary>
    [Layout] public Camera camera2d { get; private set; } = null!;

    [Layout] public HalvoShield shield { get; private set; } = null!;

    [Layout] public TapEffectManager tapEffectManager { get; private set; } = null!;

    [Layout] public TutorialManager tutorialManager { get; private set; } = null!;

    [Layout] public GeneralPopupManager popupManager { get; private set; } = null!;

    /// <summary>Draws the faces of all skill cards into one texture.</summary>
    [Layout] public SkillCardRenderTextureManager skillCardRenderTextureManager { get; private set; } = null!;

    [Layout] public CanvasRenderTextureManager canvasRenderTextureManager { get; private set; } = null!;

    [Layout] public HalvoNotificationManager notificationManager { get; private set; } = null!;

    [Layout] public GoogleSigninManager googleSigninManager { get; private set; } = null!;

    [Layout] public LineLoginManager lineLoginManager { get; private set; } = null!;

    public CharacterImageDataManager characterImageDataManager => CharacterImageDataManager.Current;

    public NetworkLatencyWatcher networkLatencyWatcher
    {
        get => NetworkLatencyWatcher.Current!;
        set => NetworkLatencyWatcher.Current = value;
    }

    public BootManager? bootManager { get; set; }

    /// <summary>When the player was last seen on a top screen; far ahead until then, so that no day has changed at the first one.</summary>
    public DateTime lastSceneChangedDateTime { get; set; } = DateTime.MaxValue;

    /// <summary>A day has begun that the player has not been told of: what he has used up is there again.</summary>
    public bool isNewDay => SceneRoot.IsNewGameDay(lastSceneChangedDateTime, DateTimeUtil.Now);

    /// <summary>The root without any screen on it, for tests, tools and samples. The layouts must be open.</summary>
    public static BaseScene Start()
    {
        if (!ServiceLocator.Current.IsRegistered<SceneManager>()) HalvoServiceHub.Register();
        if (World.Find<ApplicationManager>() == null) ApplicationManager.Start();
        GoogleAnalyticsManager.Instance.InitFeatureSwitch();
        var layout = Layouts.Get("Root/BaseScene") ?? throw new InvalidOperationException("The layouts are not open.");
        var root = SceneObject.Instantiate(layout);
        World.KeepAlive(root);
        return root.Get<BaseScene>()!;
    }

    public static void SetFrameRate(int fps) => Time.TargetRate = Math.Clamp(fps, 10, 1000);

    public static void GATrackEvent(string category, string label, string action, int value) =>
        GoogleAnalyticsManager.analytics.TrackEvent(category, label, action, value);

    public static void GATrackEvent(string category, string label, string action, bool value) => GATrackEvent(category, label, action, value ? 1 : 0);

    public override void InitWithParam(object sceneParam)
    {
        bootManager = sceneParam as BootManager;
        Debug.Assert(bootManager != null, "The root scene needs a boot manager.");
    }

    /// <summary>Keeps all touches away from everything, whatever else is shown.</summary>
    public void SetTouchShield(bool enabled) => disabledArea.Enabled = enabled;

    /// <summary>From now on the player is told of errors that nobody settles.</summary>
    public void AddErrorHandler()
    {
        ErrorHandlingContext.RemoveHandler(errorHandler);
        ErrorHandlingContext.AddHandler(errorHandler, 10);
    }

    /// <summary>Screens that open along with this one are injected right after its creation, so all of this cannot wait for Init.</summary>
    protected override void OnCreate()
    {
        base.OnCreate();
        instance = this;
        networkLatencyWatcher = new NetworkLatencyWatcher();
        PhoneServices.Register();
        Camera.Main = camera2d;
        Time.MaxStep = LongestStep;
        soundManager = new SoundManager(Object, Const.SeVoiceChannelCount) { resourceRoot = "Sound/" };
        TakeSettings();
        HalvoServiceHub.RegisterBaseSceneSceneObject(popupManager, buttonManager, generalHeader, generalBackButton, shield, comicTransition,
            thumbnailDetailManager, notificationManager);
        HalvoServiceHub.Add(tutorialManager);
        AddErrorHandler();
        disabledArea.Enabled = false;
    }

    /// <summary>What the player has chosen for sound and speed.</summary>
    public void TakeSettings()
    {
        SetFrameRate(CommandLineArgs.fps > 0 ? CommandLineArgs.fps : SettingGraphicsScene.LoadFrameRateSetting());
        Debug.Log($"frame rate {Time.TargetRate}");
        LoadSoundVolumes(soundManager!);
    }

    protected override void Init()
    {
        base.Init();
        Debug.Log("advertisingIdの取得を実行します");
        Device.RequestAdvertisingId(KeepAdvertisingId);
    }

    protected override void Format()
    {
        instance = null;
        soundManager = null;
        NetworkLatencyWatcher.Current = null;
        base.Format();
    }

    protected override void OnUpdate()
    {
        SyncTime.Update();
        // A fault in one of them must not stop the boot.
        Guard.Run(StepSound, this);
        Guard.Run(StepWatcher, this);
        Guard.Run(StepClock, minuteHand);
        UpdateNetworkAlert();
        bootManager?.Update();
    }

    static void KeepAdvertisingId(string advertisingId, bool trackingEnabled, string error)
    {
        var answer = $"{advertisingId} {trackingEnabled} {error}";
        if (error != "")
        {
            Debug.LogError("advertisingIdの取得に失敗しました " + answer);
            return;
        }
        ApplicationData.SessionData.Set("advertising_id", advertisingId);
        ApplicationData.SessionData.Set("advertising_tracking_enabled", trackingEnabled);
        Debug.Log("advertisingIdの取得に成功しました " + answer);
    }
}
