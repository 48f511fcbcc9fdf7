using System;
using System.IO;
using Ardun.Util;

namespace Tour.Stops.App;

/// <summary>A saved game that cannot be read, while the device still holds the token of its account: the player starts anew.</summary>
public sealed class LostGameStop : Stop
{
    public override string Name => "lost-game";

    public override void Prepare(string dataFolder)
    {
        File.WriteAllText(Path.Combine(dataFolder, "game.db"), "not a saved game any more");
        // The compressed format by hand: a masked length, and one block that packs nothing.
        var token = BitConverter.GetBytes(4 ^ SecretSettings.LoadOrCreate(dataFolder).LengthMask);
        var documents = Directory.CreateDirectory(Path.Combine(dataFolder, "Documents")).FullName;
        File.WriteAllBytes(Path.Combine(documents, "oc_token.dat"), [.. token, 4 << 4, .. "lost"u8]);
    }

    public override void Run(Visitor visitor)
    {
        visitor.SkipToTitle();
        visitor.WaitUntil(() => Visitor.IsReady("OkButton"), "the notice");
        visitor.Wait(0.5f);
        visitor.Picture("notice");
        visitor.Tap("OkButton");
        visitor.Wait(0.5f);
        visitor.TapToStart();
        visitor.WaitUntil(() => Visitor.IsReady("AgreeButton"), "the terms of a new player");
    }
}
