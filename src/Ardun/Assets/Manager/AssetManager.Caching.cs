/*
 * Puts a bundle into the provider's cache without opening it. The overloads that take a name
 * resolve it to an address and go on to the Uri overload, which needs a cache key from the
 * manifest. With a ready cache that overload answers at once or starts the provider's download.
 * Otherwise a coroutine waits for the cache and then decides in the same way.
 */
using System;
using System.Collections;

namespace Ardun.Assets;

/// <summary>Sees to it that bundles are on this device, without opening them.</summary>
public partial class AssetManager
{
    public Operation CacheAssetBundleAsync(string assetBundleName, CancellationToken? token = null) => CacheAssetBundleAsync(assetBundleName, null, token);

    public Operation CacheAssetBundleAsync(string assetBundleName, IAssetBundleUriResolver? uriResolver, CancellationToken? token = null)
    {
        CheckName(assetBundleName);
        return token is { IsCancellationRequested: true } ? Operation.Canceled : CacheAssetBundleAsync(Resolve(assetBundleName, uriResolver), token);
    }

    public Operation CacheAssetBundleAsync(Uri uri, CancellationToken? token = null)
    {
        token ??= CancellationToken.None;
        var name = Helpers.GetAssetBundleNameFromUri(uri);
        if (name.Length == 0) throw new ArgumentException("AssetBundle name in the uri cannot be empty.");
        if (token.IsCancellationRequested) return Operation.Canceled;
        EnsureInitialized();
        var key = GetCacheKey(name);
        if (!key.IsValid) throw new ArgumentException("Cannot get hash or version number from manifest for assetbundle:\r\n" + uri);
        var provider = GetService<IAssetBundleProvider>()!;
        // Also taken when the provider has no cache at all, because the pattern fails on null; the
        // coroutine then skips the waiting and goes straight to the download.
        if (provider.Cache is not { IsCacheReady: true } cache) return ScriptRunner.Run(CacheAssetBundleAsyncInternal(uri, token), token);
        // The key is part of the lookup, so a copy stored under another hash or version does not
        // count as present.
        return cache.Contains(name, key) ? Operation.Completed : provider.CacheAssetBundleAsync(Helpers.TrimFragment(uri), GetChecksum(name), key, token);
    }

    IEnumerator CacheAssetBundleAsyncInternal(Uri uri, CancellationToken token)
    {
        var name = Helpers.GetAssetBundleNameFromUri(uri);
        var provider = GetService<IAssetBundleProvider>()!;
        if (provider.Cache is { } cache)
        {
            while (!cache.IsCacheReady) yield return null;
            // The lookup could not be made before the cache was ready, so it is made here to spare
            // a download of what is already stored.
            if (cache.Contains(name, GetCacheKey(name))) yield break;
        }
        yield return provider.CacheAssetBundleAsync(Helpers.TrimFragment(uri), GetChecksum(name), GetCacheKey(name), token).Await();
    }
}
