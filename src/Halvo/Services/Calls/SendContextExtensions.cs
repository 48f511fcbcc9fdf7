using Ardun.Net.Http;
using Ardun.ServiceModel;

namespace Halvo.Models;

public static class SendContextExtensions
{
    /// <summary>Has a challenge of the server fetched and answered before the call is sent.</summary>
    public static SendContext RequireChallenge(this SendContext context)
    {
        context.RequestMessage.Properties[HttpRequestProperties.RequireChallenge] = "true";
        return context;
    }

    /// <summary>The caller deals with a refusal himself.</summary>
    public static SendContext RefuseQuietly(this SendContext context)
    {
        context.RequestMessage.Properties[HttpRequestProperties.IsRefusalQuiet] = "true";
        return context;
    }

    /// <summary>Not worth a question when it cannot be sent.</summary>
    public static SendContext LoseQuietly(this SendContext context)
    {
        context.RequestMessage.Properties[HttpRequestProperties.IsLossQuiet] = "true";
        return context;
    }
}
