using System.IO;
using Ardun;
using Ardun.Data;
using Ardun.Net.Http;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class UserService : HalvoServiceBase<UserService.Api>
{
    public UserService() => OnReceived<UserinfoResponse>(Api.Userinfo, (_, answer) =>
    {
        if (answer != null) MyUserData.Instance = answer;
    });

    public enum Api
    {
        PreSignup = 0,
        Signup = 1,
        AcceptTermsOfService = 2,
        Login = 3,
        Userinfo = 6,
    }

    static string TokenFile => TextFileUtil.DocumentPath() + "/oc_token.dat";

    public static void SaveToken(string token)
    {
        TextFileUtil.WriteTextToCompressFile(TokenFile, token);
        ApplicationData.SessionData.Set("token", token);
    }

    public static string LoadToken() => File.Exists(TokenFile) ? TextFileUtil.ReadTextFromCompressFile(TokenFile) : "";

    public Operation<SignupResponse> Signup(CancellationToken cancellationToken)
    {
        var context = GetContext(HttpMethod.Post, "api/signup", Api.Signup).RequireChallenge();
        context.PostJsonParameter = new SignupRequest();
        return context.GetResponseAsync<JsonResponse<SignupResponse>>(cancellationToken).Select(call => call.Result.resultObject!);
    }

    public Operation<AcceptTermsOfServiceResponse> AcceptTermsOfService(CancellationToken cancellationToken)
    {
        var context = GetContext(HttpMethod.Post, "api/accept_terms_of_service", Api.AcceptTermsOfService).RequireChallenge();
        context.PostJsonParameter = new AcceptTermsOfServiceRequest();
        return context.GetResponseAsync<JsonResponse<AcceptTermsOfServiceResponse>>(cancellationToken).Select(call => call.Result.resultObject!);
    }

    public Operation<LoginResponse> Login(CancellationToken cancellationToken)
    {
        var context = GetContext(HttpMethod.Post, "api/login", Api.Login).RequireChallenge();
        context.PostJsonParameter = new LoginRequest();
        return context.GetResponseAsync<JsonResponse<LoginResponse>>(cancellationToken).Select(call => call.Result.resultObject!);
    }

    public Operation<UserinfoResponse> Userinfo(CancellationToken cancellationToken) =>
        GetContext(HttpMethod.Get, "api/userinfo", Api.Userinfo).AddSessionParameter("session")
            .GetResponseAsync<JsonResponse<UserinfoResponse>>(cancellationToken).Select(call => call.Result.resultObject!);

    public abstract class ChallengeRequest : RequestBase
    {
        [JsonKey(Required = true)] public string? challenge => ApplicationData.SessionData.GetOrDefault<string>("challenge");

        [JsonKey(Required = true)] public string? response => ApplicationData.SessionData.GetOrDefault<string>("response");
    }

    public sealed class SignupRequest : ChallengeRequest
    {
        [JsonKey(Required = true)] public string? uuid => ApplicationData.SessionData.GetOrDefault<string>("uuid");
    }

    public sealed class AcceptTermsOfServiceRequest : ChallengeRequest
    {
        [JsonKey(Required = true)] public string? token => ApplicationData.SessionData.GetOrDefault<string>("token");
    }

    public sealed class LoginRequest : ChallengeRequest
    {
        [JsonKey] public int appVersion => ApplicationData.SessionData.GetOrDefault<int>("app_version");

        [JsonKey(Required = true)] public string? token => ApplicationData.SessionData.GetOrDefault<string>("token");

        [JsonKey] public int osType => ApplicationData.SessionData.GetOrDefault<int>("os_type");

        [JsonKey] public string? advertisingId => ApplicationData.SessionData.GetOrDefault<string>("advertising_id");

        [JsonKey] public bool advertisingTrackingEnabled => ApplicationData.SessionData.GetOrDefault<bool>("advertising_tracking_enabled");
    }
}
