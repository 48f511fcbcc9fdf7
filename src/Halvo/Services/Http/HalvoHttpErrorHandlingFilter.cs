/*
 * Stands outermost in the client's chain and turns what went wrong further in into a failure for
 * the caller. A good answer passes through. Otherwise Send makes an exception, from StatusError
 * when there is an answer, and posts it to the handlers unless the path or the request opts out.
 */
using System;
using System.Collections;
using System.Globalization;
using System.Linq;
using Ardun;
using Ardun.Net.Http;
using Ardun.ServiceModel;
using Halvo.Models.Data;

namespace Halvo.Net;

/// <summary>Posts failures and error statuses to the error handlers. The caller hears of them when the handlers are done.</summary>
public sealed class HalvoHttpErrorHandlingFilter(IHttpFilter innerFilter) : ChainedHttpFilter(innerFilter)
{
    /// <summary>The callers of these deal with an error status themselves.</summary>
    static readonly string[] Exempt =
        ["/api/list", "/api/endpoint", "/api/pre_signup", "/api/request_challenge", "/required_version", "/api/report_error"];

    public override Operation<HttpResponseMessage> SendRequestAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
        ScriptRunner.Run<HttpResponseMessage>(Send(request, cancellationToken));

    IEnumerator Send(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        var send = base.SendRequestAsync(request, cancellationToken);
        yield return send;
        // Relies on the run ending with the response that is yielded: what follows would treat a
        // good answer as an error.
        if (send.IsCanceled || (send.Success && send.Result.IsSuccessStatusCode)) yield return send.Result;

        // A reload of the player's state on the way has told of its failure already.
        if (send.Exception is ServiceFailedException told) throw new AggregateException(told);

        var response = send.Success ? send.Result : null;
        var error = response == null ? send.Exception! : StatusError(response);
        // Needs an answer, so a send that failed by itself is not exempt. The caller gets a plain
        // Exception with the message only, no longer the status code.
        if (response != null && error is StatusCodeException && IsExempt(request.RequestUri.LocalPath)) throw new AggregateException(new Exception(error.Message));
        if (error is StatusCodeException && request.Properties.ContainsKey(HttpRequestProperties.IsRefusalQuiet)) throw new AggregateException(error);

        var posted = ErrorHandlingContext.PostError(
            response == null ? "" : ((int)response.StatusCode).ToString(CultureInfo.InvariantCulture),
            response?.Headers.GetValueOrDefault("X-REQUEST-ID") ?? "",
            error);
        // Waits for the handlers. The call still fails afterwards, with their exception if they
        // have one, else with the first error.
        yield return posted;
        throw new AggregateException(posted.Exception ?? error);
    }

    /// <summary>
    /// Compares endings, so a prefix before the path does no harm: "/api/list" is exempt,
    /// "/api/user/gift/list" is not.
    /// </summary>
    static bool IsExempt(string path) => Exempt.Any(ending => path.EndsWith(ending, StringComparison.Ordinal));

    static Exception StatusError(HttpResponseMessage response)
    {
        // Asked before the body is looked at, so a 503 means maintenance whatever it contains.
        // Another status, say 400, takes code and message from a decoded answer, or the general
        // error without one.
        if (response.StatusCode == HttpStatusCode.ServiceUnavailable) return new MaintenanceException("Maintenance / Service Unavailable");
        var errorData = HalvoAnswer.Of(response) is { } answer ? ErrorData.Get(answer.errorCode, answer.overrideMessage) : ErrorData.CreateStatusCodeError();
        return new StatusCodeException(errorData, response.StatusCode);
    }
}
