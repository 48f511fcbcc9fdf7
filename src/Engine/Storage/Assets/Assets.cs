using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// The assets that came with the program, by path without extension. What does not exist is null, never an exception.
/// Types: <see cref="Sprite"/>, <see cref="Texture"/>, <see cref="Material"/> by the name of its shader, <see cref="TextAsset"/>, <see cref="Template"/> or the class of a template's component,
/// and whatever <see cref="AssetKinds"/> knows.
/// </summary>
public static class Assets
{
    const string FileName = "builtin.pack";

    static AssetShelf? shelf;
    static Foresight? foresight;

    /// <summary>Where a page that is just being read finds its own pictures.</summary>
    internal static AssetShelf? Near { get; set; }

    public static T? Load<T>(string path) where T : EngineObject => (T?)Load(typeof(T), path);

    public static EngineObject? Load(Type type, string path)
    {
        if (type == typeof(SpriteArray)) return Group(path, sprites => new SpriteArray(Path.GetFileName(path), sprites));
        if (type == typeof(SpriteDictionary)) return Group(path, sprites => new SpriteDictionary(Path.GetFileName(path), sprites));
        if (typeof(Component).IsAssignableFrom(type)) return ((Template?)Load(typeof(Template), path))?.Prototype.Get(type);
        if (type == typeof(Material)) return Shader.Find(path)?.Material;
        if (type == typeof(Template) && Layouts.Get(path) is { } layout) return layout;
        if ((Near?.Load(type, path) ?? shelf?.Load(type, path)) is { } found) return found;
        if (!Exists(type, path)) Log.Miss($"{type.Name} {path}");
        return null;
    }

    /// <summary>Will be wanted soon: a layout or screen with all that it shows, or a single asset. Reading begins on other threads.</summary>
    public static void Foresee(string name) => foresight?.Begin(name);

    /// <summary>Whether such an asset is there, be it damaged or not.</summary>
    internal static bool Exists(Type type, string path) => (Near?.Find(type, path) ?? shelf?.Find(type, path)) != null;

    /// <summary>Done at once if the asset is loaded already.</summary>
    public static Request<T> LoadAsync<T>(string path) where T : EngineObject
    {
        if (shelf?.Find(typeof(T), path) is not { } source) return Request<T>.Finished(Load<T>(path));
        return Follow<T>(shelf.LoadAsync(typeof(T), source));
    }

    public static Request<EngineObject> LoadAsync(Type type, string path) =>
        shelf?.Find(type, path) is { } source ? shelf.LoadAsync(type, source) : Request<EngineObject>.Finished(Load(type, path));

    /// <summary>All of a folder with everything below it, or of a sheet, in stored order.</summary>
    public static IReadOnlyList<T> LoadAll<T>(string path) where T : EngineObject => [.. LoadAll(typeof(T), path).Cast<T>()];

    public static IReadOnlyList<EngineObject> LoadAll(Type type, string path)
    {
        if (shelf == null) return [];
        var found = shelf.FindParts(type, path.TrimEnd('/')).ToList();
        if (found.Count == 0) found = [.. shelf.FindAll(type, source => path.Length == 0 || source.Path.StartsWith(path.TrimEnd('/') + "/", StringComparison.Ordinal))];
        return [.. found.Select(source => shelf.Load(type, source)).OfType<EngineObject>()];
    }

    /// <summary>Frees this object only, and never what others still use: a sprite's texture goes with its last sprite.</summary>
    public static void Unload(EngineObject asset)
    {
        if (asset.IsGone() || shelf?.Unload(asset) == true || Bundle.All.Any(bundle => bundle.Shelf.Unload(asset))) return;
        if (asset is not (SceneObject or Component or Template)) asset.Destroy();
    }

    /// <summary>Forgets every asset that nothing in the program refers to any more. Runs in the next frame and takes a full garbage collection.</summary>
    public static Request ReleaseUnused()
    {
        var request = new Request();
        MainThread.Post(() =>
        {
            var held = LetGo();
            GC.Collect();
            foreach (var (key, asset) in held)
                if (asset.Target is EngineObject used && !used.IsGone()) key.Item1.Shelf.Keep(key.Item1, key.Item2, used);
            request.Complete();
        });
        return request;
    }

    /// <summary>Why the program has no assets of its own, readable for the player; null when all is well.</summary>
    public static string? Problem { get; private set; }

    /// <summary>Opens the pack in the content folder; without one there are no assets.</summary>
    internal static void Open(string folder)
    {
        Close();
        Problem = null;
        if (folder.Length == 0) return;
        var file = Path.Combine(folder, FileName);
        try
        {
            if (File.Exists(file)) shelf = new AssetShelf(PackFile.Open(file), downloaded: false);
            else Problem = $"The asset file {file} is missing.";
        }
        catch (Exception error) when (error is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            Problem = error.Message;
            Log.Error(Problem);
        }
        if (shelf == null) return;
        foresight = new Foresight(shelf);
        LayoutValues.LoadAsset = Load;
        LayoutValues.LoadAssets = LoadAll;
    }

    internal static void Close()
    {
        shelf?.Dispose();
        (shelf, foresight, Near) = (null, null, null);
        (LayoutValues.LoadAsset, LayoutValues.LoadAssets) = (null, null);
    }

    /// <summary>A request for the wanted type that ends with the shared one.</summary>
    internal static Request<T> Follow<T>(Request<EngineObject> shared) where T : EngineObject
    {
        if (shared.Done) return Request<T>.Finished(shared.Result as T);
        var request = new Request<T>();
        shared.Completed += _ => request.Complete(shared.Result as T);
        return request;
    }

    // The lists of objects live in a method of their own, so that no forgotten local keeps an asset alive.
    [MethodImpl(MethodImplOptions.NoInlining)]
    static List<((AssetSource, Type), WeakReference)> LetGo()
    {
        var held = new List<((AssetSource, Type), WeakReference)>();
        if (shelf != null) held.AddRange(shelf.LetGo());
        foreach (var bundle in Bundle.All) held.AddRange(bundle.Shelf.LetGo());
        return held;
    }

    static EngineObject? Group(string path, Func<IReadOnlyList<Sprite>, EngineObject> make)
    {
        var sprites = LoadAll<Sprite>(path);
        return sprites.Count == 0 ? null : make(sprites);
    }
}
