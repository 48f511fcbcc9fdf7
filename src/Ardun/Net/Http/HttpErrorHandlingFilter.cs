/*
 * Waits for the inner send, reports what went wrong and hands on the same outcome, so filters
 * further out still see the failure or the error response. A response with a status outside 200 to
 * 299 is turned into an exception for the report alone.
 */
using System;
using System.Collections;
using System.Globalization;

namespace Ardun.Net.Http;

/// <summary>Posts failures and error statuses to the error handlers and then passes them on as they are.</summary>
public sealed class HttpErrorHandlingFilter(IHttpFilter innerFilter) : ChainedHttpFilter(innerFilter)
{
    public override Operation<HttpResponseMessage> SendRequestAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
        ScriptRunner.Run<HttpResponseMessage>(Send(request, cancellationToken));

    IEnumerator Send(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        var send = base.SendRequestAsync(request, cancellationToken);
        yield return send;
        var response = send.Success ? send.Result : null;
        var error = response == null ? send.Exception : StatusError(response);
        // A cancelled send is no error to report, and a good response leaves null here.
        if (error is not (null or OperationCanceledException))
        {
            yield return ErrorHandlingContext.PostError(
                response == null ? "" : ((int)response.StatusCode).ToString(CultureInfo.InvariantCulture),
                response?.Headers.GetValueOrDefault("X-REQUEST-ID") ?? "",
                error);
        }
        yield return send.Result;
    }

    static WebException? StatusError(HttpResponseMessage response)
    {
        try
        {
            // Throwing and catching gives the report the same message that a caller of
            // EnsureSuccessStatusCode would see.
            response.EnsureSuccessStatusCode();
            return null;
        }
        catch (WebException error)
        {
            return error;
        }
    }
}
