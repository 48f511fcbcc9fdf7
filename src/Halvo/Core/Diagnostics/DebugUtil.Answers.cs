using Ardun;
using Ardun.Net.Http;

namespace Halvo;

public static partial class DebugUtil
{
    /// <summary>As if the server had refused a request.</summary>
    public static Operation<HttpResponseMessage> CreateErrorResponseOperation(HttpRequestMessage request, int errorId, HttpStatusCode statusCode) =>
        Operation<HttpResponseMessage>.Complete(new HttpResponseMessage { RequestMessage = request, StatusCode = statusCode, Content = new ErrorContent(errorId) });
}
