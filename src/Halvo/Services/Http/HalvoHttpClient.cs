using System;
using Ardun;
using Ardun.Net.Http;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models;

namespace Halvo.Net;

/// <summary>The one client through which all services send, with the game's chain of filters.</summary>
public sealed class HalvoHttpClient : HttpClient
{
    /// <summary>After so many seconds without any progress a request has failed.</summary>
    public const int timeoutSeconds = 10;

    const string ContentServer = "!cdn_base_url";
    const int SilentRetries = 2;

    static HalvoHttpClient? shared;

    static HalvoHttpClient() => EngineHost.Reset += () =>
    {
        shared?.Dispose();
        shared = null;
    };

    HalvoHttpClient() : base(GetFilter()) { }

    public static HalvoHttpClient Shared => shared ??= Create();

    public override HttpRequestMessage CreateRequest(Uri uri, HttpMethod method)
    {
        if (uri.IsAbsoluteUri) return base.CreateRequest(uri, method);
        var path = uri.OriginalString;
        return base.CreateRequest(
            path.StartsWith(ContentServer, StringComparison.Ordinal)
                ? new Uri(path.Replace(ContentServer, Config.cdnBaseUrl?.OriginalString, StringComparison.Ordinal))
                : new Uri(new Uri(Config.baseUri), uri),
            method);
    }

    /// <summary>The answer of an address that belongs to no service.</summary>
    public Operation<T?> GetObjectAsync<T>(Uri uri, CancellationToken cancellationToken) where T : class => GetAsync(uri, cancellationToken).Select(get => get.Success
        ? ((HttpJsonContent)get.Result.Content!).ReadAsObjectAsync<T>()
        : Operation<T?>.Fault(get.Exception!));

    static HalvoHttpClient Create()
    {
        RetryContext.SetRetryContext(new HalvoServiceRetryContext());
        UserRetryContext.SetUserRetryContext(new HalvoServiceUserRetryContext());
        return new HalvoHttpClient();
    }

    /// <summary>From the wire outwards. Each attempt is signed and measured anew, since the retries lie outside of both.</summary>
    static IHttpFilter GetFilter()
    {
        IHttpFilter filter = new HttpEngineBaseProtocolFilter { Timeout = TimeSpan.FromSeconds(timeoutSeconds) };
        filter = new HalvoTimeMeasuringFilter(filter);
        filter = new HalvoHttpSignatureFilter(filter);
        filter = new HttpRetryFilter(filter, SilentRetries);
        filter = new HalvoHttpJsonFilter(filter);
        filter = new HalvoReloadUserinfoFilter(filter);
        filter = new HalvoJsonHttpStatusFilter(filter);
        filter = new HttpApplicationDataFilter(filter);
        filter = new HalvoHttpRequestFilter(filter);
        filter = new HalvoHttpPreprocessFilter(filter);
        filter = new HalvoShieldFilter(filter);
        return new HalvoHttpErrorHandlingFilter(filter);
    }
}
