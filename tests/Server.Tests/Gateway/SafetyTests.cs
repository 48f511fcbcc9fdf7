using System;
using System.Net.Http;
using System.Net.Sockets;
using System.Text;
using System.Threading.Tasks;
using Ardun.Util;
using Xunit;

namespace Server.Tests;

public class SafetyTests
{
    [Fact]
    public async Task Requests_that_prove_nothing_are_refused()
    {
        using var house = new ServerHouse();
        using var client = await house.Player();
        var now = DateTimeOffset.UtcNow.ToUnixTimeSeconds();

        Assert.Equal(1003, (await client.Send(client.Signed("resume", "{}", now - 400))).Error);
        var tampered = client.Signed("resume", "{}");
        tampered.Content = new StringContent("{ }");
        Assert.Equal(1003, (await client.Send(tampered)).Error);
        var again = client.Signed("resume", "{\"a\":1}");
        await client.Send(again);
        var replayed = new HttpRequestMessage(HttpMethod.Post, "api/resume") { Content = new StringContent("{\"a\":1}") };
        foreach (var header in again.Headers) replayed.Headers.Add(header.Key, header.Value);
        Assert.Equal(1003, (await client.Send(replayed)).Error);

        using var stranger = house.Client();
        Assert.Equal(1002, (await stranger.Get("userinfo")).Error);
        stranger.Session = "' OR 1=1 --";
        Assert.Equal(1002, (await stranger.Get("userinfo")).Error);

        // A new login ends the older session.
        var old = client.Session;
        await client.Login();
        client.Session = old;
        Assert.Equal(1002, (await client.Get("userinfo")).Error);
    }

    [Fact]
    public async Task A_challenge_serves_one_request_for_a_minute()
    {
        using var house = new ServerHouse();
        using var client = house.Client();
        Task<PlainClient.Answer> Send(string body) => client.Send(new HttpRequestMessage(HttpMethod.Post, "api/signup") { Content = new StringContent(body) });

        var first = await client.ChallengedBody(("uuid", client.Uuid));
        var token = (await Send(first)).Fine()["token"];
        Assert.Equal(token, (await Send(first)).Fine()["token"]);
        Assert.Equal(1003, (await Send(first.Replace(client.Uuid, Guid.NewGuid().ToString()))).Error);

        var late = await client.ChallengedBody(("uuid", client.Uuid));
        house.Server.Developer.MoveClock(TimeSpan.FromSeconds(61));
        Assert.Equal(1003, (await Send(late)).Error);
        Assert.Equal(1003, (await Send("""{"uuid":"12345678","challenge":"x","response":"y"}""")).Error);
    }

    [Fact]
    public async Task Who_is_logged_in_stays_so_when_the_clock_is_moved()
    {
        using var house = new ServerHouse();
        using var client = await house.Player();
        for (var hour = 0; hour < 3; hour++)
        {
            house.Server.Developer.StepClock(TimeSpan.FromHours(1));
            (await client.Post("resume")).Fine();
        }
        house.Server.Developer.MoveClock(TimeSpan.FromDays(40));
        (await client.Post("resume")).Fine();
    }

    [Theory]
    [InlineData("Host", "pages.example", 403)]
    [InlineData("Origin", "http://pages.example", 403)]
    [InlineData("Host", "localhost", 200)]
    public async Task Web_pages_are_kept_out(string header, string value, int status)
    {
        using var house = new ServerHouse();
        using var browser = new HttpClient { BaseAddress = house.Server.Address };
        var request = new HttpRequestMessage(HttpMethod.Get, "api/endpoint");
        request.Headers.Add(header, value);
        Assert.Equal(status, (int)(await browser.SendAsync(request)).StatusCode);
    }

    [Theory]
    [InlineData("not json", 400)]
    [InlineData("[1]", 400)]
    [InlineData("{\"uuid\":\"half a pair \\ud800\"}", 400)]
    [InlineData("{\"uuid\":[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[[", 400)]
    [InlineData("{}", 200)]
    [InlineData(null, 400)]
    public async Task Broken_bodies_are_refused(string? body, int status)
    {
        using var house = new ServerHouse();
        using var client = house.Client();
        body ??= $"{{\"uuid\":\"{new string('a', 300_000)}\"}}";
        var answer = await client.Send(new HttpRequestMessage(HttpMethod.Post, "api/signup") { Content = new StringContent(body) });
        Assert.Equal((status, 1003), (answer.Status, answer.Error));
    }

    [Theory]
    [InlineData("/api/unknown")]
    [InlineData("/api/../secrets.json")]
    [InlineData("/static/../secrets.json")]
    [InlineData("/static/..%2f..%2fsecrets.json")]
    [InlineData("/static/json/client_data/..%5c..%5csecrets.json")]
    [InlineData("/dev/dice")]
    public async Task Addresses_lead_only_to_what_is_listed(string path)
    {
        using var house = new ServerHouse();
        using var connection = new TcpClient("127.0.0.1", house.Server.Address.Port);
        var stream = connection.GetStream();
        await stream.WriteAsync(Encoding.ASCII.GetBytes($"GET {path} HTTP/1.1\r\nHost: localhost\r\nConnection: close\r\n\r\n"));
        var answer = await new System.IO.StreamReader(stream).ReadToEndAsync();
        Assert.StartsWith("HTTP/1.1 404 Not Found", answer);
    }

    [Fact]
    public async Task Neither_log_nor_saved_game_tells_a_secret()
    {
        using var house = new ServerHouse();
        using var client = await house.Player();
        house.Server.Developer.Next("ping", Halvo.Server.Trick.Status, 500);
        await client.Get("ping");
        house.Server.Dispose();
        var secrets = SecretSettings.LoadOrCreate(house.Folder);
        var saved = Encoding.Latin1.GetString(System.IO.File.ReadAllBytes(System.IO.Path.Combine(house.Folder, "game.db")));
        foreach (var secret in new[] { client.Token, client.Session, secrets.DeveloperToken, Convert.ToBase64String(secrets.ApiRawPassword) })
        {
            Assert.DoesNotContain(secret, string.Join('\n', house.Log));
            Assert.DoesNotContain(secret, saved);
        }
    }
}
