using System;
using System.Collections.Generic;
using System.Net.WebSockets;
using System.Threading;
using System.Threading.Tasks;
using MessagePack;
using Xunit;

namespace Server.Tests;

public class ChannelTests
{
    [Fact]
    public async Task Events_are_pushed_to_the_newest_connection_of_a_session()
    {
        using var house = new ServerHouse();
        using var client = await house.Player();
        var stranger = await Assert.ThrowsAsync<WebSocketException>(() => Connect(house, "nobody"));
        Assert.Contains("401", stranger.Message);

        using var first = await Connect(house, client.Session);
        using var second = await Connect(house, client.Session);
        Assert.Equal(WebSocketCloseStatus.NormalClosure, (await first.ReceiveAsync(new byte[10], Soon())).CloseStatus);

        house.Server.Developer.Push(4, 6, new() { ["1"] = 5L, ["2"] = new Dictionary<string, object?> { ["1"] = 3L, ["2"] = 4L }, ["3"] = null });
        house.Server.Developer.CloseSockets(1001);
        Assert.Equal("""{"0":4,"1":6,"2":{"1":5,"2":{"1":3,"2":4}}}""", MessagePackSerializer.ConvertToJson((await Read(second)).AsMemory()));
        Assert.Equal((WebSocketCloseStatus)1001, (await second.ReceiveAsync(new byte[10], Soon())).CloseStatus);

        // A new login ends the session, and with it the channel.
        using var third = await Connect(house, client.Session);
        await client.Login();
        Assert.Equal(WebSocketCloseStatus.NormalClosure, (await third.ReceiveAsync(new byte[10], Soon())).CloseStatus);
    }

    internal static async Task<ClientWebSocket> Connect(ServerHouse house, string session)
    {
        var socket = new ClientWebSocket();
        socket.Options.SetRequestHeader("X-Heliofold-Session", session);
        await socket.ConnectAsync(new Uri($"ws://{house.Server.Address.Authority}/ws"), Soon());
        return socket;
    }

    internal static async Task<byte[]> Read(ClientWebSocket socket)
    {
        var buffer = new byte[1000];
        var result = await socket.ReceiveAsync(buffer, Soon());
        Assert.Equal(WebSocketMessageType.Binary, result.MessageType);
        return buffer[..result.Count];
    }

    static CancellationToken Soon() => new CancellationTokenSource(TimeSpan.FromSeconds(5)).Token;
}
