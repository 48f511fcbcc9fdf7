using System.Collections.Generic;
using System.Threading.Tasks;
using Xunit;

namespace Engine.Tests.Storage;

public class WebRequestTests : HostTest
{
    [Theory]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 4\r\nX-Way: a\r\n\r\nbody", null, "HTTP/1.1 200 OK", "body")]
    [InlineData("HTTP/1.1 503 \r\nContent-Length: 4\r\nX-Way: a\r\n\r\nbusy", "503 Service Unavailable", "HTTP/1.1 503 Service Unavailable", "busy")]
    [InlineData("HTTP/1.1 404 Gone Fishing\r\nX-Way: a\r\nContent-Length: 0\r\n\r\n", "404 Gone Fishing", "HTTP/1.1 404 Gone Fishing", "")]
    public void An_answer_brings_status_headers_and_body(string answer, string? error, string status, string body)
    {
        using var server = new TinyServer((_, stream) => TinyServer.Send(stream, answer).AsTask());
        using var request = new WebRequest($"http://127.0.0.1:{server.Port}/a?b=1");
        Assert.True(Host.StepUntil(() => request.Done));
        Assert.Equal((error, status, body, "a"), (request.Error, request.Headers["status"], request.Text, request.Headers["x-way"]));
    }

    [Theory]
    [InlineData("http://127.0.0.1:1/")]
    [InlineData("http://no-such-host.invalid/")]
    [InlineData("file:///etc/hostname")]
    [InlineData("not an address")]
    public void Without_an_answer_there_is_only_an_error(string address)
    {
        using var request = new WebRequest(address);
        Assert.True(Host.StepUntil(() => request.Done));
        Assert.NotEmpty(request.Error!);
        Assert.False(request.Headers.ContainsKey("STATUS"));
    }

    [Fact]
    public void A_body_that_breaks_off_is_no_success()
    {
        using var server = new TinyServer((_, stream) => TinyServer.Send(stream, "HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\nhalf").AsTask());
        using var request = new WebRequest($"http://127.0.0.1:{server.Port}/");
        Assert.True(Host.StepUntil(() => request.Done));
        Assert.NotNull(request.Error);
        Assert.False(request.Headers.ContainsKey("STATUS"));
    }

    [Fact]
    public void Progress_moves_with_every_block_and_stands_while_the_server_stalls()
    {
        var go = new TaskCompletionSource();
        var more = new TaskCompletionSource();
        using var server = new TinyServer(async (_, stream) =>
        {
            await TinyServer.Send(stream, "HTTP/1.1 200 OK\r\nConnection: close\r\n\r\n");
            await go.Task;
            await TinyServer.Send(stream, "one");
            await more.Task;
            await TinyServer.Send(stream, "two");
            await Task.Delay(-1);
        });
        using var request = new WebRequest($"http://127.0.0.1:{server.Port}/");
        Host.StepUntil(() => server.Requests > 0);
        Assert.Equal(0, request.Progress);
        go.SetResult();
        Assert.True(Host.StepUntil(() => request.Progress > 0));
        var first = request.Progress;
        more.SetResult();
        Assert.True(Host.StepUntil(() => request.Progress > first));
        Assert.False(request.Done);
        request.Dispose();
        Assert.True(request.Done);
        Assert.NotNull(request.Error);
    }

    [Theory]
    [InlineData(false, "GET ")]
    [InlineData(true, "POST ")]
    public void Even_an_empty_body_makes_a_post(bool body, string method)
    {
        var head = "";
        using var server = new TinyServer((text, stream) =>
        {
            head = text;
            return TinyServer.Send(stream, "HTTP/1.1 204 No Content\r\n\r\n").AsTask();
        });
        using var request = new WebRequest($"http://127.0.0.1:{server.Port}/", body ? [] : null, new Dictionary<string, string> { ["Content-Type"] = "application/json; charset=utf-8", ["X-Id"] = "7" });
        Assert.True(Host.StepUntil(() => request.Done));
        Assert.Null(request.Error);
        Assert.StartsWith(method, head);
        Assert.Contains("X-Id: 7", head);
        Assert.Equal(body, head.Contains("Content-Type: application/json; charset=utf-8"));
    }
}
