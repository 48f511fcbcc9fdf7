using Ardun.Net.Http;
using Ardun.ServiceModel;
using Engine;

namespace Halvo.Models;

/// <summary>What every answer of the server says about itself.</summary>
[JsonObject(OptIn = true)]
public class JsonResponse : IServiceResponse
{
    /// <summary>The server's time in Unix seconds; 0 in stored documents.</summary>
    [JsonKey] public long timestamp { get; set; }

    [JsonKey("error")] public int errorCode { get; set; }

    /// <summary>Replaces the text of the error table, never its action.</summary>
    [JsonKey("override_message")] public string? overrideMessage { get; set; }

    [JsonKey("status")] public HttpStatusCode httpStatus { get; private set; } = HttpStatusCode.Ok;

    public bool Success => errorCode == 0 && (int)httpStatus is >= 200 and <= 299;

    public int ErrorCode => errorCode;
}
