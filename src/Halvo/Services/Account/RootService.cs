using Ardun;
using Ardun.Net.Http;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

/// <summary>What the game asks before anybody is logged in: addresses, versions, documents and the login challenge.</summary>
public sealed partial class RootService : HalvoServiceBase<RootService.Api>
{
    const string ContentFolder = "!cdn_base_url/static/json/";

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
}
