/*
 * Limits the whole duration of a request by wrapping the engine filter, whose own check for
 * standstill is put out of reach with TimeSpan.MaxValue. Watch polls the inner send, passes on its
 * progress and stops it on timeout.
 */
using System;
using System.Collections;
using Engine;

namespace Ardun.Net.Http;

/// <summary>The end of the library's own chain. A request may take so long in all, whether it moves or not.</summary>
public sealed class HttpEngineDefaultProtocolFilter() : ChainedHttpFilter(new HttpEngineBaseProtocolFilter { Timeout = TimeSpan.MaxValue })
{
    public override TimeSpan Timeout { get; set; } = TimeSpan.FromSeconds(100);

    public override Operation<HttpResponseMessage> SendRequestAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        if (cancellationToken.IsCancellationRequested) return Operation<HttpResponseMessage>.Canceled;
        // The inner send gets a token of its own, so that Watch can stop it without cancelling the
        // caller's token, which goes to the runner instead.
        var stop = new CancellationToken();
        return ScriptRunner.Run<HttpResponseMessage>(Watch(request, base.SendRequestAsync(request, stop), stop), cancellationToken);
    }

    IEnumerator Watch(HttpRequestMessage request, Operation<HttpResponseMessage> send, CancellationToken stop)
    {
        var start = Time.Real;
        try
        {
            while (!send.IsCompleted)
            {
                if (Time.Real - start > Timeout.TotalSeconds) throw new AggregateException(new TimeoutException($"Request timeout: {request.RequestUri}"));
                yield return Operation.ReportProgress(send.Progress);
            }
            yield return send.Result;
        }
        finally
        {
            // Without this, a request that timed out would go on in the inner filter. After a
            // finished send there is nothing left to stop.
            stop.Cancel();
        }
    }
}
