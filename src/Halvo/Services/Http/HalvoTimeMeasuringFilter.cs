/*
 * Gives each attempt a running number and reports its start and end to the current
 * NetworkLatencyWatcher. Without a watcher the request just passes.
 */
using Ardun;
using Ardun.Net.Http;

namespace Halvo.Net;

/// <summary>Tells the latency watcher of every attempt.</summary>
public sealed class HalvoTimeMeasuringFilter(IHttpFilter innerFilter) : ChainedHttpFilter(innerFilter)
{
    static int lastNumber;

    public override Operation<HttpResponseMessage> SendRequestAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        if (NetworkLatencyWatcher.Current is not { } watcher) return base.SendRequestAsync(request, cancellationToken);
        var number = ++lastNumber;
        watcher.RegisterApiStart(number);
        return base.SendRequestAsync(request, cancellationToken).OnCompleted(send =>
        {
            // A WebException takes the call out of the figures; another failure still counts as an
            // end and is timed.
            if (send.Exception is WebException) watcher.UnregisterApi(number);
            else watcher.RegisterApiEnd(number);
        });
    }
}
