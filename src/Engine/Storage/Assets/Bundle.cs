using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;

namespace Engine;

/// <summary>
/// A downloadable file of assets. A name may be the whole listed path ("faces.ab/npc_3/base.png"), the file name, or the file name without its last extension.
/// </summary>
public sealed class Bundle : EngineObject
{
    static readonly List<Bundle> all = [];

    Bundle(string name, AssetShelf shelf)
    {
        Name = name;
        Shelf = shelf;
        HideFlags = HideFlags.NotUnloaded;
        all.Add(this);
    }

    public static IReadOnlyList<Bundle> All => all;

    /// <summary>Everything inside, as listed.</summary>
    public IEnumerable<string> AssetNames => Shelf.Paths;

    internal AssetShelf Shelf { get; }

    /// <summary>Opens a bundle file. A damaged one is an <see cref="InvalidDataException"/>.</summary>
    public static Bundle Open(string file, string? name = null) =>
        new(name ?? Path.GetFileNameWithoutExtension(file), new AssetShelf(PackFile.Open(file), downloaded: true));

    public T? Load<T>(string name) where T : EngineObject => (T?)Load(typeof(T), name);

    public EngineObject? Load(Type type, string name) => Find(type, name) is { } source ? Shelf.Load(type, source) : null;

    public Request<T> LoadAsync<T>(string name) where T : EngineObject =>
        Find(typeof(T), name) is { } source ? Assets.Follow<T>(Shelf.LoadAsync(typeof(T), source)) : Request<T>.Finished(null);

    /// <summary>The asset with its sub-assets: all pictures of a sheet in their order.</summary>
    public IReadOnlyList<T> LoadParts<T>(string name) where T : EngineObject => LoadEach<T>(Shelf.FindParts(typeof(T), name));

    public Request<IReadOnlyList<T>> LoadPartsAsync<T>(string name) where T : EngineObject => LoadEachAsync<T>(Shelf.FindParts(typeof(T), name));

    /// <summary>Every asset of the type, in stored order.</summary>
    public IReadOnlyList<T> LoadAll<T>() where T : EngineObject => LoadEach<T>(Shelf.FindAll(typeof(T), _ => true));

    public Request<IReadOnlyList<T>> LoadAllAsync<T>() where T : EngineObject => LoadEachAsync<T>(Shelf.FindAll(typeof(T), _ => true));

    /// <summary>Closes the bundle. Its objects stay usable unless they are destroyed with it.</summary>
    public void Unload(bool destroyAssets)
    {
        if (this.IsGone()) return;
        all.Remove(this);
        if (destroyAssets) Shelf.DestroyAll();
        Shelf.Dispose();
        MarkGone();
    }

    public static void UnloadAll(bool destroyAssets)
    {
        foreach (var bundle in all.ToArray()) bundle.Unload(destroyAssets);
    }

    public override void Destroy() => Unload(destroyAssets: false);

    AssetSource? Find(Type type, string name)
    {
        var found = Shelf.Find(type, name);
        if (found == null) Log.Miss($"{type.Name} {name} of {Name}");
        return found;
    }

    IReadOnlyList<T> LoadEach<T>(IEnumerable<AssetSource> sources) where T : EngineObject =>
        [.. sources.Select(source => Shelf.Load(typeof(T), source)).OfType<T>()];

    Request<IReadOnlyList<T>> LoadEachAsync<T>(IEnumerable<AssetSource> sources) where T : EngineObject
    {
        var loads = sources.Select(source => Shelf.LoadAsync(typeof(T), source)).ToArray();
        var request = new Request<IReadOnlyList<T>>();
        var left = loads.Length;
        void Count(Request? _)
        {
            request.Progress = 1 - left / (loads.Length + 1f);
            if (left-- > 0) return;
            request.Complete([.. loads.Select(load => load.Result).OfType<T>()]);
        }
        foreach (var load in loads) load.Completed += Count;
        Count(null);
        return request;
    }
}
