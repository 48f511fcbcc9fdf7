using System;
using Engine;

namespace Ardun.Assets;

/// <summary>The bundles that are on this device.</summary>
public interface IAssetBundleCacheController
{
    /// <summary>How long an unused bundle is kept, in whole seconds.</summary>
    TimeSpan DefaultExpiration { get; set; }

    bool IsCacheReady { get; }

    bool Contains(string assetBundleName, int version);

    bool Contains(string assetBundleName, Hash128 hash);

    bool Delete(string assetBundleName);

    void DeleteAll();

    void MarkAsUsed(string assetBundleName, int version);

    void MarkAsUsed(string assetBundleName, Hash128 hash);

    void SetExpiration(string assetBundleName, TimeSpan expiration);
}
