/*
 * Opens three of the developers' small windows in turn, for the channel, the battery and the
 * reactions, and sets something going in them.
 */
using Halvo;

namespace Tour.Stops.Developer;

/// <summary>Small windows: the pushed channel, the battery, what people shout.</summary>
public sealed class DeveloperWindowsStop : Stop
{
    public override string Name => "developer-windows";

    public override void Run(Visitor visitor)
    {
        visitor.OpenDeveloper();
        visitor.TapControl("状態", "通信");
        var channel = HalvoMultiplayerServiceManager.Instance.ConnectAsync();
        // The task is polled, not blocked on, so the game goes on stepping while the channel
        // connects.
        visitor.WaitUntil(() => channel.IsCompleted, "the channel opens");
        visitor.Wait(0.2f);
        visitor.Picture("channel");
        visitor.TapControl("Ｘ", "状態", "電池", "記録");
        visitor.Wait(5);
        visitor.Picture("battery");
        visitor.TapControl("Ｘ", "状態", "リアクション");
        visitor.Wait(0.2f);
        visitor.TapControl("鳴らす");
    }
}
