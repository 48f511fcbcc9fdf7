using System;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Ardun.Assets;

/// <summary>
/// Loads assets by address, built in or from a downloadable bundle, and hands out counted uses of them. An address reads
/// "resources:Room/picture" or "http://.../bundle.ab#asset=picture". What does not exist is a success without a result.
/// </summary>
public partial class AssetManager
{
    static readonly Dictionary<string, Operation> Running = [];
    static AssetManager? current;

    readonly List<object> services = [];
    readonly List<AssetLoadingSession> sessions = [];
    Options options;

    static AssetManager() => EngineHost.Reset += () =>
    {
        Running.Clear();
        current = null;
    };

    [Flags]
    public enum Options
    {
        None = 0,
        CacheAssetBundles = 1,
        ForceSynchronousLoading = 2,
        AutoMemoryManagement = 4,
        FLAG_Initialized = 65536,
    }

    /// <summary>May change the address of a request or refuse it.</summary>
    public event TypedEventHandler<AssetManager, AssetLoadingEventArgs>? AssetsLoading;

    public event TypedEventHandler<AssetManager, AssetLoadedEventArgs>? AssetsLoaded;

    public event TypedEventHandler<AssetManager, AssetFailedEventArgs>? AssetsFailed;

    /// <summary>The one that screens load with.</summary>
    public static AssetManager Default => current ??= new DefaultManager();

    public static int LoadedAssetBundlesCount => GlobalAssetTable.GetAssetBundlesCount();

    /// <summary>What the earlier one has loaded stays. Null brings back the built-in one.</summary>
    public static void SetDefaultAssetManager(AssetManager? manager) => current = manager;

    public static void UnloadAssetBundles() => GlobalAssetTable.UnloadAssetBundles();

    /// <summary>Screens are layouts here and come with the program, never from an address.</summary>
    public Operation LoadSceneAsync(Uri sceneUri, CancellationToken? token = null) => throw new NotImplementedException($"{sceneUri} cannot be loaded as a screen.");

    /// <summary>Everything loaded from now on is held until the session closes.</summary>
    public AssetLoadingSession StartLoadingSession()
    {
        var session = new AssetLoadingSession(this);
        sessions.Add(session);
        return session;
    }

    public TService? GetService<TService>() where TService : class
    {
        EnsureInitialized();
        return services.OfType<TService>().FirstOrDefault();
    }

    public bool HasOptions(Options tested) => (options & tested) == tested;

    internal void Remove(AssetLoadingSession session) => sessions.Remove(session);

    protected virtual void OnConfiguring(AssetManagerConfigurationBuilder builder)
    {
    }

    void EnsureInitialized()
    {
        GlobalAssetTable.EnsureInitialized();
        if (HasOptions(Options.FLAG_Initialized)) return;
        Initialize();
        options |= Options.FLAG_Initialized;
    }

    void Initialize()
    {
        var builder = new AssetManagerConfigurationBuilder();
        OnConfiguring(builder);
        if (!builder.DisableAssetBundleCache) options |= Options.CacheAssetBundles;
        if (!builder.DisableAutomaticMemoryManagement) options |= Options.AutoMemoryManagement;
        if (builder.ForceSynchronousLoading) options |= Options.ForceSynchronousLoading;
        object?[] given = [builder.AssetBundleProvider ?? new NativeAssetBundleProvider(), builder.AssetBundleManifest, builder.AssetBundleUriResolver, .. builder.Services];
        foreach (var service in given)
        {
            // The last one added is found first.
            if (service != null && !services.Contains(service)) services.Insert(0, service);
        }
    }

    sealed class DefaultManager : AssetManager;
}
