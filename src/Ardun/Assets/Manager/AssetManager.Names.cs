/*
 * Turns requests by bundle name into requests by address. The short overloads fill in nulls and
 * end in the longest one of their kind, which checks the name, looks at the token, lets Resolve
 * find the address and lets Extend write the wanted assets and parts into its fragment. The Uri
 * overloads then do the loading, so options and events are handled there. Bad names and bad
 * resolver results are thrown at the caller instead of coming back as a faulted operation.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Ardun.Assets;

/// <summary>Requests by the name of a bundle, whose address the resolver knows.</summary>
public partial class AssetManager
{
    /// <summary>
    /// All five arguments are passed so that the longest overload is chosen; with fewer, a bare
    /// null could fit several overloads.
    /// </summary>
    public Operation<Asset<TAsset>> LoadAssetAsync<TAsset>(string assetBundleName, CancellationToken? token = null) where TAsset : EngineObject =>
        LoadAssetAsync<TAsset>(assetBundleName, null, null, null, token);

    public Operation<Asset<TAsset>> LoadAssetAsync<TAsset>(string assetBundleName, string? assetName, CancellationToken? token = null) where TAsset : EngineObject =>
        LoadAssetAsync<TAsset>(assetBundleName, assetName, null, null, token);

    /// <summary>
    /// A bare null as the third argument fits this overload as well as the one with a part's name,
    /// so a caller has to give it a type.
    /// </summary>
    public Operation<Asset<TAsset>> LoadAssetAsync<TAsset>(string assetBundleName, string? assetName, IAssetBundleUriResolver? uriResolver, CancellationToken? token = null)
        where TAsset : EngineObject => LoadAssetAsync<TAsset>(assetBundleName, assetName, null, uriResolver, token);

    public Operation<Asset<TAsset>> LoadAssetAsync<TAsset>(string assetBundleName, string? assetName, string? subAssetName, CancellationToken? token = null)
        where TAsset : EngineObject => LoadAssetAsync<TAsset>(assetBundleName, assetName, subAssetName, null, token);

    /// <summary>Without a name: the first asset of the type in the bundle.</summary>
    public Operation<Asset<TAsset>> LoadAssetAsync<TAsset>(string assetBundleName, string? assetName, string? subAssetName, IAssetBundleUriResolver? uriResolver, CancellationToken? token = null)
        where TAsset : EngineObject
    {
        // Comes before the token, so an empty name throws even when the request is already
        // canceled.
        CheckName(assetBundleName);
        // Checked before Resolve, so that a canceled request does not trouble the resolver.
        if (token is { IsCancellationRequested: true }) return Operation<Asset<TAsset>>.Canceled;
        // A null name is dropped by Pairs. If both are null, the address stays as the resolver
        // gave it.
        return LoadAssetAsync<TAsset>(Extend(Resolve(assetBundleName, uriResolver), [assetName], [subAssetName]), token);
    }

    public Operation<Asset<TAsset>[]> LoadAllAssetsAsync<TAsset>(string assetBundleName, CancellationToken? token = null) where TAsset : EngineObject =>
        LoadAllAssetsAsync<TAsset>(assetBundleName, null, null, null, token);

    public Operation<Asset<TAsset>[]> LoadAllAssetsAsync<TAsset>(string assetBundleName, IEnumerable<string>? assets, CancellationToken? token = null) where TAsset : EngineObject =>
        LoadAllAssetsAsync<TAsset>(assetBundleName, assets, null, null, token);

    public Operation<Asset<TAsset>[]> LoadAllAssetsAsync<TAsset>(string assetBundleName, IEnumerable<string>? assets, IAssetBundleUriResolver? uriResolver, CancellationToken? token = null)
        where TAsset : EngineObject => LoadAllAssetsAsync<TAsset>(assetBundleName, assets, null, uriResolver, token);

    public Operation<Asset<TAsset>[]> LoadAllAssetsAsync<TAsset>(string assetBundleName, IEnumerable<string>? assets, IEnumerable<string>? subAssets, CancellationToken? token = null)
        where TAsset : EngineObject => LoadAllAssetsAsync<TAsset>(assetBundleName, assets, subAssets, null, token);

    public Operation<Asset<TAsset>[]> LoadAllAssetsAsync<TAsset>(
        string assetBundleName, IEnumerable<string>? assets, IEnumerable<string>? subAssets, IAssetBundleUriResolver? uriResolver, CancellationToken? token = null) where TAsset : EngineObject
    {
        CheckName(assetBundleName);
        if (token is { IsCancellationRequested: true }) return Operation<Asset<TAsset>[]>.Canceled;
        // Null lists count as empty ones. When no asset is named here or in the resolved address,
        // the whole bundle is meant.
        return LoadAllAssetsAsync<TAsset>(Extend(Resolve(assetBundleName, uriResolver), assets ?? [], subAssets ?? []), token);
    }

    static void CheckName(string assetBundleName)
    {
        if (string.IsNullOrEmpty(assetBundleName)) throw new ArgumentException("assetBundleName cannot be empty.", nameof(assetBundleName));
    }

    /// <summary>
    /// A resolver given by the caller goes before the registered one. GetService also initializes
    /// the manager, so a resolver set up in OnConfiguring is found on the first request.
    /// </summary>
    Uri Resolve(string assetBundleName, IAssetBundleUriResolver? uriResolver)
    {
        uriResolver ??= GetService<IAssetBundleUriResolver>() ?? throw new ArgumentException("Uri resolver not exists and cannot get one as service.");
        // Null and relative addresses are rejected here because Extend reads Fragment, which
        // throws on a relative Uri. The resolver is asked once more for the text of the error.
        return uriResolver.GetAssetBundleUri(assetBundleName) is { IsAbsoluteUri: true } uri
            ? uri
            : throw new ArgumentException($"Invalid assetbundle uri resolve result: {uriResolver.GetAssetBundleUri(assetBundleName)?.OriginalString ?? "(null)"}\r\nResolver: {uriResolver}");
    }

    /// <summary>
    /// Adds to the fragment that the resolver may have set, without replacing it. "#asset=a"
    /// extended by b becomes "#asset=a&amp;asset=b": a single load takes b, the last one, while a
    /// load of several takes both.
    /// </summary>
    static Uri Extend(Uri uri, IEnumerable<string?> assets, IEnumerable<string?> parts)
    {
        var added = Pairs(Helpers.UriParameterAsset, assets).Concat(Pairs(Helpers.UriParameterSubAsset, parts)).ToList();
        // Blank and null names have been filtered out by now, so this also covers a request that
        // passed only those.
        if (added.Count == 0) return uri;
        // Fragment includes its "#", so a length of 1 means that nothing follows it. The old
        // parameters go in front, which lets the added ones win wherever the last value counts.
        if (uri.Fragment.Length > 1) added.Insert(0, uri.Fragment[1..]);
        // The old fragment has to be cut off first, as it is already contained in the joined list.
        return new Uri($"{Helpers.TrimFragment(uri).AbsoluteUri}#{string.Join('&', added)}");
    }

    // Escaped by the address itself; "&", "=" and "+" in a name are not supported.
    static IEnumerable<string> Pairs(string key, IEnumerable<string?> names) => names.Where(name => !string.IsNullOrEmpty(name)).Select(name => $"{key}={name}");
}
