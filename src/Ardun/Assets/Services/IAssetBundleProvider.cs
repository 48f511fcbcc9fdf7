using System;
using System.Collections.Generic;
using Engine;

namespace Ardun.Assets;

/// <summary>Downloads bundles, keeps them in a cache and opens them. A key is a hash or a plain number.</summary>
public interface IAssetBundleProvider
{
    AssetBundleProviderCapabilities Capabilities { get; }

    /// <summary>Null if nothing is kept: then nobody waits for it.</summary>
    IAssetBundleCacheController? Cache { get; }

    IDictionary<string, string> DefaultRequestHeaders { get; }

    /// <summary>Sees to it that the bundle is in the cache.</summary>
    Operation CacheAssetBundleAsync(Uri uri, uint crc, uint version, CancellationToken? token = null);

    Operation CacheAssetBundleAsync(Uri uri, uint crc, Hash128 hash, CancellationToken? token = null);

    /// <summary>Opens the bundle without the cache.</summary>
    Operation<Bundle> LoadAssetBundleAsync(Uri uri, uint crc, CancellationToken? token = null);

    Operation<Bundle> LoadAssetBundleAsync(Uri uri, uint crc, uint version, CancellationToken? token = null);

    Operation<Bundle> LoadAssetBundleAsync(Uri uri, uint crc, Hash128 hash, CancellationToken? token = null);
}
