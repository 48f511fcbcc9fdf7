using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Net;
using System.Threading;
using System.Threading.Tasks;
using Ardun;
using Ardun.Net.WebSockets;
using Ardun.Runtime.Serialization;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Formatters;
using Halvo.Models.Messages;
using Xunit;
using WebSocketConnection = Ardun.ServiceModel.WebSocketConnection;

namespace Halvo.Tests.Net;

public sealed class WebSocketTests : HostTest
{
    /// <param name="frames">Kind and length of each.</param>
    /// <param name="expected">The heads without their keys; ! for a frame that is refused.</param>
    [Theory]
    [InlineData("BinaryMessage 100", "82E4")]
    [InlineData("TextMessage 300", "81FE012C")]
    [InlineData("BinaryMessage 70000", "82FF0000000000011170")]
    [InlineData("TextMessage 0", "8180")]
    [InlineData("TextFragment 1 PingPong 2 TextFragment 3 BinaryMessage 4 TextMessage 5 BinaryMessage 6", "0181 8982 0083 ! 8085 8286")]
    [InlineData("Close 2 UnsolicitedPong 0 99 1", "8882 8A80 !")]
    public async Task FramesAreWrittenMasked(string frames, string expected)
    {
        using var stream = new MemoryStream();
        using var writeLock = new SemaphoreSlim(1);
        var handle = WebSocketBaseProtocol.CreateWebSocketHandle(stream, writeLock, 16384);
        var heads = new List<string>();
        var words = frames.Split(' ');
        for (var i = 0; i < words.Length; i += 2)
        {
            var data = new byte[int.Parse(words[i + 1])];
            new Random(i).NextBytes(data);
            var done = new TaskCompletionSource<WebSocketCallbackData>();
            WebSocketBaseProtocol.RegisterCallback(handle, done.SetResult);
            stream.SetLength(0);
            try
            {
                WebSocketBaseProtocol.BeginSendWebSocketFrame(handle, data, Enum.Parse<WebSocketBufferType>(words[i]));
            }
            catch (WebSocketException)
            {
                heads.Add("!");
                continue;
            }
            var sent = await done.Task;
            var written = stream.ToArray();
            var head = written.Length - data.Length - 4;
            Assert.Equal((true, data.Length, !words[i].EndsWith("Fragment")), (sent.Success, sent.Count, sent.EndOfMessage));
            Assert.Equal(data, written[(head + 4)..].Select((value, place) => (byte)(value ^ written[head + place % 4])));
            heads.Add(Convert.ToHexString(written, 0, head));
        }
        Assert.Equal(expected, string.Join(' ', heads));
        WebSocketBaseProtocol.ReleaseHandle(handle);
        Assert.Equal("Invalid handle #" + handle, Assert.Throws<ArgumentException>(() => WebSocketBaseProtocol.RegisterCallback(handle, _ => { })).Message);
    }

    [Fact]
    public void WhatIsSentComesBackInPieces()
    {
        using var server = new EchoSocket();
        using var connection = new WebSocketConnection(server.Socket);
        Assert.Throws<InvalidOperationException>(() => connection.ReceiveAsync(new byte[1], Ardun.CancellationToken.None));
        Finish(connection.ConnectAsync(Ardun.CancellationToken.None));
        var data = new byte[20_000];
        new Random(1).NextBytes(data);
        var buffer = new byte[8192];
        var early = connection.ReceiveAsync(buffer, Ardun.CancellationToken.None);
        Assert.Throws<InvalidOperationException>(() => connection.ReceiveAsync(buffer, Ardun.CancellationToken.None));
        Finish(connection.SendAsync(data, Ardun.CancellationToken.None));
        var received = new List<byte>();
        var results = new List<ReceiveResult>();
        for (var receive = early; ; receive = connection.ReceiveAsync(buffer, Ardun.CancellationToken.None))
        {
            Finish(receive);
            results.Add(receive.Result);
            received.AddRange(buffer[..receive.Result.Count]);
            if (receive.Result.EndOfPayload) break;
        }
        Assert.Equal([(8192, false), (8192, false), (3616, true)], results.Select(result => (result.Count, result.EndOfPayload)));
        Assert.Equal(data, received);

        Finish(connection.CloseAsync(Ardun.CancellationToken.None));
        var last = connection.ReceiveAsync(buffer, Ardun.CancellationToken.None);
        Finish(last);
        Assert.False(last.Result.Success);
        Finish(connection.ConnectAsync(Ardun.CancellationToken.None));
        Assert.True(connection.IsConnected);
    }

