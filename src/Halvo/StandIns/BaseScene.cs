using Ardun;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models;

namespace Halvo;

/// <summary>What lives as long as the game: the shared managers, the clock's step and the error policy.</summary>
public sealed class BaseScene : Component
{
    static BaseScene() => EngineHost.Reset += () => instance = null;

    public static BaseScene? instance { get; private set; }

    public NetworkLatencyWatcher networkLatencyWatcher { get; } = new();

    public SoundManager soundManager { get; } = new();

    public BootManager? bootManager { get; }

    public static BaseScene Start()
    {
        var root = new SceneObject(nameof(BaseScene));
        World.KeepAlive(root);
        return root.Add<BaseScene>();
    }

    public void SetupMasterDataBadNetworkNotification() { }

    protected override void OnCreate()
    {
        instance = this;
        var locator = ServiceLocator.Current;
        locator.Register<HalvoShield>();
        locator.Register<SceneManager>();
        locator.Register<GeneralPopupManager>();
        locator.Register<HalvoNotificationManager>();
        ErrorHandlingContext.AddHandler(new HalvoServiceErrorHandler(), 10);
    }

    protected override void OnUpdate() => SyncTime.Update();
}
