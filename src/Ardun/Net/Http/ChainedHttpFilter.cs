/*
 * Forwards the timeout, requests and disposal to the inner filter, so that a derived filter
 * overrides only what it changes and calls the base to reach the next one.
 */
using System;

namespace Ardun.Net.Http;

/// <summary>A filter around another; on its own it passes everything on.</summary>
public abstract class ChainedHttpFilter : IHttpFilter
{
    protected ChainedHttpFilter(IHttpFilter innerFilter)
    {
        ArgumentNullException.ThrowIfNull(innerFilter);
        InnerFilter = innerFilter;
    }

    public IHttpFilter InnerFilter { get; }

    public virtual TimeSpan Timeout
    {
        get => InnerFilter.Timeout;
        set => InnerFilter.Timeout = value;
    }

    public virtual Operation<HttpResponseMessage> SendRequestAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
        InnerFilter.SendRequestAsync(request, cancellationToken);

    public virtual void Dispose()
    {
        // The outer filter owns the inner one, so disposing the outermost ends the whole chain.
        InnerFilter.Dispose();
        GC.SuppressFinalize(this);
    }
}
