using System;
using System.Collections;
using Ardun.Threading;
using Engine;

namespace Ardun.Net.WebSockets;

/// <summary>Sending, and receiving piece by piece into a buffer of the caller's. The game's channel needs neither.</summary>
public sealed partial class ClientWebSocket
{
    long writer;
    int receiveOffset;
    bool isReceiving;
    bool isSending;

    public Operation SendAsync(ArraySegment<byte> buffer, WebSocketMessageType messageType, bool endOfMessage, CancellationToken cancellationToken)
    {
        if (messageType is not (WebSocketMessageType.Text or WebSocketMessageType.Binary)) throw new ArgumentException("Only binary and text message can be sent.");
        ArgumentNullException.ThrowIfNull(buffer.Array, "buffer.Array");
        CheckSending();
        if (State != WebSocketState.Open) throw new InvalidOperationException("SendAsync can only be called in state 'Open' and 'CloseReceived'.");
        if (cancellationToken.IsCancellationRequested) return Operation.Canceled;
        if (writer == 0) writer = WebSocketBaseProtocol.CreateWebSocketHandle(connection!.Stream!, connection.WriteLock, options.SendBufferSize);
        var source = new OperationCompletionSource();
        var operation = source.Operation;
        WebSocketBaseProtocol.RegisterCallback(writer, sent => MainThread.Post(() =>
        {
            isSending = false;
            if (sent.Success) source.SetCompleted();
            else source.SetException(sent.Error!);
        }));
        WebSocketBaseProtocol.BeginSendWebSocketFrame(writer, buffer, GetBufferType(messageType, endOfMessage));
        isSending = true;
        return operation;
    }

    /// <summary>As much of the next message as the buffer takes; waits for one. When nothing comes any more, the result says Close.</summary>
    public Operation<WebSocketReceiveResult> ReceiveAsync(ArraySegment<byte> buffer, CancellationToken cancellationToken)
    {
        ArgumentNullException.ThrowIfNull(buffer.Array, "buffer.Array");
        if (isReceiving) throw new InvalidOperationException("ReceiveAsync cannot be called simultaneously.");
        ObjectDisposedException.ThrowIf(isDisposed, this);
        if (isCloseReported || State is WebSocketState.None or WebSocketState.Connecting)
            throw new InvalidOperationException("ReceiveAsync can only be called in state 'Open' and 'CloseSent'.");
        if (cancellationToken.IsCancellationRequested) return Operation<WebSocketReceiveResult>.Canceled;
        isReceiving = true;
        return ScriptRunner.Run<WebSocketReceiveResult>(Receive(buffer), cancellationToken).OnCompleted((Operation<WebSocketReceiveResult> _) => isReceiving = false);
    }

    /// <summary>Says goodbye without waiting for the other side's.</summary>
    public Operation CloseOutputAsync(WebSocketCloseStatus closeStatus, string? closeStatusDescription, CancellationToken cancellationToken)
    {
        ValidateCloseStatus(closeStatus, closeStatusDescription);
        if (cancellationToken.IsCancellationRequested) return Operation.Canceled;
        CheckSending();
        if (State != WebSocketState.Open) throw new InvalidOperationException("CloseOutputAsync can only be called in state 'Open' or 'CloseReceived'.");
        isClosing = true;
        return AsyncHelper.RunAsOperation(() => connection!.Close((int)closeStatus, closeStatusDescription ?? ""));
    }

    static WebSocketBufferType GetBufferType(WebSocketMessageType type, bool endOfMessage) => (type, endOfMessage) switch
    {
        (WebSocketMessageType.Text, true) => WebSocketBufferType.TextMessage,
        (WebSocketMessageType.Text, false) => WebSocketBufferType.TextFragment,
        (_, true) => WebSocketBufferType.BinaryMessage,
        (_, false) => WebSocketBufferType.BinaryFragment,
    };

    void CheckSending()
    {
        if (isSending) throw new InvalidOperationException("SendAsync, CloseAsync and CloseOutputAsync cannot be called simultaneously.");
        ObjectDisposedException.ThrowIf(isDisposed, this);
    }

    IEnumerator Receive(ArraySegment<byte> buffer)
    {
        while (true)
        {
            if (isDisposed) throw new OperationCanceledException();
            var end = closed;
            if (messages.TryPeek(out var next))
            {
                var rest = next.Data.AsSpan(receiveOffset);
                var count = Math.Min(rest.Length, buffer.Count);
                rest[..count].CopyTo(buffer);
                var isWhole = count == rest.Length;
                receiveOffset = isWhole ? 0 : receiveOffset + count;
                if (isWhole) messages.TryDequeue(out _);
                yield return new WebSocketReceiveResult(count, next.Type, isWhole);
            }
            if (end != null)
            {
                ReportClose(end);
                yield return new WebSocketReceiveResult(0, WebSocketMessageType.Close, true, end.Status, end.Reason);
            }
            yield return null;
        }
    }

    readonly record struct ReceivedMessage(WebSocketMessageType Type, byte[] Data);
}
