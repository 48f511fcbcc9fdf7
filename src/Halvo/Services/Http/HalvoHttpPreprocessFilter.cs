using System;
using Ardun;
using Ardun.Net.Http;
using Ardun.ServiceModel;
using Halvo.Models.Service;

namespace Halvo.Net;

/// <summary>Fetches a challenge before a request that must answer one.</summary>
public sealed class HalvoHttpPreprocessFilter(IHttpFilter innerFilter) : ChainedHttpFilter(innerFilter)
{
    public override Operation<HttpResponseMessage> SendRequestAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        if (!string.Equals(request.GetProperty<string>(HttpRequestProperties.RequireChallenge), "true", StringComparison.OrdinalIgnoreCase))
        {
            return base.SendRequestAsync(request, cancellationToken);
        }
        var root = Services.Get<RootService>();
        return root.Challenge(cancellationToken).Select(challenge => challenge.Success
            ? base.SendRequestAsync(request, cancellationToken).OnCompleted((Operation<HttpResponseMessage> _) => root.ClearChallengeData())
            : Operation<HttpResponseMessage>.Fault(challenge.Exception!));
    }
}
