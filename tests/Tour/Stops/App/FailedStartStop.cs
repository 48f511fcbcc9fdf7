using System.IO;
using Halvo;

namespace Tour.Stops.App;

/// <summary>The saved game cannot be opened. The title tells why, and the button tries again, as often as it takes.</summary>
public sealed class FailedStartStop : Stop
{
    public override string Name => "failed-start";

    /// <summary>Something else lies where the saved game is to be.</summary>
    public override void Prepare(string dataFolder) => Directory.CreateDirectory(Path.Combine(dataFolder, "game.db"));

    public override void Run(Visitor visitor)
    {
        visitor.WaitUntil(() => Visitor.IsReady("OkButton"), "the reason");
        visitor.Wait(0.5f);
        visitor.Picture("reason");
        visitor.Tap("OkButton");
        visitor.WaitUntil(() => !Visitor.IsReady("OkButton"), "the next attempt");
        // Whoever starts to play meanwhile is told again, and does not wait for ever.
        visitor.Tap(568, 320);
        visitor.WaitUntil(() => Visitor.IsReady("OkButton"), "the reason again");
        visitor.Picture("again");
        Directory.Delete(Path.Combine(visitor.DataFolder, "game.db"));
        visitor.Tap("OkButton");
        visitor.WaitUntil(() => Config.isServerKnown, "the own server");
        visitor.Wait(1);
        visitor.Tap(568, 320);
        visitor.WaitUntil(() => Visitor.IsReady("AgreeButton"), "the terms of a new player");
    }
}
