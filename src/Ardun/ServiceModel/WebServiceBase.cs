using System;
using System.Collections.Generic;
using System.Globalization;
using Ardun.Net.Http;

namespace Ardun.ServiceModel;

/// <summary>The base of every service that is reached by HTTP.</summary>
public abstract class WebServiceBase : IStatelessService
{
    static HttpClient? defaultClient;

    readonly Dictionary<int, Action<HttpRequestMessage>> sendingCallbacks = [];
    readonly Dictionary<int, Action<Operation, object?>> receivedCallbacks = [];

    static WebServiceBase() => Engine.EngineHost.Reset += () =>
    {
        defaultClient?.Dispose();
        defaultClient = null;
    };

    bool IService.IsDisposed => false;

    /// <summary>A call to be filled with parameters and sent.</summary>
    public SendContext GetContext(HttpMethod method, string requestUri, IConvertible apiId) =>
        new(this, GetHttpClient(), method, new Uri(requestUri, UriKind.RelativeOrAbsolute), apiId.ToInt32(CultureInfo.InvariantCulture));

    /// <summary>The library's plain client, unless a service has its own.</summary>
    protected virtual HttpClient GetHttpClient() => defaultClient ??= new HttpClient(new HttpJsonFilter(new HttpEngineDefaultProtocolFilter()));

    /// <summary>Calls back before every send of the API; a later registration replaces an earlier one.</summary>
    protected void RegisterSendingCallback(IConvertible apiId, Action<HttpRequestMessage> callback) =>
        sendingCallbacks[apiId.ToInt32(CultureInfo.InvariantCulture)] = callback;

    /// <summary>Calls back at the end of every call of the API, before its caller hears of it; without a result when it failed.</summary>
    protected void RegisterReceivedCallback(IConvertible apiId, Action<Operation, object?> callback) =>
        receivedCallbacks[apiId.ToInt32(CultureInfo.InvariantCulture)] = callback;

    internal void OnSendingRequest(int apiId, HttpRequestMessage request)
    {
        if (sendingCallbacks.TryGetValue(apiId, out var callback)) callback(request);
    }

    internal void OnReceivedResponse(int apiId, Operation operation, object? resultObject)
    {
        if (receivedCallbacks.TryGetValue(apiId, out var callback)) callback(operation, resultObject);
    }
}
