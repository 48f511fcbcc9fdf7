using System;
using System.IO;
using System.Linq;
using Halvo.Desktop;
using Halvo.Server;

namespace Tour.Stops.App;

/// <summary>An older copy of the program meets a newer saved game. It says so as often as the player tries, and leaves the game as it is.</summary>
public sealed class NewerGameStop : Stop
{
    byte[] game = [];

    public override string Name => "newer-game";

    public override void Prepare(string dataFolder)
    {
        using (var newer = LocalServer.Start(new ServerOptions { DataFolder = dataFolder, ContentFolder = Folders.Content })) newer.World.Meta.Set("schema", SchemaSteps.Latest + 1);
        game = File.ReadAllBytes(Path.Combine(dataFolder, SaveFile.Name));
    }

    public override void Run(Visitor visitor)
    {
        for (var attempt = 0; attempt < 2; attempt++)
        {
            visitor.WaitUntil(() => Visitor.IsSeen("OkButton"), "the reason");
            visitor.Wait(0.5f);
            visitor.Picture("reason");
            visitor.CloseMessage();
        }
        if (!File.ReadAllBytes(Path.Combine(visitor.DataFolder, SaveFile.Name)).SequenceEqual(game)) throw new TourException("the newer game is not what it was");
        // A pattern that ends in ".*" would also find the game itself.
        if (Directory.GetFiles(visitor.DataFolder).Any(static file => Path.GetFileName(file).StartsWith(SaveFile.Name + ".", StringComparison.Ordinal))) throw new TourException("the newer game was put aside");
    }
}
