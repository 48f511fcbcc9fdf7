using Halvo;

namespace Tour.Stops.Developer;

/// <summary>Buttons that a screen declares, here to open the pushed channel.</summary>
public sealed class DeveloperSocketStop : Stop
{
    public override string Name => "developer-socket";

    public override void Run(Visitor visitor)
    {
        visitor.OpenDeveloper();
        var channel = HalvoMultiplayerServiceManager.Instance;
        visitor.TapControl("画面", "ソケット");
        visitor.Await<DebugSocketTestScene>();
        visitor.WaitForScreen();
        Press("connect");
        visitor.WaitUntil(() => channel.isConnected, "the channel opens");
        Press("disconnect");
        visitor.WaitUntil(() => !channel.isConnected, "the channel closes");
        Press("connect");
        visitor.WaitUntil(() => channel.isConnected, "the channel opens again");
        visitor.TapControl("status");
        visitor.Wait(0.5f);

        // The group bears the state as its name: when that changes, it is folded.
        void Press(string label)
        {
            visitor.Wait(0.2f);
            visitor.TapControl("status", label);
        }
    }
}
