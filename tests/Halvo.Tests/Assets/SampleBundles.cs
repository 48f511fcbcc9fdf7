using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Security.Cryptography;
using Engine;
using Halvo.Models.Data;

namespace Halvo.Tests.Assets;

/// <summary>A content folder whose bundles are written here: pictures of noise, so that they have a size worth downloading.</summary>
sealed class SampleBundles(string folder)
{
    readonly List<ManifestData> rows = [];

    public string Folder { get; } = folder;

    public IReadOnlyList<ManifestData> Rows => rows;

    /// <param name="pictures">Paths within the bundle; each is as many pixels high and wide as <paramref name="size"/> says.</param>
    public void Add(string name, int size, params string[] pictures) => Write(name, pictures, (writer, path) =>
    {
        var pixels = new byte[size * size * 4];
        new Random(path.Length).NextBytes(pixels);
        writer.Add(path, PackKind.Picture, PackBlob.Plain(pixels), new PictureInfo(size, size));
    });

    public void AddFile(string name, string file, PackKind kind, byte[] contents) => Write(name, [file], (writer, path) => writer.Add(path, kind, PackBlob.Plain(contents)));

    void Write(string name, string[] assets, Action<PackWriter, string> write)
    {
        var path = FileOf(name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using (var writer = new PackWriter(path))
        {
            foreach (var asset in assets) write(writer, $"{name}.ab/{asset}");
            writer.Finish();
        }
        var bytes = File.ReadAllBytes(path);
        rows.Add(new ManifestData
        {
            name = name, version = Convert.ToHexStringLower(MD5.HashData(bytes)), size = bytes.Length,
            assetNames = [.. assets.Select(asset => $"{name}.ab/{asset}")],
        });
    }

    /// <summary>Flips a byte of the file that the server sends.</summary>
    public void Damage(string name)
    {
        var bytes = File.ReadAllBytes(FileOf(name));
        bytes[bytes.Length / 2] ^= 1;
        File.WriteAllBytes(FileOf(name), bytes);
    }

    /// <summary>The documents that a server starts with; those of the world come from another folder.</summary>
    public void WriteDocuments(string others)
    {
        var documents = Directory.CreateDirectory(Path.Combine(Folder, "documents")).FullName;
        foreach (var name in new[] { "master.json", "world.json" }) File.Copy(Path.Combine(others, "documents", name), Path.Combine(documents, name));
        File.WriteAllBytes(Path.Combine(documents, "bundles.json"), Json.WriteBytes(new ManifestJsonResponse { version = 3, manifests = rows }));
    }

    string FileOf(string name) => Path.Combine(Folder, "bundles", name + ".ab");
}
