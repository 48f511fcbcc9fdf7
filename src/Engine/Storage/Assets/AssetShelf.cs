using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Threading.Tasks;

namespace Engine;

/// <summary>The assets of one pack, by every name under which they may be asked for, and the objects made of them so far.</summary>
sealed class AssetShelf : IDisposable
{
    readonly Dictionary<string, List<AssetSource>> names = new(StringComparer.Ordinal);
    readonly List<AssetSource> sources = [];
    readonly Dictionary<(AssetSource, Type), EngineObject> loaded = [];
    readonly Dictionary<EngineObject, (AssetSource, Type)> keys = new(ReferenceEqualityComparer.Instance);
    readonly Dictionary<(AssetSource, Type), Request<EngineObject>> running = [];
    readonly HashSet<(AssetSource, Type)> broken = [];
    readonly ConcurrentDictionary<(AssetSource, Type), Task<object?>> ahead = [];
    readonly TexturePage?[] pages;
    bool closed;

    public AssetShelf(PackFile pack, bool downloaded)
    {
        Pack = pack;
        IsDownloaded = downloaded;
        pages = new TexturePage?[pack.Pages.Count];
        foreach (var entry in pack.Entries)
        {
            if (entry.Kind != PackKind.Sheet) Add(entry, entry.Path);
            foreach (var part in entry.Parts) Add(part, $"{WithoutExtension(entry.Path)}/{part.Path}", entry.Path);
        }
    }

    public PackFile Pack { get; }

    public bool IsDownloaded { get; }

    public IEnumerable<string> Paths => Pack.Entries.Select(entry => entry.Path);

    /// <summary>The first asset of this name that can be had as this type.</summary>
    public AssetSource? Find(Type type, string name)
    {
        foreach (var source in names.GetValueOrDefault(name) ?? [])
            if (AssetKinds.Find(type, source.Kind) != null) return source;
        return null;
    }

    /// <summary>Everything of this type that the test lets through, in stored order.</summary>
    public IEnumerable<AssetSource> FindAll(Type type, Func<AssetSource, bool> belongs) =>
        sources.Where(source => belongs(source) && AssetKinds.Find(type, source.Kind) != null);

    /// <summary>All that answers to the name: the parts of a sheet, or a single asset.</summary>
    public IEnumerable<AssetSource> FindParts(Type type, string name) =>
        (names.GetValueOrDefault(name) ?? []).Where(source => AssetKinds.Find(type, source.Kind) != null);

    public EngineObject? Load(Type type, string name) => Find(type, name) is { } source ? Load(type, source) : null;

    public EngineObject? Load(Type type, AssetSource source)
    {
        if (Loaded(source, type) is { } known) return known;
        if (broken.Contains((source, type))) return null;
        try
        {
            var loader = AssetKinds.Find(type, source.Kind)!;
            return Keep(source, type, loader.Make(source, Read(source, type, loader)));
        }
        catch (Exception error)
        {
            Report(source, type, error);
            return null;
        }
    }

    /// <summary>Everything that answers to the name.</summary>
    public IEnumerable<AssetSource> FindAll(string name) => names.GetValueOrDefault(name) ?? [];

    /// <summary>Does the slow part now for a <see cref="Load(Type, AssetSource)"/> that will come. May be called from any thread.</summary>
    public void ReadAhead(Type type, AssetSource source)
    {
        if (AssetKinds.Find(type, source.Kind) is { } loader) ahead.GetOrAdd((source, type), _ => Task.Run(() => Ready(loader.Read(source), isWanted: true)));
    }

    /// <summary>Whoever does not want to wait for a picture may show it as soon as it is there.</summary>
    static object? Ready(object? data, bool isWanted)
    {
        (data as TexturePage)?.ReadAhead(isWanted);
        return data;
    }

    object? Read(AssetSource source, Type type, AssetKinds.Loader loader) =>
        ahead.TryRemove((source, type), out var begun) ? begun.GetAwaiter().GetResult() : loader.Read(source);

