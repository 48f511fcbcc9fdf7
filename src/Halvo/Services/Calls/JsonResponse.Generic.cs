using Engine;

namespace Halvo.Models;

/// <summary>An answer with the record that was asked for.</summary>
public class JsonResponse<TResult> : JsonResponse
{
    [JsonKey("result")] public TResult? resultObject { get; set; }
}
