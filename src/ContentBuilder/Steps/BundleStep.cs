using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Security.Cryptography;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Threading.Tasks;
using Engine;

namespace Halvo.ContentBuilder;

/// <summary>Writes the downloadable bundles, and documents/bundles.json with a row for each.</summary>
public sealed class BundleStep : IStep
{
    /// <summary>The file extension of bundles, which also marks the start of an asset's name in the list.</summary>
    public const string Suffix = ".ab";

    static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web)
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        WriteIndented = true,
    };

    sealed record Row(string Name, string Version, long Size, IReadOnlyList<string> AssetNames);

    public string Name => "bundles";

    public void Run(Build build)
    {
        var folder = Directory.CreateDirectory(Path.Combine(build.Output, "bundles")).FullName;
        var bundles = build.Assets.Where(asset => asset.Pack is not (Asset.BuiltIn or Asset.Drawn)).GroupBy(asset => asset.Pack)
            .OrderBy(bundle => bundle.Key, StringComparer.Ordinal).ToList();
        RemoveOthers(folder, bundles.Select(bundle => bundle.Key));

        var rows = new Row[bundles.Count];
        Parallel.For(0, rows.Length, i => rows[i] = Write(build, folder, bundles[i].Key, bundles[i]));

        var print = Fingerprint.Of([.. rows.Select(row => $"{row.Name} {row.Version}")]);
        // Small enough that the server can multiply it by 1000
        var version = (int)(Convert.ToUInt32(print[..8], 16) % 2_000_000) + 1;
        var document = JsonSerializer.Serialize(new { version, manifests = rows }, Format);
        Files.WriteAtomic(Path.Combine(Directory.CreateDirectory(Path.Combine(build.Output, "documents")).FullName, "bundles.json"), document);
    }

    static Row Write(Build build, string folder, string name, IEnumerable<Asset> assets)
    {
        var listed = assets.Select(asset => asset with { Name = $"{name}{Suffix}/{asset.Name}" }).ToList();
        var file = Path.Combine(folder, name + Suffix);
        PackBuilder.Write(build, file, listed, company: null);
        using var stream = File.OpenRead(file);
        return new Row(name, Convert.ToHexStringLower(MD5.HashData(stream)), stream.Length,
            [.. listed.Select(asset => asset.Sheet ?? asset.Name).Distinct()]);
    }

    static void RemoveOthers(string folder, IEnumerable<string> names)
    {
        var wanted = names.ToHashSet();
        foreach (var file in Directory.GetFiles(folder))
            if (!wanted.Contains(Path.GetFileName(file).Split('.')[0]))
                File.Delete(file);
    }
}
