using System;

namespace Ardun.Net.Http;

/// <summary>One link of the chain that every request passes inwards and every answer outwards.</summary>
public interface IHttpFilter : IDisposable
{
    /// <summary>How long the end of the chain waits for an answer.</summary>
    TimeSpan Timeout { get; set; }

    Operation<HttpResponseMessage> SendRequestAsync(HttpRequestMessage request, CancellationToken cancellationToken);
}
