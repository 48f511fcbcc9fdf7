using Ardun;
using Ardun.Data;
using Ardun.Net.Http;
using Engine;
using Halvo.Models;
using Halvo.Models.Data;

namespace Halvo.Tests.Net;

/// <summary>A service as the game's own are, for the calls that no service has yet.</summary>
public sealed class TestService : HalvoServiceBase<TestService.Api>
{
    public enum Api
    {
        Resume,
        Search,
    }

    public Operation<ResumeResponse> Resume(CancellationToken? cancellationToken = null)
    {
        var context = GetContext(HttpMethod.Post, "api/resume", Api.Resume);
        context.PostJsonParameter = new ResumeRequest();
        return context.GetResponseAsync<JsonResponse<ResumeResponse>>(cancellationToken ?? CancellationToken.None).Select(call => call.Result.resultObject!);
    }

    public Operation<JsonResponse<ResumeResponse>> Search(string text) => GetContext(HttpMethod.Get, "api/search", Api.Search)
        .AddParameter("text", text).AddSessionParameter("session").GetResponseAsync<JsonResponse<ResumeResponse>>();

    public sealed class ResumeRequest : RequestBase
    {
        [JsonKey(Required = true)] public string? session => ApplicationData.SessionData.GetOrDefault<string>("session");
    }
}
