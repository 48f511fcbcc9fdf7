using System;
using System.Collections.Concurrent;
using System.Linq;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;
using System.Threading;
using System.Threading.Tasks;
using Xunit;

namespace Engine.Tests.Storage;

public class WebSocketTests
{
    readonly ConcurrentQueue<string> log = new();
    readonly ManualResetEventSlim closed = new();

    static async Task Accept(string head, NetworkStream stream, params byte[] extra)
    {
        var key = Regex.Match(head, "Sec-WebSocket-Key: (.+)\r").Groups[1].Value;
        var accept = Convert.ToBase64String(SHA1.HashData(Encoding.ASCII.GetBytes(key + "258EAFA5-E914-47DA-95CA-C5AB0DC85B11")));
        var answer = $"HTTP/1.1 101 Switching Protocols\r\nUpgrade: websocket\r\nConnection: Upgrade\r\nSec-WebSocket-Accept: {accept}\r\n\r\n";
        await stream.WriteAsync((byte[])[.. Encoding.ASCII.GetBytes(answer), .. extra]);
    }

    static async Task<(int First, byte[] Data)> ReadFrame(NetworkStream stream)
    {
        var head = new byte[6];
        await stream.ReadExactlyAsync(head);
        Assert.True(head[1] > 0x7f, "a client masks");
        var data = new byte[head[1] & 0x7f];
        await stream.ReadExactlyAsync(data);
        return (head[0], data.Select((b, i) => (byte)(b ^ head[2 + (i & 3)])).ToArray());
    }

    WebSocketConnection Connect(TinyServer server) => Connect(new WebSocketConnection($"ws://127.0.0.1:{server.Port}/live") { Headers = { ["X-Session"] = "s1" } });

    WebSocketConnection Connect(WebSocketConnection socket)
    {
        socket.Opened += () => log.Enqueue("open");
        socket.Message += (kind, data) => log.Enqueue($"{kind} {Encoding.UTF8.GetString(data)}");
        socket.Error += (text, error) => log.Enqueue($"error {text} {error is WebSocketFault}");
        socket.Closed += (code, reason) =>
        {
            log.Enqueue($"close {code} {reason}");
            closed.Set();
        };
        socket.Connect();
        return socket;
    }

    string Log()
    {
        Assert.True(closed.Wait(8000), string.Join('|', log));
        Thread.Sleep(50);
        return string.Join('|', log);
    }

    [Fact]
    public void Messages_arrive_whole_and_the_server_closes()
    {
        var seen = "";
        using var server = new TinyServer(async (head, stream) =>
        {
            // The first message comes together with the answer, the second in fragments with a ping between them.
            await Accept(head, stream, 0x81, 3, (byte)'o', (byte)'n', (byte)'e');
            await stream.WriteAsync((byte[])[0x02, 2, (byte)'t', (byte)'w', 0x89, 1, (byte)'p', 0x80, 1, (byte)'o']);
            var (first, data) = await ReadFrame(stream);
            seen = $"{first} {(char)data[0]} {head.Contains("X-Session: s1")}";
            await stream.WriteAsync((byte[])[0x88, 5, 0x0f, 0xa0, .. "bye"u8]);
            Assert.Equal(0x88, (await ReadFrame(stream)).First);
        });
        using var socket = Connect(server);
        Assert.Equal("open|Text one|Binary two|close 4000 bye", Log());
        Assert.Equal($"{0x8a} p True", seen);
    }

    [Fact]
    public void Closing_from_here_ends_with_one_close()
    {
        using var server = new TinyServer(async (head, stream) =>
        {
            await Accept(head, stream);
            var (_, data) = await ReadFrame(stream);
            await stream.WriteAsync((byte[])[0x88, (byte)data.Length, .. data]);
        });
        using var socket = Connect(server);
        socket.Close(1001, "off");
        socket.Close(1000);
        Assert.Equal("open|close 1001 off", Log());
        Assert.Equal(WebSocketConnectionState.Closed, socket.State);
    }

    [Fact]
    public void A_cut_line_is_an_error_and_one_close()
    {
        using var server = new TinyServer((head, stream) => Accept(head, stream));
        using var socket = Connect(server);
        Assert.StartsWith("open|error The header part of a frame cannot be read from the data source. True|close 1006", Log());
    }

    [Theory]
    [InlineData("HTTP/1.1 403 Forbidden\r\n\r\n")]
    [InlineData("HTTP/1.1 101 Switching Protocols\r\nSec-WebSocket-Accept: wrong\r\n\r\n")]
    [InlineData("")]
    public void A_refused_handshake_never_opens(string answer)
    {
        using var server = new TinyServer((_, stream) => TinyServer.Send(stream, answer).AsTask());
        using var socket = Connect(server);
        Assert.Matches("^error [^|]+ True\\|close 1006[^|]*$", Log());
    }

    [Fact]
    public void A_proxy_is_asked_for_a_tunnel()
    {
        var asked = "";
        TinyServer? proxy = null;
        proxy = new TinyServer(async (head, stream) =>
        {
            asked = head;
            await TinyServer.Send(stream, "HTTP/1.1 200 Connection established\r\n\r\n");
            await Accept(await proxy!.ReadHead(stream), stream, 0x88, 0);
        });
        using (proxy)
        using (Connect(new WebSocketConnection("ws://game.invalid/live") { Proxy = new Uri($"http://127.0.0.1:{proxy.Port}"), ProxyCredentials = new("me", "pass") }))
            Assert.Equal("open|close 1005 ", Log());
        Assert.StartsWith("CONNECT game.invalid:80 ", asked);
        Assert.Contains("Proxy-Authorization: Basic bWU6cGFzcw==", asked);
    }

    [Fact]
    public void A_ping_tells_whether_the_other_side_answers()
    {
        using var server = new TinyServer(async (head, stream) =>
        {
            await Accept(head, stream);
            var (_, data) = await ReadFrame(stream);
            await stream.WriteAsync((byte[])[0x8a, (byte)data.Length, .. data]);
            await ReadFrame(stream);
        });
        using var socket = Connect(server);
        Assert.True(socket.Ping());
        Assert.False(socket.Ping());
        Log();
        Assert.False(socket.Ping());
    }

    [Theory]
    [InlineData(new byte[] { 0xc1, 0 }, 1002)]
    [InlineData(new byte[] { 0x81, 0x80, 0, 0, 0, 0 }, 1002)]
    [InlineData(new byte[] { 0x80, 0 }, 1002)]
    [InlineData(new byte[] { 0x81, 1, 0xff }, 1007)]
    [InlineData(new byte[] { 0x82, 127, 0, 0, 1, 0, 0, 0, 0, 0 }, 1009)]
    public void Frames_against_the_protocol_end_the_connection(byte[] frame, int code)
    {
        var told = 0;
        using var server = new TinyServer(async (head, stream) =>
        {
            await Accept(head, stream);
            await stream.WriteAsync(frame);
            var (_, data) = await ReadFrame(stream);
            told = data[0] << 8 | data[1];
        });
        using var socket = Connect(server);
        Assert.Contains($"|close {code}", Log());
        // The other side may hear of it later.
        SpinWait.SpinUntil(() => told != 0, TimeSpan.FromSeconds(5));
        Assert.Equal(code, told);
    }
}
