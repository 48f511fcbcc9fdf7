using System;
using Ardun.Util;
using Engine;

namespace Halvo;

/// <summary>Where the servers are, and what requests to them carry.</summary>
public static class Config
{
    public const string API_SIGNATURE_HEADER_KEY = "X-Halvo-Signature";
    public const string API_SESSION_ID_KEY = "X-Halvo-Session-ID";

    /// <summary>Issued by an outside sign-in service; none is connected.</summary>
    public const string LINE_CHANNGEL_ID = "0000000000";

    static string defaultUri = "";
    static int assetBundleVersion = -1;
    static Uri? assetBundleUri;

    static Config() => EngineHost.Reset += () =>
    {
        defaultUri = baseUri = "";
        wsUri = null;
        cdnBaseUrl = assetBundleUri = null;
        assetBundleVersion = -1;
    };

    /// <summary>Base of the API: the one that the program starts with, until the server names its own.</summary>
    public static string baseUri { get; private set; } = "";

    /// <summary>False while the local server is still starting.</summary>
    public static bool isServerKnown => baseUri.Length > 0;

    public static string? wsUri { get; private set; }

    public static Uri? cdnBaseUrl { get; set; }

    public static string newsImageUri => ContentBase + "/static/" + Folder + "/news/android/";

    public static string movieUri => ContentBase + "/static/" + Folder + "/movie/android/";

    public static string maintenanceFileUrl => ContentBase + "/static/json/maintenance/maintenance.dat";

    public static byte[] API_RAW_PASSWORD => SecretSettings.Current.ApiRawPassword;

    public static byte[] API_PASSWORD_SALT => SecretSettings.Current.ApiPasswordSalt;

    public static byte[] API_RESPONSE_SALT => SecretSettings.Current.ApiResponseSalt;

    public static byte[] API_SIGNATURE_SALT => SecretSettings.Current.ApiSignatureSalt;

    public static string GOOGLE_TRANSFER_SALT => SecretSettings.Current.GoogleTransferSalt;

    public static string LINE_TRANSFER_SALT => SecretSettings.Current.LineTransferSalt;

    static string Folder => SecretSettings.Current.ContentFolder;

    /// <summary>The server runs beside the game.</summary>
    public static bool isOnThisMachine => new Uri(ContentBase).IsLoopback;

    static string ContentBase => (cdnBaseUrl?.OriginalString ?? baseUri).TrimEnd('/');

    /// <summary>The server that the program asks first.</summary>
    public static void SetDefaultUri(Uri uri) => defaultUri = baseUri = uri.ToString();

    public static void SetupUri(string apiUri, string? wsUri) => (baseUri, Config.wsUri) = (apiUri, wsUri);

    public static void ResetBaseUri() => baseUri = defaultUri;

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
    public static Uri? GetAssetBundleUri()
    {
        Debug.Assert(assetBundleUri != null, "AssetBundleUri is not set");
        return assetBundleUri;
    }

    static void BuildAssetBundleBaseUri()
    {
        if (cdnBaseUrl != null && assetBundleVersion >= 0) assetBundleUri = new Uri(cdnBaseUrl, $"/static/{Folder}/assetbundle/android/{assetBundleVersion}/");
    }
}
