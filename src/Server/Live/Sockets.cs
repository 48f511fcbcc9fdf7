using System;
using System.Collections.Generic;
using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Text;
using System.Threading.Tasks;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;

namespace Halvo.Server;

/// <summary>The channels over which events are pushed, one an account. Nothing is kept for who is not there.</summary>
sealed class Sockets
{
    const string HandshakeId = "258EAFA5-E914-47DA-95CA-C5AB0DC85B11";

    readonly Dictionary<long, Channel> channels = [];

    public bool IsConnected(long account) => channels.ContainsKey(account);

    public void Send(long account, Push push) => channels.GetValueOrDefault(account)?.Send(push.ToFrame());

    public void Close(long account, int code = (int)WebSocketCloseStatus.NormalClosure)
    {
        if (channels.Remove(account, out var channel)) channel.Close(code);
    }

    public void SendAll(Push push)
    {
        foreach (var channel in channels.Values) channel.Send(push.ToFrame());
    }

    public void CloseAll(int code = (int)WebSocketCloseStatus.NormalClosure)
    {
        foreach (var account in new List<long>(channels.Keys)) Close(account, code);
    }

    public async Task Serve(HttpContext context, Gate gate, Sessions sessions)
    {
        var session = (string?)context.Request.Headers["X-Heliofold-Session"];
        var key = (string?)context.Request.Headers.SecWebSocketKey;
        var upgrade = context.Features.Get<IHttpUpgradeFeature>();
        if (key == null || upgrade is not { IsUpgradableRequest: true })
        {
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }
        // Before the handshake is answered: the client may already be opening the next one when it is.
        var channel = new Channel(context.Connection.Id);
        if (await gate.Run(() => Replace(sessions.AccountOf(session), channel)) is not { } account)
        {
            context.Response.StatusCode = StatusCodes.Status401Unauthorized;
            return;
        }
        context.Response.Headers.Upgrade = "websocket";
        context.Response.Headers.Connection = "Upgrade";
        context.Response.Headers.SecWebSocketAccept = Convert.ToBase64String(SHA1.HashData(Encoding.ASCII.GetBytes(key + HandshakeId)));
        try
        {
            await using var stream = await upgrade.UpgradeAsync();
            using var socket = WebSocket.CreateFromStream(stream, new WebSocketCreationOptions { IsServer = true, KeepAliveInterval = TimeSpan.Zero });
            await channel.Run(socket);
        }
        finally
        {
            await gate.Run(() => channels.GetValueOrDefault(account) == channel && channels.Remove(account));
        }
    }

    long? Replace(long? account, Channel channel)
    {
        if (account is not { } id) return null;
        if (channels.TryGetValue(id, out var present) && channel.IsOlderThan(present))
        {
            channel.Close((int)WebSocketCloseStatus.NormalClosure);
            return id;
        }
        Close(id);
        channels[id] = channel;
        return id;
    }
}
