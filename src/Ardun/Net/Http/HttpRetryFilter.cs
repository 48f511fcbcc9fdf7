/*
 * Repeats the inner send until it ends in something other than a failure. Once MaxRetryCount
 * silent repeats are used up, each further failure is put to RetryContext, and the loop gives up
 * when the answer is not a success or the request carries IsLossQuiet.
 */
using System.Collections;
using Ardun.ServiceModel;

namespace Ardun.Net.Http;

/// <summary>Sends again after a failed send: some times silently, then as often as the retry context says.</summary>
public sealed class HttpRetryFilter(IHttpFilter innerFilter, int maxRetryCount) : ChainedHttpFilter(innerFilter)
{
    public int MaxRetryCount { get; set; } = maxRetryCount;

    public override Operation<HttpResponseMessage> SendRequestAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
        cancellationToken.IsCancellationRequested
            ? Operation<HttpResponseMessage>.Canceled
            : ScriptRunner.Run<HttpResponseMessage>(Send(request, cancellationToken));

    IEnumerator Send(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        var chances = MaxRetryCount;
        var token = RetryContext.GetNextToken();
        while (true)
        {
            var send = base.SendRequestAsync(request, cancellationToken);
            yield return send;
            // Comes before the look at the status, so that a cancelled request is not sent again.
            cancellationToken.ThrowIfCancellationRequested();
            // Nothing below leaves the loop after a good send: it relies on the runner taking the
            // yielded response as the end.
            if (send.Status != OperationStatus.Faulted) yield return send.Result;
            // With a count of 2, successive failures see 2, 1 and 0: two silent repeats, so three
            // sends before the first question.
            if (chances-- > 0) continue;
            if (request.Properties.ContainsKey(HttpRequestProperties.IsLossQuiet)) throw new AggregateException(send.Exception!);

            var answer = RetryContext.Current.Post(token, send.Exception);
            yield return answer;
            if (!answer.Success) throw new AggregateException(send.Exception!);
            // Agreement buys a single send: if that fails too, the next question follows at once.
            chances = 0;
        }
    }
}
