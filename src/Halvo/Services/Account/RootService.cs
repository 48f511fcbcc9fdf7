using System;
using System.Text;
using Ardun;
using Ardun.Data;
using Ardun.Net.Http;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

/// <summary>What the game asks before anybody is logged in: addresses, versions, documents and the login challenge.</summary>
public sealed class RootService : HalvoServiceBase<RootService.Api>
{
    const string ContentFolder = "!cdn_base_url/static/json/";

    public const string ChallengeSessionKey = "challenge";
    public const string ResponseSessionKey = "response";
    public const string StoragedMasterDataPath = "Json/StoragedMasterData";

    /// <summary>All tables and values of a document can be read.</summary>
    public static event Action? MasterDataInstalled;

    public enum Api { Ping, Challenge, ValidateName, RequiredVersion, Endpoint, AssetbundleJson, ManifestJson, ClientDataJson }

    public Operation<PingResponse> Ping(CancellationToken? cancellationToken = null) =>
        Send<PingResponse>(GetContext(HttpMethod.Get, "api/ping", Api.Ping), cancellationToken);

    public Operation<ChallengeResponse> Challenge(CancellationToken? cancellationToken = null) =>
        Send<ChallengeResponse>(GetContext(HttpMethod.Get, "api/request_challenge", Api.Challenge), cancellationToken);

    public Operation<ValidateNameResponse> ValidateName(string userName, CancellationToken? cancellationToken = null) =>
        Send<ValidateNameResponse>(
            GetContext(HttpMethod.Get, "api/validate_name", Api.ValidateName).AddParameter("user_name", userName), cancellationToken);

    public Operation<RequiredVersionResponse> RequiredVersion(CancellationToken? cancellationToken = null) =>
        Send<RequiredVersionResponse>(
            GetContext(HttpMethod.Get, "api/!device/required_version", Api.RequiredVersion).AddSessionParameter("os_type"), cancellationToken);

    /// <summary>Asks with the version of the program.</summary>
    public Operation<EndpointResponse> Endpoint(CancellationToken? cancellationToken = null) =>
        Endpoint(Const.GetVersionString(), cancellationToken);

    public Operation<EndpointResponse> Endpoint(string version, CancellationToken? cancellationToken = null) =>
        Send<EndpointResponse>(GetContext(HttpMethod.Get, "api/endpoint", Api.Endpoint).AddParameter("version", version), cancellationToken);

    public Operation<AssetbundleJsonResponse> AssetbundleJson(CancellationToken? cancellationToken = null) =>
        Document<AssetbundleJsonResponse>(Api.AssetbundleJson, "!device/assetbundle_version_!assetbundle_data_version.dat", cancellationToken);

    public Operation<ManifestJsonResponse> ManifestJson(CancellationToken? cancellationToken = null) =>
        Document<ManifestJsonResponse>(Api.ManifestJson, "!device/manifest_version_!assetbundle_data_version.dat", cancellationToken);

    public Operation<ClientDataJsonResponse> ClientDataJson(CancellationToken? cancellationToken = null) =>
        Document<ClientDataJsonResponse>(Api.ClientDataJson, "client_data/!client_data_version.dat", cancellationToken);

    Operation<T> Document<T>(Api api, string path, CancellationToken? cancellationToken) =>
        Send<T>(GetContext(HttpMethod.Get, ContentFolder + path, api), cancellationToken);

    // Puts the answers where the rest of the game reads them.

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
        OnReceived<ClientDataJsonResponse>(Api.ClientDataJson, (_, answer) =>
        {
            if (answer != null) OnReceiveClientDataJsonResponse(answer);
        });
    }

    /// <summary>The error and help texts that are built in, until the server's master data replaces them.</summary>
    public static void LoadStoragedMasterData()
    {
        if (Assets.Load<TextAsset>(StoragedMasterDataPath) is not { } file)
        {
            Debug.LogError("Jsonファイルが存在しません: " + StoragedMasterDataPath);
            return;
        }
        var data = Json.Read<StoragedMasterData>(file.Text)!;
        data.errors.CreateTable();
        data.helps.CreateTable();
    }

    /// <summary>Installs a master document, downloaded or kept from an earlier start.</summary>
    public static void OnReceiveClientDataJsonResponse(ClientDataJsonResponse data)
    {
        data.SetGlobalValues();
        data.SetGameDb();
        SkillData.MakeSkillEffectMasterDataTable();
        MasterDataInstalled?.Invoke();
    }

    /// <summary>The answer to a challenge: proves the knowledge of the API password without sending it.</summary>
    public static string GenerateResponse(string challenge)
    {
        var password = DigestUtill.HmacSha256Hex(Config.API_RAW_PASSWORD, Config.API_PASSWORD_SALT);
        return DigestUtill.HmacSha256Hex(Encoding.UTF8.GetBytes($"{challenge}:{password}"), Config.API_RESPONSE_SALT);
    }

    public void ClearChallengeData()
    {
        ApplicationData.SessionData.Remove(ChallengeSessionKey);
        ApplicationData.SessionData.Remove(ResponseSessionKey);
    }
}
