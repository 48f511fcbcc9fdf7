using System;
using System.IO;
using Engine;
using Halvo.ContentBuilder;
using Halvo.Models.Data;
using Xunit;

namespace Server.Tests;

/// <summary>The documents of the game itself, written anew from their sources.</summary>
static class ShippedContent
{
    public static readonly string Folder = Write();

    public static readonly string Master = File.ReadAllText(Path.Combine(Folder, "documents", "master.json"));

    public static ClientDataJsonResponse ReadMaster() => Json.Read<ClientDataJsonResponse>(Master)!;

    static string Write()
    {
        var root = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(root, "Halvo.slnx"))) root = Path.GetDirectoryName(root)!;
        using var build = new Build(root);
        new MasterDataStep { HasPictures = false }.Run(build);
        Assert.Empty(build.Errors);
        return build.Output;
    }
}