    [Fact]
    public void OptionsGoWithTheOpeningRequest()
    {
        using var server = new EchoSocket();
        var cookies = new CookieContainer();
        cookies.Add(new Cookie("for", "us", "/", server.Socket.Host));
        cookies.Add(new Cookie("for", "others", "/", "elsewhere.test"));
        using var connection = new WebSocketConnection(server.Socket, WebSocketConnectionMode.Text, new ClientWebSocketOptions { Cookies = cookies, SubProtocols = ["second", "first"] });
        Finish(connection.ConnectAsync(Ardun.CancellationToken.None));
        Assert.Equal("for=us", server.Opening!["Cookie"]);
        Assert.Equal("second", connection.Client.SubProtocol);
        Assert.Throws<ArgumentOutOfRangeException>(() => new ClientWebSocketOptions { KeepAliveInterval = TimeSpan.FromSeconds(-1) });
    }

    [Fact]
    public void ServiceGetsObjectsFromItsFormatter()
    {
        var frame = PackedValue.Write(new PackedMap { [0] = 2L, [1] = 2L, [2] = new PackedMap { [1] = 77L } });
        var unknown = PackedValue.Write(new PackedMap { [0] = 9L, [1] = 2L, [2] = new PackedMap() });
        using var server = new EchoSocket(unknown, frame);
        using var service = new Rooms(server.Socket);
        Finish(service.ConnectAsync(Ardun.CancellationToken.None));
        Wait(() => service.Received.Count > 0);
        var message = Assert.IsType<RoomLeaveMessage>(Assert.Single(service.Received));
        Assert.Equal(((byte)2, (byte)2, 77L), (message.NamespaceCode, message.EventCode, message.userId));
    }

    void Finish(Operation operation)
    {
        Wait(() => operation.IsCompleted);
        Assert.Null(operation.Exception);
    }

    sealed class Rooms(Uri uri) : WebSocketServiceBase(uri, new ClientWebSocketOptions(), new MsgPackFormatter((space, _) => space == 2 ? new RoomLeaveMessage() : null))
    {
        public List<ProtocolObject> Received { get; } = [];

        protected override void OnProtocolObjectReceived(ProtocolObject protocolObject) => Received.Add(protocolObject);
    }

    /// <summary>Says its greetings and then whatever it hears.</summary>
    sealed class EchoSocket(params byte[][] greetings) : Loopback
    {
        public System.Collections.Specialized.NameValueCollection? Opening { get; private set; }

        public Uri Socket => new(Address.Replace("http", "ws"));

        protected override async Task Answer(HttpListenerContext context)
        {
            Opening = context.Request.Headers;
            var socket = (await context.AcceptWebSocketAsync(Opening["Sec-WebSocket-Protocol"]?.Split(',')[0]!)).WebSocket;
            foreach (var greeting in greetings) await socket.SendAsync(greeting, System.Net.WebSockets.WebSocketMessageType.Binary, true, default);
            _ = Echo(socket);
        }

        static async Task Echo(System.Net.WebSockets.WebSocket socket)
        {
            var buffer = new byte[5000];
            while (true)
            {
                var heard = await socket.ReceiveAsync(buffer, default);
                if (heard.MessageType == System.Net.WebSockets.WebSocketMessageType.Close) break;
                await socket.SendAsync(buffer.AsMemory(0, heard.Count), heard.MessageType, heard.EndOfMessage, default);
            }
            await socket.CloseOutputAsync(System.Net.WebSockets.WebSocketCloseStatus.NormalClosure, null, default);
        }
    }
}
