using System;

namespace Ardun.Assets;

/// <summary>Knows where bundles are downloaded from.</summary>
public interface IAssetBundleUriResolver
{
    /// <returns>An absolute address whose last part is the bundle's name.</returns>
    Uri? GetAssetBundleUri(string assetBundleName);
}
