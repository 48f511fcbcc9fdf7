using System.IO;
using Halvo;

namespace Tour.Stops.App;

/// <summary>The saved game cannot be opened. The title tells why, and the button tries again, as often as it takes.</summary>
public sealed class FailedStartStop : Stop
{
    FileStream? other;

    public override string Name => "failed-start";

    public override void Prepare(string dataFolder)
    {
        // Another copy seems to run, and something else lies where the saved game is to be.
        other = new FileStream(Path.Combine(dataFolder, "game.lock"), FileMode.Create, FileAccess.ReadWrite, FileShare.None);
        Directory.CreateDirectory(Path.Combine(dataFolder, "game.db"));
    }

    public override void Run(Visitor visitor)
    {
        visitor.WaitUntil(() => Visitor.IsReady("OkButton"), "the notice of another copy");
        visitor.Tap("OkButton");
        visitor.Wait(1);
        // From now on the player waits under a shield.
        visitor.Tap(568, 320);
        visitor.Wait(1);
        other!.Dispose();
        for (var attempt = 0; attempt < 2; attempt++)
        {
            visitor.WaitUntil(() => Visitor.IsSeen("OkButton"), "the reason");
            visitor.Wait(0.5f);
            visitor.Picture("reason");
            if (attempt == 1) Directory.Delete(Path.Combine(visitor.DataFolder, "game.db"));
            visitor.CloseMessage();
        }
        visitor.WaitUntil(() => Config.isServerKnown, "the own server");
        visitor.WaitUntil(() => Visitor.IsReady("AgreeButton"), "the terms of a new player");
    }
}
