using System;
using System.Collections.Generic;
using Ardun.Threading;
using Engine;

namespace Ardun.Assets.Legacy;

/// <summary>Named managers that load built-in assets and share results if they are told to. What lies in bundles comes from <see cref="Assets.AssetManager"/>.</summary>
public sealed class AssetManager : IDisposable
{
    public const string DefaultManagerName = "<default>";

    static readonly Dictionary<string, AssetManager> Managers = [];

    readonly Dictionary<AssetKey, AssetCacheEntry> cache = [];
    readonly Dictionary<AssetKey, Operation> loadingOps = [];

    AssetManager(string name, bool isCacheEnabled)
    {
        (Name, IsCacheEnabled) = (name, isCacheEnabled);
        Managers.Add(name, this);
    }

    public static AssetManager Default { get; } = new(DefaultManagerName, isCacheEnabled: false);

    public string Name { get; }

    public bool IsCacheEnabled { get; }

    readonly record struct AssetKey(Type AssetType, Uri Uri, object? Parameter);

    readonly record struct AssetCacheEntry(object? Asset, AssetTypeReader? Reader);

    public static AssetManager Create(string name, bool isCacheEnabled = false)
    {
        if (string.IsNullOrEmpty(name)) throw new ArgumentException("Name cannot be empty.");
        if (Managers.ContainsKey(name)) throw new ArgumentException("Asset manager with the specified name is already exists. Try disposing the existing manager before create new ones.");
        return new AssetManager(name, isCacheEnabled);
    }

    public static AssetManager GetManagerWithName(string? name) => string.IsNullOrEmpty(name)
        ? Default
        : Managers.GetValueOrDefault(name) ?? throw new KeyNotFoundException($"Cannot find manager with name '{name}'.");

    public TAsset? Load<TAsset>(AssetUri uri, object? parameter = null) where TAsset : class
    {
        CheckSource(uri);
        var key = new AssetKey(typeof(TAsset), uri, parameter);
        if (cache.TryGetValue(key, out var known)) return Cast<TAsset>(known.Asset);
        if (IsNative(uri, typeof(TAsset))) return Cast<TAsset>(Engine.Assets.Load(typeof(TAsset), uri.ResourcesFolderLoadingPath));
        var reader = ReaderOf(typeof(TAsset));
        return Cast<TAsset>(Keep(key, reader, reader.LoadAsset(uri, typeof(TAsset), parameter, this)));
    }

    public Operation<TAsset> LoadAsync<TAsset>(AssetUri uri, object? parameter = null, CancellationToken? cancellationToken = null) where TAsset : class
    {
        CheckSource(uri);
        if (cancellationToken is { IsCancellationRequested: true }) return Operation<TAsset>.Canceled;
        var key = new AssetKey(typeof(TAsset), uri, parameter);
        if (cache.TryGetValue(key, out var known)) return Operation<TAsset>.Complete(Cast<TAsset>(known.Asset)!);
        if (loadingOps.TryGetValue(key, out var running)) return (Operation<TAsset>)running;
        if (IsNative(uri, typeof(TAsset)))
            return Share(key, Engine.Assets.LoadAsync(typeof(TAsset), uri.ResourcesFolderLoadingPath).AsOperation(request => Cast<TAsset>(request.Result)!, CancellationToken.None));

        var reader = ReaderOf(typeof(TAsset));
        var load = reader.LoadAssetAsync(uri, typeof(TAsset), parameter, this, cancellationToken).Select(result => Cast<TAsset>(Keep(key, reader, result.Result))!);
        return reader.GetAssetCategory(typeof(TAsset)) == AssetCategory.Native ? Share(key, load) : load;
    }

    public void UnloadAssets() => throw new NotImplementedException();

    public void Dispose()
    {
        if (this == Default) throw new InvalidOperationException("Cannot dispose default asset manager.");
        UnloadAssets();
    }

    /// <summary>Loaded by the engine itself; everything else needs a reader.</summary>
    internal static bool IsEnginePrimitive(Type type) => type.IsSubclassOf(typeof(EngineObject)) && !type.IsSubclassOf(typeof(Component));

    static bool IsNative(AssetUri uri, Type type) => uri.AssetSource == AssetSource.ResourcesFolder && IsEnginePrimitive(type);

    static void CheckSource(AssetUri uri)
    {
        if (uri.AssetSource == AssetSource.AssetBundle) throw new NotImplementedException("Loading from AssetBundle is not supported for now.");
    }

    static AssetTypeReader ReaderOf(Type type) => AssetTypeReader.GetForAssetType(type) ?? throw new ArgumentException("Unknown asset type: " + type.FullName);

    static TAsset? Cast<TAsset>(object? asset) where TAsset : class => (TAsset?)asset;

    object? Keep(AssetKey key, AssetTypeReader reader, AssetLoadingResult? result)
    {
        if (IsCacheEnabled && result is { SkipCache: false }) cache[key] = new AssetCacheEntry(result.Asset, reader);
        return result?.Asset;
    }

    Operation<TAsset> Share<TAsset>(AssetKey key, Operation<TAsset> load)
    {
        if (!IsCacheEnabled || load.IsCompleted) return load;
        loadingOps[key] = load;
        return load.OnCompleted((Operation<TAsset> _) => loadingOps.Remove(key));
    }
}
