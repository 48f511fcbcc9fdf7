using System;
using Ardun;
using Ardun.Net.Http;
using Ardun.Util;
using Halvo.Models;
using Halvo.Models.Data;

namespace Halvo.Net;

/// <summary>Sets the server's clock by every answer that tells the time, and sends again what was refused because the clock was wrong.</summary>
public sealed class HalvoJsonHttpStatusFilter(IHttpFilter innerFilter) : ChainedHttpFilter(innerFilter)
{
    static readonly TimeSpan ServerZone = TimeSpan.FromHours(9);

    /// <summary>
    /// An answer may have waited through the sleep of the computer: by its time, the next call is signed hours too early.
    /// A refusal has changed nothing, and tells the right time.
    /// </summary>
    public override Operation<HttpResponseMessage> SendRequestAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
        Send(request, cancellationToken).Select(first => first.Success && IsLate(request, HalvoAnswer.Of(first.Result)) ? Send(request, cancellationToken) : first);

    Operation<HttpResponseMessage> Send(HttpRequestMessage request, CancellationToken cancellationToken) =>
        base.SendRequestAsync(request, cancellationToken).ContinueWith(send =>
        {
            if (HalvoAnswer.Of(send.Result) is { timestamp: not 0 } answer) DateTimeUtil.SetStandardTime(answer.timestamp, ServerZone);
        });

    static bool IsLate(HttpRequestMessage request, JsonResponse? answer) =>
        answer is { errorCode: (int)ErrorData.ErrorId.InvalidData } && HalvoHttpSignatureFilter.IsFarFrom(answer.timestamp, request);
}
