using Engine;

namespace Halvo;

/// <summary>Opens and closes the pushed channel by hand, with buttons that it declares to the developers' overlay.</summary>
public sealed class DebugSocketTestScene : DeveloperScene
{
    static readonly string[] connected = ["status\nFalse", "status\nTrue"];

    protected override void Init()
    {
        base.Init();
        HalvoMultiplayerServiceManager.Instance.SetCloseDelegate(static (_, _) => Log.Info("接続切れた"), nameof(DebugSocketTestScene));
    }

    protected override void Format()
    {
        base.Format();
        HalvoMultiplayerServiceManager.Instance.RemoveCloseDelegate(nameof(DebugSocketTestScene));
    }

    public override void OnHUD()
    {
        var channel = HalvoMultiplayerServiceManager.Instance;
        SceneHUD.BeginGroup(connected[channel.isConnected ? 1 : 0]);
        SceneHUD.Button(Device.Reachability switch
        {
            Reachability.LocalNetwork => "通信状況\nWI-FIなど",
            Reachability.Mobile => "通信状況\nキャリア",
            _ => "通信状況\n切断",
        });
        if (SceneHUD.Button("connect")) channel.ConnectAsync().OnCompleted(static connect => Log.Info($"connect:{connect.Success}"));
        if (SceneHUD.Button("disconnect")) channel.DisconnectAsync().OnCompleted(static disconnect => Log.Info($"disconnect:{disconnect.Success}"));
        SceneHUD.EndGroup();
    }

    /// <summary>The common back button would lie below the buttons.</summary>
    [Layout] void OnClickBack() => sceneManager.BackScene();
}
