using System;
using System.IO;
using System.Linq;
using Engine;
using Halvo.ContentBuilder;
using Halvo.Models.Data;

namespace Halvo.Tests.Model;

/// <summary>The game's own documents, written from their sources once for all tests.</summary>
static class GameContent
{
    public static readonly Draft Draft = MasterDataWriter.Write(Directory.EnumerateFiles(Sources, "*.txt", SearchOption.AllDirectories)
        .Order(StringComparer.Ordinal).Select(file => (file, Path.GetRelativePath(Sources, file).Replace('\\', '/'))));

    public static readonly string Document = Json.Write(Draft.Document);

    static readonly Lazy<string> folder = new(Save);

    /// <summary>For a server.</summary>
    public static string Folder => folder.Value;

    static string Sources
    {
        get
        {
            var place = new DirectoryInfo(AppContext.BaseDirectory);
            while (!File.Exists(Path.Combine(place.FullName, "Halvo.slnx"))) place = place.Parent!;
            return Path.Combine(place.FullName, "content/masterdata");
        }
    }

    public static ClientDataJsonResponse Read() => Json.Read<ClientDataJsonResponse>(Document)!;

    static string Save()
    {
        var folder = Directory.CreateTempSubdirectory("halvo-test-content-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);
        var documents = Directory.CreateDirectory(Path.Combine(folder, "documents")).FullName;
        File.WriteAllText(Path.Combine(documents, "master.json"), Document);
        File.WriteAllBytes(Path.Combine(documents, "world.json"), Json.WriteBytes(Draft.World));
        return folder;
    }
}
