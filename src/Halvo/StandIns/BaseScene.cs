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
    static BaseScene() => EngineHost.Reset += () =>
    {
        instance = null;
        PlayedEffects.Clear();
    };

    public static BaseScene? instance { get; private set; }

    public NetworkLatencyWatcher networkLatencyWatcher { get; } = new();

    public SoundManager soundManager { get; } = new();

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

    /// <summary>Gives the channel that plays the effect.</summary>
    public static int PlaySe(string name, float volume = 1, bool loop = false, bool stopSame = true, float pitch = 1, float delay = 0)
    {
        if (name != "") PlayedEffects.Add(name);
        return int.MinValue;
    }

    public static void PlayVoice(string name, long speakerId, float volume = 1, float delay = 0) { }

    /// <summary>The names of all effects that should have been heard.</summary>
    public static List<string> PlayedEffects { get; } = [];

    public void SetupMasterDataBadNetworkNotification() { }

    public override void InitWithParam(object sceneParam) => bootManager = (BootManager)sceneParam;

    protected override void OnCreate()
    {
        instance = this;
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
        bootManager?.Update();
    }
}
