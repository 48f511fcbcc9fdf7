using System;
using Ardun;
using Ardun.Net.Http;
using Ardun.Util;

namespace Halvo.Net;

/// <summary>Sets the server's clock by every answer that tells the time.</summary>
public sealed class HalvoJsonHttpStatusFilter(IHttpFilter innerFilter) : ChainedHttpFilter(innerFilter)
{
    static readonly TimeSpan ServerZone = TimeSpan.FromHours(9);

    public override Operation<HttpResponseMessage> SendRequestAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
        base.SendRequestAsync(request, cancellationToken).ContinueWith(send =>
        {
            if (HalvoAnswer.Of(send.Result) is { timestamp: not 0 } answer) DateTimeUtil.SetStandardTime(answer.timestamp, ServerZone);
        });
}
