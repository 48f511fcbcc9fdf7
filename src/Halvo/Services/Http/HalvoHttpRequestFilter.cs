/*
 * Takes the session id out of an outgoing request and sets it as the header named by
 * Config.API_SESSION_ID_KEY. For a GET it is looked for among the session parameters, otherwise in
 * the SessionRequest that will become the body.
 */
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Ardun.Net.Http;
using Halvo.Models;

namespace Halvo.Net;

/// <summary>Sends the session id as a header instead of a parameter.</summary>
public sealed class HalvoHttpRequestFilter(IHttpFilter innerFilter) : ChainedHttpFilter(innerFilter)
{
    public override Operation<HttpResponseMessage> SendRequestAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        // A body with a null session, or one that is no SessionRequest, sets no header.
        if (request.Method == HttpMethod.Get) MoveSessionToHeader(request);
        else if (request.GetProperty<object>(HttpRequestProperties.JsonContent) is SessionRequest { session: { } session }) SetSession(request, session);
        return base.SendRequestAsync(request, cancellationToken);
    }

    /// <summary>The list itself stays as it is: a call that is sent again needs it whole.</summary>
    static void MoveSessionToHeader(HttpRequestMessage request)
    {
        if (request.GetProperty<IReadOnlyList<object>>(HttpRequestProperties.SessionParameters) is not { } parameters) return;
        var others = parameters.ToList();
        // The entries must be strings, as the cast in this loop throws on anything else. It runs
        // over the original list, so removing from the copy is allowed.
        foreach (string parameter in parameters)
        {
            if (!HttpApplicationDataFilter.TryGetParameter(parameter, out var name, out var session) || name != "session") continue;
            SetSession(request, session!);
            others.Remove(parameter);
        }
        // If the same message is sent again, the session is no longer found here, but its header
        // is still set from the first time.
        request.Properties[HttpRequestProperties.SessionParameters] = others;
    }

    static void SetSession(HttpRequestMessage request, object session) => request.Headers.AddOrRemove(Config.API_SESSION_ID_KEY, session);
}
