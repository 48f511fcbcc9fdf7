using System;
using System.Collections.Generic;
using System.Linq;
using System.Net.Http;
using System.Security.Cryptography;
using System.Text;
using System.Threading.Tasks;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Xunit;

namespace Server.Tests;

/// <summary>Speaks to the server as bare HTTP: what it sends can be bent in every way.</summary>
sealed class PlainClient(Uri address, string dataFolder) : IDisposable
{
    readonly SecretSettings secrets = SecretSettings.LoadOrCreate(dataFolder);
    readonly HttpClient http = new() { BaseAddress = address };

    /// <summary>Follows the server's clock, as the game does with every answer.</summary>
    long ahead;

    public string Uuid { get; set; } = Guid.NewGuid().ToString();
    public string Token { get; set; } = "";
    public string Session { get; set; } = "";

    public sealed record Answer(int Status, int Error, string? Message, long Timestamp, Dictionary<string, object?> Result, bool Refresh)
    {
        public object? this[string key] => Result[key];

        public T As<T>() => Json.Read<T>(Json.Write(Fine().Result))!;

        public Answer Fine()
        {
            Assert.True(Error == 0 && Status == 200, $"error {Error} {Message}, status {Status}");
            return this;
        }
    }

    /// <summary>Signs up, accepts the terms and logs in.</summary>
    public async Task<PlainClient> Begin()
    {
        Token = (string)(await Challenged("signup", ("uuid", Uuid))).Fine()["token"]!;
        (await Challenged("accept_terms_of_service", ("token", Token))).Fine();
        await Login();
        return this;
    }

    public async Task<Answer> Login()
    {
        var answer = await Challenged("login", ("token", Token), ("app_version", 1), ("os_type", 2), ("advertising_tracking_enabled", false));
        if (answer.Error == 0) Session = (string)answer["session"]!;
        return answer;
    }

    /// <summary>The player's whole state.</summary>
    public async Task<UserinfoResponse> Info() => (await Get("userinfo")).As<UserinfoResponse>();

    public Task<Answer> Get(string path, params (string Key, object? Value)[] query) =>
        Send(Request(HttpMethod.Get, path + "?" + string.Join('&', query.Select(pair => $"{pair.Key}={Uri.EscapeDataString($"{pair.Value}")}"))));

    public Task<Answer> Post(string path, params (string Key, object? Value)[] body) => PostBody(path, Body(body));

    public (string, object?)[] Receipt(string order, string product) => SampleStore.Receipt(secrets, order, product);

    public Task<Answer> PostBody(string path, string body) => Send(Signed(path, body));

    public async Task<Answer> Challenged(string path, params (string Key, object? Value)[] body) =>
        await Send(new HttpRequestMessage(HttpMethod.Post, "api/" + path) { Content = new StringContent(await ChallengedBody(body)) });

    public async Task<string> ChallengedBody(params (string Key, object? Value)[] body)
    {
        var challenge = (string)(await Get("request_challenge")).Fine()["challenge"]!;
        return Body([.. body, ("challenge", challenge), ("response", Respond(challenge))]);
    }

    public string Respond(string challenge) =>
        Hmac(secrets.ApiResponseSalt, $"{challenge}:{Convert.ToHexStringLower(HMACSHA256.HashData(secrets.ApiPasswordSalt, secrets.ApiRawPassword))}");

    public HttpRequestMessage Signed(string path, string body, long? seconds = null)
    {
        var request = Request(HttpMethod.Post, path);
        var (random, time) = (RandomNumberGenerator.GetHexString(8), seconds ?? DateTimeOffset.UtcNow.ToUnixTimeSeconds() + ahead);
        request.Headers.Add("X-Halvo-Signature", $"{random}:{time}:{Hmac(secrets.ApiSignatureSalt, $"{Session}{body}{random}{time}")}");
        request.Content = new StringContent(body);
        return request;
    }

    public async Task<Answer> Send(HttpRequestMessage request)
    {
        using var response = await http.SendAsync(request);
        var envelope = (Dictionary<string, object?>)JsonValue.Parse(await response.Content.ReadAsByteArrayAsync())!;
        Assert.NotEmpty(response.Headers.GetValues("X-REQUEST-ID"));
        Assert.NotEmpty(response.ReasonPhrase!);
        ahead = (long)envelope["timestamp"]! - DateTimeOffset.UtcNow.ToUnixTimeSeconds();
        return new Answer((int)response.StatusCode, Convert.ToInt32(envelope["error"]), (string?)envelope["override_message"], (long)envelope["timestamp"]!,
            (Dictionary<string, object?>)envelope["result"]!, response.Headers.Contains("X-Halvo-Refresh-Userinfo"));
    }

    public void Dispose() => http.Dispose();

    HttpRequestMessage Request(HttpMethod method, string path)
    {
        var request = new HttpRequestMessage(method, "api/" + path);
        if (Session != "") request.Headers.Add("X-Halvo-Session-ID", Session);
        return request;
    }

    public string Body((string Key, object? Value)[] body)
    {
        var map = body.ToDictionary(pair => pair.Key, pair => pair.Value);
        map["connection_id"] = Guid.NewGuid().ToString();
        if (Session != "") map["session"] = Session;
        return Json.Write(map);
    }

    static string Hmac(byte[] key, string text) => Convert.ToHexStringLower(HMACSHA256.HashData(key, Encoding.UTF8.GetBytes(text)));
}
