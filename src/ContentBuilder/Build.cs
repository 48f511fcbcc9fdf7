using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Engine;

namespace Halvo.ContentBuilder;

/// <summary>One run of the content build: its folders, its cache, and what the steps have made so far.</summary>
public sealed class Build(string root) : IDisposable
{
    /// <summary>Changes with the code of the build: part of the fingerprint of what is quickly made anew.</summary>
    public static readonly string Version = typeof(Build).Module.ModuleVersionId.ToString();

    readonly ConcurrentQueue<string> errors = new();
    readonly ConcurrentQueue<string> warnings = new();
    Dictionary<string, Asset>? drawn;

    public string Root { get; } = root;
    public string Content { get; } = Path.Combine(root, "content");
    public string Output { get; } = Directory.CreateDirectory(Path.Combine(root, "artifacts/content")).FullName;
    public BuildCache Cache { get; } = new(Path.Combine(root, "artifacts/content/cache.pack"));
    public List<Asset> Assets { get; } = [];

    public IEnumerable<string> Errors => errors.Order(StringComparer.Ordinal);
    public IEnumerable<string> Warnings => warnings.Order(StringComparer.Ordinal);

    /// <summary>Reports a fault in the content; the build goes on to find more, and fails at its end.</summary>
    public void Error(string text) => errors.Enqueue(text);

    public void Warn(string text) => warnings.Enqueue(text);

    /// <summary>Adds a file as it is.</summary>
    public void AddFile(string pack, string name, PackKind kind, string file)
    {
        byte[] contents = File.ReadAllBytes(file);
        string key = Fingerprint.Of("file", Convert.ToHexString(System.Security.Cryptography.SHA256.HashData(contents)));
        Assets.Add(new Asset(pack, name, kind, Cache.Make(key, () => PackBlob.Compressed(contents))));
    }

    /// <summary>
    /// Puts a drawing that has no place of its own into a pack under a name that the data asks for:
    /// Deliver("skill__all", "skill_1001_icon", "attack/punch"). False when there is no such drawing.
    /// </summary>
    public bool Deliver(string pack, string name, string drawing)
    {
        drawn ??= Assets.Where(asset => asset.Pack == Asset.Drawn).ToDictionary(asset => Path.ChangeExtension(asset.Name, null));
        if (!drawn.TryGetValue(drawing, out var found))
            return false;
        Assets.Add(found with { Pack = pack, Name = name + Path.GetExtension(found.Name) });
        return true;
    }

    /// <summary>Files of a folder of content/, with their paths below it; an absent folder has none.</summary>
    public IEnumerable<(string File, string Name)> Files(string folder, string pattern = "*")
    {
        string path = Path.Combine(Content, folder);
        return Directory.Exists(path)
            ? Directory.EnumerateFiles(path, pattern, SearchOption.AllDirectories)
                .Select(file => (file, Path.GetRelativePath(path, file).Replace('\\', '/')))
                .Where(file => !file.Item2.Split('/').Any(part => part is "node_modules" || part.StartsWith('.')))
                .OrderBy(file => file.Item2, StringComparer.Ordinal)
            : [];
    }

    public void Dispose() => Cache.Dispose();
}
