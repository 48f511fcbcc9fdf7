/*
 * Carries method, address, headers and content through the chain, where filters may change them,
 * along with a dictionary of properties. That dictionary is borrowed from a pool when Properties
 * is first read and goes back on Dispose, so nobody may keep it longer than the request.
 */
using System;
using System.Collections.Generic;
using Ardun.Collections;

namespace Ardun.Net.Http;

/// <summary>A request on its way through the filters.</summary>
public sealed class HttpRequestMessage : IDisposable
{
    ReusableDictionary? properties;
    Uri requestUri = null!;

    public HttpRequestMessage(HttpMethod method, Uri uri)
    {
        Method = method;
        RequestUri = uri;
    }

    public HttpMethod Method { get; set; }

    public Uri RequestUri
    {
        get => requestUri;
        set
        {
            if (!value.IsAbsoluteUri) throw new ArgumentException("uri must not be a relative URI.");
            requestUri = value;
        }
    }

    public IHttpContent? Content { get; set; }

    public HttpHeaderCollection Headers { get; } = [];

    /// <summary>What the filters tell one another; see <see cref="HttpRequestProperties"/>.</summary>
    public ReusableDictionary Properties => properties ??= ObjectPool<ReusableDictionary>.Obtain();

    public bool HasCustomProperties => properties is { Count: > 0 };

    public bool ContainsCustomProperty(string name) => properties?.ContainsKey(name) == true;

    public bool TryGetCustomProperty(string name, out object? value)
    {
        // Set first, because the call below is skipped while there is no dictionary.
        value = null;
        return properties?.TryGetValue(name, out value) == true;
    }

    /// <summary>
    /// A missing property and one of another type both give null, and asking does not borrow a
    /// dictionary.
    /// </summary>
    public T? GetProperty<T>(string name) where T : class => properties?.GetValueOrDefault(name) as T;

    public void Dispose()
    {
        Content?.Dispose();
        Content = null;
        Headers.Clear();
        if (properties != null) ObjectPool<ReusableDictionary>.Return(properties);
        // Keeps a second Dispose from returning the same dictionary twice.
        properties = null;
    }
}
