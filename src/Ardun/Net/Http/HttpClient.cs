/*
 * Gives requests their default headers and hands them to the first filter of a chain. GetAsync and
 * PostAsync build their request through CreateRequest, which a derived class can override, and
 * then go through SendRequestAsync like a request made by the caller.
 */
using System;

namespace Ardun.Net.Http;

/// <summary>Sends requests through its chain of filters, which it owns.</summary>
public class HttpClient : IDisposable
{
    readonly IHttpFilter filter;

    public HttpClient(IHttpFilter filter)
    {
        ArgumentNullException.ThrowIfNull(filter);
        this.filter = filter;
    }

    /// <summary>Go with every request that does not bring its own.</summary>
    public HttpHeaderCollection DefaultRequestHeaders { get; } = [];

    public virtual HttpRequestMessage CreateRequest(Uri uri, HttpMethod method) => new(method, uri);

    public Operation<HttpResponseMessage> SendRequestAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        // TryAdd leaves alone a header that the request already has, whatever the case of its
        // name. The defaults are written into the request itself.
        foreach (var (name, value) in DefaultRequestHeaders) request.Headers.TryAdd(name, value);
        return filter.SendRequestAsync(request, cancellationToken);
    }

    public Operation<HttpResponseMessage> GetAsync(Uri uri, CancellationToken cancellationToken) =>
        SendRequestAsync(CreateRequest(uri, HttpMethod.Get), cancellationToken);

    public Operation<HttpResponseMessage> PostAsync(Uri uri, IHttpContent content, CancellationToken cancellationToken)
    {
        var request = CreateRequest(uri, HttpMethod.Post);
        request.Content = content;
        return SendRequestAsync(request, cancellationToken);
    }

    public virtual void Dispose()
    {
        filter.Dispose();
        GC.SuppressFinalize(this);
    }
}
