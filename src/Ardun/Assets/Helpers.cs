using System;
using System.Collections.Specialized;
using System.Net;

namespace Ardun.Assets;

/// <summary>Addresses of assets, taken apart.</summary>
public static class Helpers
{
    public const string UriParameterAsset = "asset";
    public const string UriParameterSubAsset = "sub-asset";
    public const string UriParameterAsync = "async";
    public const string UriParameterCache = "cache";

    public static string GetAssetBundleNameFromUri(Uri uri) => uri.AbsolutePath[(uri.AbsolutePath.LastIndexOf('/') + 1)..];

    public static string GetResourcesPathFromUri(Uri uri) => Uri.UnescapeDataString(uri.GetComponents(UriComponents.Path, UriFormat.UriEscaped)).TrimStart('/');

    /// <summary>Reads "key=value" pairs; a key may repeat.</summary>
    public static NameValueCollection ParseFormString(string text)
    {
        var values = new NameValueCollection(StringComparer.OrdinalIgnoreCase);
        if (text.Length > 0 && text[0] is '#' or '?') text = text[1..];
        foreach (var segment in text.Split('&'))
        {
            var equals = segment.IndexOf('=');
            if (equals >= 0) values.Add(WebUtility.UrlDecode(segment[..equals]).ToLowerInvariant(), WebUtility.UrlDecode(segment[(equals + 1)..]));
        }
        return values;
    }

    public static Uri TrimFragment(Uri uri) => uri.Fragment.Length == 0 ? uri : new Uri(uri.GetComponents(UriComponents.AbsoluteUri & ~UriComponents.Fragment, UriFormat.UriEscaped));

    public static bool HasCapabilities(IAssetBundleProvider provider, AssetBundleProviderCapabilities tested) => (provider.Capabilities & tested) == tested;

    public static bool HasCapabilities(IAssetBundleManifest manifest, AssetBundleManifestCapabilities tested) => (manifest.Capabilities & tested) == tested;
}
