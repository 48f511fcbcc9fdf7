/*
 * Passes questions about stored bundles on to the engine's static BundleCache and holds no state
 * of its own. Reading or changing that cache goes through CheckReady, which throws until the
 * engine has it ready, so callers look at IsCacheReady first. Deleting or expiring a single bundle
 * is refused with an exception.
 */
using System;
using Engine;

namespace Ardun.Assets;

/// <summary>The engine's bundle cache.</summary>
public class AssetBundleCacheController : IAssetBundleCacheController
{
    public TimeSpan DefaultExpiration
    {
        get
        {
            CheckReady();
            return TimeSpan.FromSeconds(BundleCache.Expiration);
        }
        set
        {
            CheckReady();
            // The engine counts whole seconds and halves go to the even neighbour: 1.5 and 2.5
            // seconds both become 2, and 0.5 becomes 0.
            BundleCache.Expiration = (int)Math.Round(value.TotalSeconds, MidpointRounding.ToEven);
        }
    }

    public bool IsCacheReady => BundleCache.Ready;

    /// <summary>
    /// A version is looked up as a hash made from the number, just as the provider stores it, so
    /// both sides have to convert alike.
    /// </summary>
    public bool Contains(string assetBundleName, int version) => Contains(assetBundleName, new Hash128((uint)version));

    public bool Contains(string assetBundleName, Hash128 hash)
    {
        CheckReady();
        return BundleCache.Contains(assetBundleName, hash);
    }

    public bool Delete(string assetBundleName) => throw new NotSupportedException("Per-bundle deletion is not supported by this provider.");

    public virtual void DeleteAll()
    {
        CheckReady();
        BundleCache.Clear();
    }

    public void MarkAsUsed(string assetBundleName, int version) => MarkAsUsed(assetBundleName, new Hash128((uint)version));

    public void MarkAsUsed(string assetBundleName, Hash128 hash)
    {
        CheckReady();
        BundleCache.MarkAsUsed(assetBundleName, hash);
    }

    public void SetExpiration(string assetBundleName, TimeSpan expiration) => throw new NotSupportedException("Per-bundle expiration is not supported by this provider.");

    /// <summary>
    /// Throws instead of waiting; a coroutine that can wait polls IsCacheReady, as
    /// CacheAssetBundleAsyncInternal does.
    /// </summary>
    protected void CheckReady()
    {
        if (!IsCacheReady) throw new InvalidOperationException("Cache not ready.");
    }
}
