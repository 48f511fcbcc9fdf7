using System.IO;
using System.Linq;
using Ardun.Util;
using Engine;
using Halvo;

namespace Tour.Stops.App;

/// <summary>The own server cannot start. The title tells why, and the button tries again, as often as it takes.</summary>
public sealed class FailedStartStop : Stop
{
    FileStream? other;

    public override string Name => "failed-start";

    /// <summary>Another copy seems to run.</summary>
    public override void Prepare(string dataFolder) =>
        other = new FileStream(Path.Combine(dataFolder, "game.lock"), FileMode.Create, FileAccess.ReadWrite, FileShare.None);

    public override void Run(Visitor visitor)
    {
        visitor.WaitUntil(() => Visitor.IsReady("OkButton"), "the notice of another copy");
        visitor.Tap("OkButton");
        visitor.Wait(1);
        // From now on the player waits under a shield.
        visitor.TapToStart();
        visitor.Wait(1);
        var (settings, log) = (Path.Combine(visitor.DataFolder, SecretSettings.FileName), Path.Combine(visitor.DataFolder, "log.txt"));
        var whole = File.ReadAllBytes(settings);
        File.WriteAllText(settings, "{");
        other!.Dispose();
        for (var attempt = 1; attempt <= 2; attempt++)
        {
            visitor.WaitUntil(() => Visitor.IsSeen("OkButton"), "the reason");
            visitor.Wait(0.5f);
            visitor.Picture($"reason-{attempt}");
            // The player is sent to the log only when the reason stands there.
            var isSentThere = World.Find<GeneralPopup>()!.Object.GetAllBelow<Text>().Any(text => text.Value.Contains("log.txt"));
            if (isSentThere != File.Exists(log)) throw new TourException("the notice tells of a log that could not be written, or hides the one there is");
            if (attempt == 1)
            {
                File.Delete(log);
                Directory.CreateDirectory(log);
            }
            else File.WriteAllBytes(settings, whole);
            visitor.CloseMessage();
        }
        visitor.WaitUntil(() => Config.isServerKnown, "the own server");
        visitor.WaitUntil(() => Visitor.IsReady("AgreeButton"), "the terms of a new player");
    }
}
