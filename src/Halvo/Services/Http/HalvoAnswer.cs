using System;
using Ardun.Net.Http;
using Halvo.Models;

namespace Halvo.Net;

static class HalvoAnswer
{
    /// <summary>The decoded answer, when the call expects one and the body is one.</summary>
    public static JsonResponse? Of(HttpResponseMessage response) =>
        response.RequestMessage?.GetProperty<Type>(HttpRequestProperties.ContractType) is { } contract
        && response.Content is HttpJsonContent content
            ? content.ReadAsObject(contract) as JsonResponse
            : null;
}
