using System;
using Ardun;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models;

namespace Halvo;

/// <summary>What lives as long as the game: the shared managers, the clock's step and the error policy.</summary>
public sealed partial class BaseScene : SceneRootBase
{
    static BaseScene() => EngineHost.Reset += () => instance = null;

    public static BaseScene? instance { get; private set; }

    public NetworkLatencyWatcher networkLatencyWatcher { get; } = new();

    public SoundManager? soundManager { get; set; }

    public BootManager? bootManager { get; private set; }

    public DateTime lastSceneChangedDateTime { get; set; } = DateTime.MaxValue;

    /// <summary>The root without any screen, for tests of what needs only its managers.</summary>
    public static BaseScene Start()
    {
        if (!ServiceLocator.Current.IsRegistered<SceneManager>()) HalvoServiceHub.Register();
        var root = new SceneObject(nameof(BaseScene));
        World.KeepAlive(root);
        return root.Add<BaseScene>();
    }

    public void SetupMasterDataBadNetworkNotification() { }

    public override void InitWithParam(object sceneParam) => bootManager = (BootManager)sceneParam;

    protected override void OnCreate()
    {
        instance = this;
        soundManager = new SoundManager(Object, Const.SeVoiceChannelCount) { resourceRoot = "Sound/" };
        LoadSoundVolumes(soundManager);
        var shield = Object.Add<HalvoShield>();
        shield.clearShield = new SceneObject("ClearShield", Object).Add<Shield>();
        shield.networkingShield = new SceneObject("NetworkShield", Object).Add<NetworkShield>();
        shield.loadingShield = new SceneObject("LoadingShield", Object).Add<LoadingShield>();
        var popups = Layouts.Get("Widgets/Popups/GeneralPopupManager") is { } layout
            ? SceneObject.Instantiate<GeneralPopupManager>(layout, Object)
            : Object.Add<GeneralPopupManager>();
        HalvoServiceHub.RegisterBaseSceneSceneObject(popups, Object.Add<ButtonManager>(), Object.Add<GeneralHeader>(), Object.Add<GeneralBackButton>(),
            shield, Object.Add<ComicTransition>(), Object.Add<ThumbnailDetailManager>(), new HalvoNotificationManager());
        ErrorHandlingContext.AddHandler(new HalvoServiceErrorHandler(), 10);
        base.OnCreate();
    }

    protected override void OnUpdate()
    {
        SyncTime.Update();
        soundManager?.UpdatePerFrame(Time.Delta);
        bootManager?.Update();
    }
}
