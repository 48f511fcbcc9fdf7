using System;
using System.Collections.Generic;
using System.IO;
using System.Text;
using System.Threading.Tasks;
using Xunit;

namespace Engine.Tests.Storage;

public sealed class ResidentServerTests : HostTest, IResidentServer
{
    readonly TinyServer network = new((_, stream) => TinyServer.Send(stream, "HTTP/1.1 200 OK\r\nContent-Length: 7\r\n\r\nnetwork").AsTask());

    Uri Address => new($"http://127.0.0.1:{network.Port}/");

    [Theory]
    [InlineData("good", null, "HTTP/1.1 200 OK", "POST good 7")]
    [InlineData("busy", "503 Service Unavailable", "HTTP/1.1 503 Service Unavailable", "POST busy 7")]
    [InlineData("file", null, "HTTP/1.1 200 OK", "network")]
    [InlineData("broken", "The line is cut.", null, "")]
    [InlineData("fault", "Nobody thought of this.", null, "")]
    public void It_answers_as_a_server_in_the_network_does(string path, string? error, string? status, string body)
    {
        ResidentServers.Add(Address, this);
        using var request = new WebRequest($"{Address}{path}", Encoding.UTF8.GetBytes("POST"), new Dictionary<string, string> { ["X-Id"] = "7" });
        Assert.True(Host.StepUntil(() => request.Done));
        Assert.Equal((error, status, body), (request.Error, request.Headers.GetValueOrDefault("STATUS"), request.Text));
    }

    [Fact]
    public void One_that_has_stopped_is_looked_for_in_the_network()
    {
        ResidentServers.Add(Address, this);
        ResidentServers.Remove(Address);
        using var request = new WebRequest($"{Address}good");
        Assert.True(Host.StepUntil(() => request.Done));
        Assert.Equal("network", request.Text);
    }

    public override void Dispose()
    {
        ResidentServers.Remove(Address);
        network.Dispose();
        base.Dispose();
    }

    Task<WebAnswer>? IResidentServer.Answer(Uri address, byte[]? body, IReadOnlyDictionary<string, string> headers) => address.AbsolutePath switch
    {
        "/file" => null,
        "/broken" => Task.FromException<WebAnswer>(new IOException("The line is cut.")),
        "/fault" => throw new NullReferenceException("Nobody thought of this."),
        var path => Task.FromResult(new WebAnswer(path == "/busy" ? 503 : 200, new Dictionary<string, string>(),
            Encoding.UTF8.GetBytes($"{Encoding.UTF8.GetString(body!)} {path[1..]} {headers["X-Id"]}"))),
    };
}
