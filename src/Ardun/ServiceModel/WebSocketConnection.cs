/*
 * Fits a ClientWebSocket to the ConnectionBase contract. Calls go to the current Client, which
 * ConnectAsync replaces when the old one has closed or begun to close. Uri and options are kept
 * for that, so a caller should read Client anew after connecting.
 */
using System;
using Ardun.Net.WebSockets;

namespace Ardun.ServiceModel;

/// <summary>A connection over a WebSocket. It may be opened again after a close.</summary>
public sealed class WebSocketConnection(Uri uri, WebSocketConnectionMode connectionMode, ClientWebSocketOptions options) : ConnectionBase
{
    public WebSocketConnection(Uri uri, WebSocketConnectionMode connectionMode = WebSocketConnectionMode.Binary) : this(uri, connectionMode, new ClientWebSocketOptions()) { }

    public Uri Uri => uri;

    public WebSocketConnectionMode ConnectionMode { get; set; } = connectionMode;

    /// <summary>Another one after the connection was opened again.</summary>
    public ClientWebSocket Client { get; private set; } = new(uri, options);

    public WebSocketState GetWebSocketState() => Client.State;

    public override bool IsConnected => Client.State == WebSocketState.Open;

    /// <summary>
    /// Tells what this kind of connection is able to do, not its present state; IsConnected tells
    /// that.
    /// </summary>
    public override bool CanSend => true;

    public override bool CanReceive => true;

    public override Operation ConnectAsync(CancellationToken cancellationToken)
    {
        // A socket that has begun its close cannot be opened again, so a new one takes its place
        // before connecting.
        if (Client.State is WebSocketState.Closed or WebSocketState.CloseReceived or WebSocketState.CloseSent)
        {
            Client.Dispose();
            Client = new ClientWebSocket(uri, options);
        }
        return Client.ConnectAsync(cancellationToken);
    }

    /// <summary>
    /// The mode is read at each send, so a change applies from the next one on. Each buffer goes
    /// out as a whole message, and an undefined mode throws here before anything is sent.
    /// </summary>
    public override Operation SendAsync(ArraySegment<byte> buffer, CancellationToken cancellationToken) => Client.SendAsync(buffer, ConnectionMode switch
    {
        WebSocketConnectionMode.Text => WebSocketMessageType.Text,
        WebSocketConnectionMode.Binary => WebSocketMessageType.Binary,
        _ => throw new InvalidOperationException("Invalid connection mode."),
    }, endOfMessage: true, cancellationToken);

    /// <summary>
    /// A close message becomes Failed, which tells the reader to stop. A message longer than the
    /// buffer comes in pieces: 5000 bytes into 4096 may give a count of 4096 without the end, then
    /// 904 with it.
    /// </summary>
    public override Operation<ReceiveResult> ReceiveAsync(ArraySegment<byte> buffer, CancellationToken cancellationToken) =>
        Client.ReceiveAsync(buffer, cancellationToken).Select(static receive => receive.Result.MessageType == WebSocketMessageType.Close
            ? ReceiveResult.Failed
            : new ReceiveResult(true, receive.Result.Count, receive.Result.EndOfMessage));

    public override Operation CloseAsync(CancellationToken cancellationToken) => Client.CloseAsync(WebSocketCloseStatus.NormalClosure, null, cancellationToken);

    public override void Dispose() => Client.Dispose();
}
