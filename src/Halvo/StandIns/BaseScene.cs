using System;
using System.Collections.Generic;
using Ardun;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models;

namespace Halvo;

/// <summary>What lives as long as the game: the shared managers, the clock's step and the error policy.</summary>
public sealed class BaseScene : SceneRootBase
{
    readonly HalvoServiceErrorHandler errorHandler = new();

    static BaseScene() => EngineHost.Reset += () =>
    {
        instance = null;
        PlayedEffects.Clear();
    };

    public static BaseScene? instance { get; private set; }

    public NetworkLatencyWatcher networkLatencyWatcher { get; } = new();

    public SoundManager soundManager { get; } = new();

    public TutorialManager tutorialManager { get; } = new();

    public TapEffectManager tapEffectManager { get; } = new();

    public AdjustManager adjustManager { get; private set; } = null!;

    public GoogleSigninManager googleSigninManager { get; } = new();

    public LineLoginManager lineLoginManager { get; } = new();

    public CharacterImageDataManager characterImageDataManager { get; } = new();

    public BootManager? bootManager { get; private set; }

    public bool isFeatureSwitchInitialized { get; private set; }

    public DateTime lastSceneChangedDateTime { get; set; } = DateTime.MaxValue;

    /// <summary>The root without any screen, for tests of what needs only its managers.</summary>
    public static BaseScene Start()
    {
        if (!ServiceLocator.Current.IsRegistered<SceneManager>()) HalvoServiceHub.Register();
        new SceneObject(nameof(GoogleAnalyticsManager)).Add<GoogleAnalyticsManager>().InitFeatureSwitch();
        var root = new SceneObject(nameof(BaseScene));
        World.KeepAlive(root);
        var scene = root.Add<BaseScene>();
        scene.AddErrorHandler();
        return scene;
    }

    public static void PlayBgm(string name, bool loop) { }

    public static void StopBgm(float fadeDuration) { }

    public static void StopAllVoices() { }

    public void AddErrorHandler() => ErrorHandlingContext.AddHandler(errorHandler, 10);

    /// <summary>Gives the channel that plays the effect.</summary>
    public static int PlaySe(string name, float volume = 1, bool loop = false, bool stopSame = true, float pitch = 1, float delay = 0)
    {
        if (name != "") PlayedEffects.Add(name);
        return int.MinValue;
    }

    /// <summary>The names of all effects that should have been heard.</summary>
    public static List<string> PlayedEffects { get; } = [];

    public void SetupMasterDataBadNetworkNotification() { }

    public void InitFeatureSwitch()
    {
        if (isFeatureSwitchInitialized) return;
        isFeatureSwitchInitialized = true;
        if (FeatureSwitch.AdjustSdk.IsEnable()) adjustManager.Init();
        GpgsManager.TryAutoLogin();
        GoogleAnalyticsManager.Instance.InitFeatureSwitch();
    }

    /// <summary>The boot runs again from its beginning.</summary>
    public void ResetBootProgress()
    {
        bootManager?.InvalidateCache();
        bootManager?.Reset();
        isFeatureSwitchInitialized = false;
    }

    public override void InitWithParam(object sceneParam) => bootManager = (BootManager)sceneParam;

    protected override void OnCreate()
    {
        instance = this;
        adjustManager = Object.Add<AdjustManager>();
        var shield = Object.Add<HalvoShield>();
        shield.clearShield = new SceneObject("ClearShield", Object).Add<Shield>();
        shield.networkingShield = new SceneObject("NetworkShield", Object).Add<NetworkShield>();
        shield.loadingShield = new SceneObject("LoadingShield", Object).Add<LoadingShield>();
        var popups = Layouts.Get("Widgets/Popups/GeneralPopupManager") is { } layout
            ? SceneObject.Instantiate<GeneralPopupManager>(layout, Object)
            : Object.Add<GeneralPopupManager>();
        HalvoServiceHub.RegisterBaseSceneSceneObject(popups, Object.Add<ButtonManager>(), Object.Add<GeneralHeader>(), Object.Add<GeneralBackButton>(),
            shield, Object.Add<ComicTransition>(), Object.Add<ThumbnailDetailManager>(), new HalvoNotificationManager());
        base.OnCreate();
    }

    protected override void OnUpdate()
    {
        SyncTime.Update();
        networkLatencyWatcher.UpdatePerFrame(Time.Delta);
        bootManager?.Update();
    }
}
