using System.IO;
using Halvo;
using Halvo.Desktop;
using Halvo.Server;

namespace Tour.Stops.App;

/// <summary>The game is running already. The second copy says so, and begins as soon as the first one has ended, with the settings that were made there.</summary>
public sealed class SecondCopyStop : Stop
{
    LocalServer? first;

    public override string Name => "second-copy";

    public override void Prepare(string dataFolder) =>
        first = LocalServer.Start(new ServerOptions { DataFolder = dataFolder, ContentFolder = Folders.Content });

    public override void Run(Visitor visitor)
    {
        visitor.WaitUntil(() => Visitor.IsReady("OkButton"), "the notice");
        visitor.Wait(0.5f);
        visitor.Picture("notice");
        // Somebody turns the music off there.
        File.WriteAllText(Path.Combine(visitor.DataFolder, "preferences.json"), """{ "hvo_sound_volume_bgm": 0 }""");
        first!.Dispose();
        visitor.WaitUntil(() => Config.isServerKnown, "the own server");
        visitor.WaitUntil(() => !Visitor.IsReady("OkButton"), "the end of the notice");
        if (BaseScene.instance!.soundManager!.bgmVolume > 0) throw new TourException("the settings are older than those of the first copy");
        visitor.Wait(1);
        visitor.TapToStart();
        visitor.WaitUntil(() => Visitor.IsReady("AgreeButton"), "the terms of a new player");
    }
}
