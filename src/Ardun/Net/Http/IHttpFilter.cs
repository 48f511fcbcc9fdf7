using System;

namespace Ardun.Net.Http;

/// <summary>One link of the chain that every request passes inwards and every answer outwards.</summary>
public interface IHttpFilter : IDisposable
{
    Operation<HttpResponseMessage> SendRequestAsync(HttpRequestMessage request, CancellationToken cancellationToken);
}
