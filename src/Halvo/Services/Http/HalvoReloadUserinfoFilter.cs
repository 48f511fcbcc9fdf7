/*
 * Looks at answers on their way back. A successful login has its session stored in SessionData,
 * where HalvoHttpSignatureFilter finds it for later POSTs. If the answer has the refresh header,
 * UserService.Userinfo runs before the response is passed on.
 */
using System.Collections;
using Ardun;
using Ardun.Data;
using Ardun.Net.Http;
using Ardun.ServiceModel;
using Halvo.Models;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo.Net;

/// <summary>Keeps the session of a login, and reloads the player's state when the server asks for it, before the caller goes on.</summary>
public sealed class HalvoReloadUserinfoFilter(IHttpFilter innerFilter) : ChainedHttpFilter(innerFilter)
{
    const string RefreshHeader = "X-Halvo-Refresh-Userinfo";

    public override Operation<HttpResponseMessage> SendRequestAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
        cancellationToken.IsCancellationRequested
            ? Operation<HttpResponseMessage>.Canceled
            : ScriptRunner.Run<HttpResponseMessage>(Send(request, cancellationToken), cancellationToken);

    IEnumerator Send(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        var send = base.SendRequestAsync(request, cancellationToken);
        yield return send;
        var response = send.Result;
        if (HalvoAnswer.Of(response) is JsonResponse<LoginResponse> login)
        {
            // A refused login ends here with its answer, so it neither replaces a stored session
            // nor starts a reload.
            if (login.errorCode != 0) yield return response;
            // Stored before the reload below, so that the reload already finds the new session.
            if (login.resultObject?.session is { } session) ApplicationData.SessionData.Set("session", session);
        }
        if (response.Headers.ContainsKey(RefreshHeader))
        {
            var reload = Services.Get<UserService>().Userinfo(cancellationToken);
            yield return reload;
            // A failed reload fails the whole call, although the server has answered the request
            // itself.
            if (!reload.Success) throw new AggregateException(reload.Exception!);
        }
        yield return response;
    }
}
