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

    /// <summary>A question within the session. An absent value is sent as an empty text, a list as one parameter an element.</summary>
    protected Operation<TResponse> Get<TResponse>(
        TApi api, string path, CancellationToken? cancellationToken, params ReadOnlySpan<(string Name, object? Value)> parameters)
    {
        var context = GetContext(HttpMethod.Get, path, api).AddSessionParameter("session");
        foreach (var (name, value) in parameters) context.AddParameter(name, value);
        return Send<TResponse>(context, cancellationToken);
    }

    /// <param name="isRefusalQuiet">The caller deals with a refusal himself.</param>
    /// <param name="isLossQuiet">And with a line that is down.</param>
    protected Operation<TResponse> Post<TResponse>(TApi api, string path, RequestBase body, CancellationToken? cancellationToken, bool isRefusalQuiet = false, bool isLossQuiet = false)
    {
        var context = GetContext(HttpMethod.Post, path, api);
        context.PostJsonParameter = body;
        if (body is ChallengeRequest) context.RequireChallenge();
        if (isRefusalQuiet) context.RefuseQuietly();
        if (isLossQuiet) context.LoseQuietly();
        return Send<TResponse>(context, cancellationToken);
    }

    protected static Operation<TResponse> Send<TResponse>(SendContext context, CancellationToken? cancellationToken) =>
        context.GetResponseAsync<JsonResponse<TResponse>>(cancellationToken ?? CancellationToken.None).Select(call => call.Result.resultObject!);

    /// <summary>Calls back with the record of every answer of the API before its caller gets it; with none when the call failed.</summary>
    protected void OnReceived<TResponse>(TApi api, Action<Operation, TResponse?> callback) where TResponse : class =>
        RegisterReceivedCallback(api, (operation, answer) =>
        {
            if (answer is not (null or JsonResponse<TResponse>)) Log.Error($"can't cast to JsonResponse. objectType={answer.GetType().Name}");
            callback(operation, (answer as JsonResponse<TResponse>)?.resultObject);
        });
}
