using System;
using Ardun;
using Ardun.Net.Http;
using Ardun.ServiceModel;
using Ardun.Util;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo.Net;

/// <summary>Fetches a challenge before a request that must answer one.</summary>
public sealed class HalvoHttpPreprocessFilter(IHttpFilter innerFilter) : ChainedHttpFilter(innerFilter)
{
    /// <summary>A little less than the server waits for the answer to a challenge.</summary>
    static readonly TimeSpan ChallengeLife = TimeSpan.FromSeconds(50);

    /// <summary>The player may have thought for long about trying again: what is refused then gets a new challenge.</summary>
    public override Operation<HttpResponseMessage> SendRequestAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        if (!string.Equals(request.GetProperty<string>(HttpRequestProperties.RequireChallenge), "true", StringComparison.OrdinalIgnoreCase))
        {
            return base.SendRequestAsync(request, cancellationToken);
        }
        var begin = DateTimeUtil.DeviceClock();
        return SendChallenged(request, cancellationToken).Select(first => first.Success
            && HalvoAnswer.Of(first.Result) is { errorCode: (int)ErrorData.ErrorId.InvalidData }
            && (DateTimeUtil.DeviceClock() - begin).Duration() > ChallengeLife ? SendChallenged(request, cancellationToken) : first);
    }

    Operation<HttpResponseMessage> SendChallenged(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        var root = Services.Get<RootService>();
        return root.Challenge(cancellationToken).Select(challenge => challenge.Success
            ? base.SendRequestAsync(request, cancellationToken).OnCompleted((Operation<HttpResponseMessage> _) => root.ClearChallengeData())
            : Operation<HttpResponseMessage>.Fault(challenge.Exception!));
    }
}
