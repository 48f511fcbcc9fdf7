/*
 * Carries the status, headers and content of an answer, and raises no exception for an error
 * status until EnsureSuccessStatusCode is called.
 */
using System;

namespace Ardun.Net.Http;

public sealed class HttpResponseMessage : IDisposable
{
    public HttpRequestMessage? RequestMessage { get; set; }

    public IHttpContent? Content { get; set; }

    public HttpStatusCode StatusCode { get; set; }

    public string ReasonPhrase { get; set; } = "";

    public HttpVersion Version { get; set; } = HttpVersion.Http11;

    public HttpResponseMessageSource Source { get; set; }

    public HttpHeaderCollection Headers { get; } = [];

    public bool IsSuccessStatusCode => (int)StatusCode is >= 200 and <= 299;

    public void EnsureSuccessStatusCode()
    {
        if (!IsSuccessStatusCode) throw new WebException($"Status Code: {StatusCode}({(int)StatusCode})");
    }

    public void Dispose()
    {
        Content?.Dispose();
        Content = null;
        Headers.Clear();
        // The request is let go but not disposed; that is left to its owner.
        RequestMessage = null;
    }
}
