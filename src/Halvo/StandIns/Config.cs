using System;
using Ardun.Util;
using Engine;

namespace Halvo;

/// <summary>Where the servers are, and what requests to them carry.</summary>
public static class Config
{
    public const string API_SIGNATURE_HEADER_KEY = "X-Halvo-Signature";
    public const string API_SESSION_ID_KEY = "X-Halvo-Session-ID";

    static int assetBundleVersion = -1;
    static Uri? assetBundleUri;

    public const string LINE_CHANNGEL_ID = "0000000000";

    static Config() => EngineHost.Reset += () =>
    {
        baseUri = "";
        wsUri = null;
        cdnBaseUrl = assetBundleUri = null;
        assetBundleVersion = -1;
    };

    /// <summary>Base of the API; set by the program at its start, then by the server's own answer.</summary>
    public static string baseUri { get; private set; } = "";

    public static string? wsUri { get; private set; }

    public static Uri? cdnBaseUrl { get; private set; }

    public static string maintenanceFileUrl => new Uri(cdnBaseUrl ?? new Uri(baseUri), "/static/json/maintenance/maintenance.dat").AbsoluteUri;

    public static string newsImageUri => new Uri(cdnBaseUrl ?? new Uri(baseUri), $"/static/{SecretSettings.Current.ContentFolder}/news/android/").AbsoluteUri;

    public static byte[] API_RAW_PASSWORD => SecretSettings.Current.ApiRawPassword;

    public static byte[] API_PASSWORD_SALT => SecretSettings.Current.ApiPasswordSalt;

    public static byte[] API_RESPONSE_SALT => SecretSettings.Current.ApiResponseSalt;

    public static byte[] API_SIGNATURE_SALT => SecretSettings.Current.ApiSignatureSalt;

    public static void SetupUri(string apiUri, string? wsUri) => (baseUri, Config.wsUri) = (apiUri, wsUri);

    public static void SetCdnBaseUrl(string url)
    {
        cdnBaseUrl = new Uri(url);
        BuildAssetBundleBaseUri();
    }

    public static void SetAssetBundleVersion(int version)
    {
        assetBundleVersion = version;
        BuildAssetBundleBaseUri();
    }

    /// <summary>Known once both the content server and the version of the bundles are.</summary>
    public static Uri? GetAssetBundleUri() => assetBundleUri;

    static void BuildAssetBundleBaseUri()
    {
        if (cdnBaseUrl != null && assetBundleVersion >= 0) assetBundleUri = new Uri(cdnBaseUrl, $"/static/{SecretSettings.Current.ContentFolder}/assetbundle/android/{assetBundleVersion}/");
    }
}
