using System.Collections.Generic;
using Engine;

namespace Ardun.Assets;

/// <summary>Knows which bundles exist and in which version. Only what the capabilities promise is ever called.</summary>
public interface IAssetBundleManifest
{
    AssetBundleManifestCapabilities Capabilities { get; }

    bool Contains(string assetBundleName);

    /// <returns>A 128-bit hash as text: the key of the bundle in the cache.</returns>
    string GetAssetBundleVersion(string assetBundleName);

    Hash128 GetAssetBundleHash(string assetBundleName);

    uint GetAssetBundleChecksum(string assetBundleName);

    /// <returns>Names or addresses of the bundles that this one builds on directly.</returns>
    IReadOnlyList<string>? GetAssetBundleDependencies(string assetBundleName);
}
