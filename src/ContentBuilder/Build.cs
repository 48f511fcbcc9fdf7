using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Threading;
using System.Threading.Tasks;
using Engine;

namespace Halvo.ContentBuilder;

/// <summary>One run of the content build: its folders, its cache, and what the steps have made so far.</summary>
public sealed class Build : IDisposable
{
    /// <summary>Changes with the code of the build: part of the fingerprint of what is quickly made anew.</summary>
    public static readonly string Version = typeof(Build).Module.ModuleVersionId.ToString();

    readonly FileStream only;
    readonly ConcurrentQueue<string> errors = [];
    Dictionary<string, Asset>? drawn;

    public Build(string root)
    {
        Content = Path.Combine(root, "content");
        Output = Directory.CreateDirectory(Path.Combine(root, "artifacts/content")).FullName;
        only = WaitForOthers(Path.Combine(Output, "lock"));
        Cache = new BuildCache(Path.Combine(Output, "cache.pack"));
    }

    Build(Build whole)
    {
        (Content, Output, Cache, only, errors) = (whole.Content, whole.Output, whole.Cache, whole.only, whole.errors);
        Assets = [.. whole.Assets];
    }

    public string Content { get; }
    public string Output { get; }
    public BuildCache Cache { get; }
    public List<Asset> Assets { get; } = [];


    public IEnumerable<string> Errors => errors.Order(StringComparer.Ordinal);

    /// <summary>Runs steps side by side that only add to what is there. The result is the same as one after another.</summary>
    public void Run(IReadOnlyList<IStep> steps, Action<IStep, Build> run)
    {
        var parts = steps.Select(_ => new Build(this)).ToList();
        var known = Assets.Count;
        Task.WhenAll(steps.Zip(parts, (step, part) => Task.Factory.StartNew(() => run(step, part), TaskCreationOptions.LongRunning))).GetAwaiter().GetResult();
        foreach (var part in parts)
        {
            Assets.AddRange(part.Assets.Skip(known));
            Needed.AddRange(part.Needed);
        }
    }

    /// <summary>Names that steps have found to be asked for, and by whom.</summary>
    public List<(string Name, string Who)> Needed { get; } = [];

    /// <summary>
    /// Lets the build fail if there is no such asset: "Room/picture" built in, "faction_1/bg_home" in a bundle,
    /// "skill__/skill_1001_icon" in any bundle whose name starts like that.
    /// </summary>
    public void Need(string name, string who) => Needed.Add((name, who));

    /// <summary>Reports a fault in the content; the build goes on to find more, and fails at its end.</summary>
    public void Error(string text) => errors.Enqueue(text);

    /// <summary>Adds a file as it is.</summary>
    public void AddFile(string pack, string name, PackKind kind, string file)
    {
        var contents = File.ReadAllBytes(file);
        var key = Fingerprint.Of("file", Convert.ToHexString(System.Security.Cryptography.SHA256.HashData(contents)));
        Assets.Add(new Asset(pack, name, kind, Cache.Make(key, () => PackBlob.Compressed(contents))));
    }

    /// <summary>Takes a built-in asset over from the last build, in the place of one that is broken now. False if there was none.</summary>
    public bool KeepEarlier(string name, PackKind kind)
    {
        var pack = Path.Combine(Output, "builtin.pack");
        try
        {
            if (!File.Exists(pack)) return false;
            using var earlier = PackFile.Open(pack);
            if (earlier.Find(name) is not { } entry) return false;
            var blob = earlier.ReadBlob(entry);
            var key = Fingerprint.Of("earlier", $"{name} {entry.Size} {blob.Checksum}");
            Assets.Add(new Asset(Asset.BuiltIn, name, kind, Cache.Make(key, () => blob)));
            return true;
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            return false;
        }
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
        var path = Path.Combine(Content, folder);
        return Directory.Exists(path)
            ? Directory.EnumerateFiles(path, pattern, SearchOption.AllDirectories)
                .Select(file => (file, Path.GetRelativePath(path, file).Replace('\\', '/')))
                .Where(file => !file.Item2.Split('/').Any(part => part is "node_modules" || part.StartsWith('.')))
                .OrderBy(file => file.Item2, StringComparer.Ordinal)
            : [];
    }

    public void Dispose()
    {
        Cache.Dispose();
        only.Dispose();
    }

    /// <summary>Two builds at once would write the same files.</summary>
    static FileStream WaitForOthers(string path)
    {
        for (var tries = 0; ; tries++)
            try
            {
                return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (tries < 3000)
            {
                Thread.Sleep(100);
            }
    }
}
