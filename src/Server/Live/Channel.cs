using System;
using System.Net.WebSockets;
using System.Threading;
using System.Threading.Tasks;
using Frames = System.Threading.Channels.Channel;

namespace Halvo.Server;

/// <summary>One connection: sends frames in the order they were given, answers pings, and expects nothing else from the client.</summary>
sealed class Channel(string connection)
{
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    readonly System.Threading.Channels.Channel<byte[]> frames = Frames.CreateUnbounded<byte[]>();
    readonly string number = connection;
    int closeCode = (int)WebSocketCloseStatus.NormalClosure;

    /// <summary>Connections are numbered as they come in; their requests may be heard in another order.</summary>
    public bool IsOlderThan(Channel other) => string.CompareOrdinal(number, other.number) < 0;

    public void Send(byte[] frame) => frames.Writer.TryWrite(frame);

    /// <summary>What was sent before still leaves. Code 0 breaks the connection without a word.</summary>
    public void Close(int code)
    {
        closeCode = code;
        frames.Writer.TryComplete();
    }

    public async Task Run(WebSocket socket)
    {
        var sending = SendAll(socket);
        try
        {
            var buffer = new byte[1024];
            while (socket.State is WebSocketState.Open or WebSocketState.CloseSent)
                if ((await socket.ReceiveAsync(buffer, CancellationToken.None)).MessageType == WebSocketMessageType.Close) break;
        }
        catch (Exception e) when (e is WebSocketException or OperationCanceledException or ObjectDisposedException)
        {
            // The client is gone; it connects anew when it wants to.
        }
        frames.Writer.TryComplete();
        await sending;
    }

    async Task SendAll(WebSocket socket)
    {
        try
        {
            await foreach (var frame in frames.Reader.ReadAllAsync())
                await socket.SendAsync(frame, WebSocketMessageType.Binary, endOfMessage: true, CancellationToken.None);
            if (closeCode == 0) socket.Abort();
            using var limit = new CancellationTokenSource(Patience);
            if (socket.State is WebSocketState.Open or WebSocketState.CloseReceived)
                await socket.CloseOutputAsync((WebSocketCloseStatus)closeCode, null, limit.Token);
            // A client that does not answer the close is not waited for.
            _ = Task.Delay(Patience).ContinueWith(_ => socket.Abort());
        }
        catch (Exception e) when (e is WebSocketException or OperationCanceledException or ObjectDisposedException)
        {
            socket.Abort();
        }
    }
}