    /// <summary>The slow part on a worker. Several who ask for the same asset share one request.</summary>
    public Request<EngineObject> LoadAsync(Type type, AssetSource source)
    {
        if (Loaded(source, type) is { } known) return Request<EngineObject>.Finished(known);
        if (broken.Contains((source, type))) return Request<EngineObject>.Finished(null);
        if (running.TryGetValue((source, type), out var same)) return same;
        var request = running[(source, type)] = new Request<EngineObject>();
        var loader = AssetKinds.Find(type, source.Kind)!;
        Task.Run(() =>
        {
            object? data = null;
            Exception? failure = null;
            try
            {
                data = Ready(Read(source, type, loader), isWanted: false);
            }
            catch (Exception error)
            {
                failure = error;
            }
            MainThread.Post(() => Finish(type, source, request, loader, data, failure));
        });
        return request;
    }

    void Finish(Type type, AssetSource source, Request<EngineObject> request, AssetKinds.Loader loader, object? data, Exception? failure)
    {
        running.Remove((source, type));
        EngineObject? result = null;
        try
        {
            if (failure == null) result = Loaded(source, type) ?? Keep(source, type, loader.Make(source, data));
            else if (!closed) Report(source, type, failure);
        }
        catch (Exception error)
        {
            // Whoever closed the pack meanwhile does not wait for this any more.
            if (!closed) Report(source, type, error);
        }
        request.Complete(result);
    }

    /// <summary>Once for each asset: it is not tried again.</summary>
    void Report(AssetSource source, Type type, Exception error)
    {
        broken.Add((source, type));
        // The next one to open this bundle fetches it anew.
        if (IsDownloaded && error is InvalidDataException) BundleCache.Delete(Pack.FilePath);
        Log.Exception(new InvalidDataException($"{source} cannot be loaded: {error.Message}", error));
    }

    public EngineObject? Loaded(AssetSource source, Type type)
    {
        if (!loaded.TryGetValue((source, type), out var known) || known.IsGone()) return null;
        return known;
    }

    public EngineObject? Keep(AssetSource source, Type type, EngineObject? asset)
    {
        if (asset == null) return null;
        if (loaded.TryGetValue((source, type), out var before)) keys.Remove(before);
        (loaded[(source, type)], keys[asset]) = (asset, (source, type));
        return asset;
    }

    /// <summary>Takes away this one object. False if it is none of this shelf.</summary>
    public bool Unload(EngineObject asset)
    {
        if (!keys.TryGetValue(asset, out var key)) return false;
        if (asset is PictureTexture texture)
        {
            texture.Wanted = false;
            texture.DestroyUnused();
            if (!texture.IsGone()) return true;
        }
        else asset.Destroy();
        loaded.Remove(key);
        keys.Remove(asset);
        return true;
    }

    /// <summary>Gives up its hold on all objects and returns a way to take back those that are still used.</summary>
    public IEnumerable<((AssetSource, Type) Key, WeakReference Asset)> LetGo()
    {
        ahead.Clear();
        var held = new List<((AssetSource, Type), WeakReference)>();
        foreach (var (key, asset) in loaded.ToArray())
        {
            if ((asset.HideFlags & HideFlags.NotUnloaded) != 0) continue;
            held.Add((key, new WeakReference(asset)));
            loaded.Remove(key);
            keys.Remove(asset);
        }
        return held;
    }

    /// <summary>A shared page of pictures, read when it is first needed.</summary>
    public TexturePage Page(int index)
    {
        lock (Pack.Pages[index])
        {
            if (pages[index] is { Retired: false } page) return page;
            return pages[index] = PictureKinds.ReadPage(Pack, Pack.Pages[index], IsDownloaded);
        }
    }

    public void DestroyAll()
    {
        foreach (var asset in loaded.Values.ToArray()) asset.Destroy();
        loaded.Clear();
        keys.Clear();
    }

    public void Dispose()
    {
        closed = true;
        Pack.Dispose();
    }

    void Add(PackEntry entry, string path, string? sheet = null)
    {
        var source = new AssetSource(this, entry, path, sources.Count);
        sources.Add(source);
        foreach (var whole in sheet == null ? [path] : new[] { path, sheet })
        {
            Name(WithoutExtension(whole), source);
            if (!IsDownloaded) continue;
            Name(whole, source);
            Name(Path.GetFileName(whole), source);
            Name(Path.GetFileNameWithoutExtension(whole), source);
        }
    }

    void Name(string name, AssetSource source)
    {
        if (!names.TryGetValue(name, out var list)) names[name] = list = [];
        if (!list.Contains(source)) list.Add(source);
    }

    static string WithoutExtension(string path) => path[..^Path.GetExtension(path).Length];
}
