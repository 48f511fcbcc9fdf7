/*
 * Reads from an address which assets are meant. NameOf gives the one name for a single load, used
 * as the key in the table and in Running, and throws if the address cannot stand for one asset.
 * AddTargets fills the list for a load of several, where an empty list means everything at the
 * address.
 */
using System;
using System.Collections.Specialized;
using System.Linq;

namespace Ardun.Assets;

public partial class AssetManager
{
    static AssetName NameOf(Uri uri, NameValueCollection parameters, Type type)
    {
        // "*" stands for no particular part and is skipped, so "a" followed by "*" gives "a".
        var part = Last(parameters, Helpers.UriParameterSubAsset, "*");
        switch (uri.Scheme)
        {
            case Resources:
                var path = Helpers.GetResourcesPathFromUri(uri);
                if (path.Length == 0) throw new ArgumentException("Resource path cannot be empty.");
                if (path.EndsWith('/')) throw new ArgumentException("Resource path cannot be a folder, try use LoadAllAssetsAsync instead.");
                return new AssetName(path, null, part, type);
            case "http" or "https" or "file":
                var bundle = Helpers.GetAssetBundleNameFromUri(uri);
                if (bundle.Length == 0) throw new ArgumentException("AssetBundle name cannot be empty.");
                // The asset name may be null here; the load then takes the first fitting object of
                // the bundle.
                return new AssetName(Last(parameters, Helpers.UriParameterAsset), bundle, part, type);
            default:
                throw new ArgumentException("Uri scheme not supported: " + uri.Scheme);
        }
    }

    static void AddTargets(LoadingOptions loading, Uri uri, Type type)
    {
        var parameters = Helpers.ParseFormString(uri.Fragment);
        var names = parameters.GetValues(Helpers.UriParameterAsset) ?? [];
        if (uri.Scheme != Resources)
        {
            loading.TargetAssets.AddRange(names.Select(name => new AssetName(name, Helpers.GetAssetBundleNameFromUri(uri), null, type)));
            return;
        }
        var path = Helpers.GetResourcesPathFromUri(uri);
        // Listed names make the path a folder even without a "/" at its end.
        loading.IsFolder = names.Length > 0 || path.EndsWith('/');
        // The slash is trimmed and put back, so "Room" and "Room/" with the name "picture" both
        // give "Room/picture".
        if (names.Length > 0) loading.TargetAssets.AddRange(names.Select(name => new AssetName(path.TrimEnd('/') + "/" + name, null, null, type)));
        else if (!loading.IsFolder) loading.TargetAssets.AddRange((parameters.GetValues(Helpers.UriParameterSubAsset) ?? []).Select(part => new AssetName(path, null, part, type)));
    }

    /// <summary>
    /// Later values win and empty ones are ignored. Null comes back if the key is missing or no
    /// value is left.
    /// </summary>
    static string? Last(NameValueCollection parameters, string key, string? none = null) =>
        (parameters.GetValues(key) ?? []).LastOrDefault(value => value.Length > 0 && value != none);
}
