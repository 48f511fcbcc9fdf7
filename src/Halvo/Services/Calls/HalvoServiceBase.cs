using System;
using Ardun;
using Ardun.Net.Http;
using Ardun.ServiceModel;
using Engine;
using Halvo.Net;

namespace Halvo.Models;

/// <summary>The base of every service of the game server. <typeparamref name="TApi"/> lists its calls.</summary>
public abstract class HalvoServiceBase<TApi> : WebServiceBase where TApi : struct, Enum
{
    protected override HttpClient GetHttpClient() => HalvoHttpClient.Shared;

    /// <summary>Calls back with the record of every answer of the API before its caller gets it; with none when the call failed.</summary>
    protected void OnReceived<TResponse>(TApi api, Action<Operation, TResponse?> callback) where TResponse : class =>
        RegisterReceivedCallback(api, (operation, answer) =>
        {
            if (answer is not (null or JsonResponse<TResponse>)) Log.Error($"can't cast to JsonResponse. objectType={answer.GetType().Name}");
            callback(operation, (answer as JsonResponse<TResponse>)?.resultObject);
        });
}
