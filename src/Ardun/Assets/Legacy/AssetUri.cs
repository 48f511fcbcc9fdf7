using System;
using System.Globalization;
using System.Linq;
using Ardun.Net.Http;

namespace Ardun.Assets.Legacy;

/// <summary>Names a built-in asset ("resources:///Room/picture") or one in a bundle ("assetbundles://host/a#asset=picture&amp;version=3").</summary>
public sealed class AssetUri : Uri
{
    public const string ResourcesFolderScheme = "resources";
    public const string AssetBundleScheme = "assetbundle";
    public const string AssetBundleSecureScheme = "assetbundles";
    public const string AssetParameterName = "asset";
    public const string VersionParameterName = "version";

    public AssetUri(Uri uri) : this(uri.OriginalString)
    {
    }

    public AssetUri(string uriString) : base(uriString)
    {
        switch (Scheme)
        {
            case ResourcesFolderScheme:
                ResourcesFolderLoadingPath = Helpers.GetResourcesPathFromUri(this);
                AssetName = ResourcesFolderLoadingPath[(ResourcesFolderLoadingPath.LastIndexOf('/') + 1)..];
                break;
            case AssetBundleScheme or AssetBundleSecureScheme:
                AssetSource = AssetSource.AssetBundle;
                DownloadUri = (Scheme == AssetBundleScheme ? "http://" : "https://")
                    + GetComponents(UriComponents.UserInfo | UriComponents.Host | UriComponents.Port | UriComponents.PathAndQuery, UriFormat.Unescaped);
                ReadParameters();
                break;
            default:
                AssetSource = AssetSource.Other;
                break;
        }
    }

    public AssetSource AssetSource { get; }

    public string AssetName { get; private set; } = "";

    public string ResourcesFolderLoadingPath { get; } = "";

    /// <summary>Where a bundle is really downloaded from.</summary>
    public string DownloadUri { get; } = "";

    public int Version { get; private set; }

    public static AssetUri FromResourcesFolder(string path) => new($"{ResourcesFolderScheme}:///{path}");

    public static AssetUri FromAssetBundle(string downloadUrl, string assetName = "", int version = -1)
    {
        var address = new Uri(downloadUrl);
        var scheme = address.Scheme switch
        {
            "http" => AssetBundleScheme,
            "https" => AssetBundleSecureScheme,
            _ => throw new NotImplementedException("Only http and https is supported for now."),
        };
        var parameters = new HttpQueryString();
        if (assetName.Length > 0) parameters.Add(AssetParameterName, assetName);
        if (version >= 0) parameters.Add(VersionParameterName, version.ToString(CultureInfo.InvariantCulture));
        var fragment = parameters.ToString();
        return new AssetUri(scheme + Helpers.TrimFragment(address).AbsoluteUri[address.Scheme.Length..] + (fragment.Length > 0 ? "#" + fragment : ""));
    }

    void ReadParameters()
    {
        var parameters = Helpers.ParseFormString(Fragment);
        foreach (var name in parameters.AllKeys)
        {
            var value = parameters.GetValues(name)!.Last();
            if (name == AssetParameterName) AssetName = value;
            else if (name == VersionParameterName) Version = int.Parse(value, CultureInfo.InvariantCulture);
            else Debug.LogWarning($"Unknown asset URI fragment '{name}={value}'.");
        }
    }
}
