using System.Text;
using Ardun;
using Ardun.Data;
using Ardun.Net.Http;
using Ardun.Util;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class RootService : HalvoServiceBase<RootService.Api>
{
    const string ChallengeSessionKey = "challenge";
    const string ResponseSessionKey = "response";

    public RootService()
    {
        OnReceived<ChallengeResponse>(Api.Challenge, (_, answer) =>
        {
            if (answer == null) return;
            ApplicationData.SessionData.Set(ChallengeSessionKey, answer.challenge);
            ApplicationData.SessionData.Set(ResponseSessionKey, GenerateResponse(answer.challenge));
        });
        OnReceived<RequiredVersionResponse>(Api.RequiredVersion, (_, answer) =>
        {
            if (answer == null) return;
            ApplicationData.SessionData.Set("cdn_base_url", answer.cdnBaseUrl);
            ApplicationData.SessionData.Set("client_data_version", answer.clientDataVersion);
            ApplicationData.SessionData.Set("assetbundle_data_version", answer.assetbundleVersion);
            ApplicationData.SessionData.Set("assetbundle_version", answer.assetbundleVersion);
            Config.SetCdnBaseUrl(answer.cdnBaseUrl);
        });
        OnReceived<EndpointResponse>(Api.Endpoint, (_, answer) =>
        {
            if (answer != null) Config.SetupUri(answer.api, answer.ws);
        });
    }

    public enum Api
    {
        Ping = 0,
        Challenge = 1,
        ValidateName = 2,
        RequiredVersion = 3,
        Endpoint = 4,
        AssetbundleJson = 5,
        ManifestJson = 6,
        ClientDataJson = 7,
    }

    public Operation<ChallengeResponse> Challenge(CancellationToken cancellationToken) =>
        GetContext(HttpMethod.Get, "api/request_challenge", Api.Challenge)
            .GetResponseAsync<JsonResponse<ChallengeResponse>>(cancellationToken).Select(call => call.Result.resultObject!);

    public Operation<RequiredVersionResponse> RequiredVersion(CancellationToken cancellationToken) =>
        GetContext(HttpMethod.Get, "api/!device/required_version", Api.RequiredVersion).AddSessionParameter("os_type")
            .GetResponseAsync<JsonResponse<RequiredVersionResponse>>(cancellationToken).Select(call => call.Result.resultObject!);

    public Operation<EndpointResponse> Endpoint(string version, CancellationToken cancellationToken) =>
        GetContext(HttpMethod.Get, "api/endpoint", Api.Endpoint).AddParameter("version", version)
            .GetResponseAsync<JsonResponse<EndpointResponse>>(cancellationToken).Select(call => call.Result.resultObject!);

    public void ClearChallengeData()
    {
        ApplicationData.SessionData.Remove(ChallengeSessionKey);
        ApplicationData.SessionData.Remove(ResponseSessionKey);
    }

    static string GenerateResponse(string challenge)
    {
        var password = DigestUtill.HmacSha256Hex(Config.API_RAW_PASSWORD, Config.API_PASSWORD_SALT);
        return DigestUtill.HmacSha256Hex(Encoding.UTF8.GetBytes($"{challenge}:{password}"), Config.API_RESPONSE_SALT);
    }
}
