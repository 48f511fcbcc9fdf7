using System;
using System.Collections;
using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.Text;
using Ardun.Threading;
using Engine;

namespace Ardun.Net.WebSockets;

/// <summary>
/// One connection to a server that pushes messages. Its owner takes them out once a frame; when the last one is out and the
/// connection has ended, the owner hears of the close. A closed client is replaced by a new one.
/// </summary>
public sealed partial class ClientWebSocket(Uri uri, ClientWebSocketOptions options) : IDisposable
{
    const int MaxReasonBytes = 123;
    const string BrokenFrame = "The header part of a frame cannot be read from the data source.";

    readonly CancellationToken keepAlive = new();
    readonly ConcurrentQueue<ReceivedMessage> messages = new();
    WebSocketConnection? connection;
    bool isClosing;
    bool isDisposed;
    bool isCloseReported;
    volatile WebSocketException? error;
    volatile CloseNotice? closed;

    public ClientWebSocketOptions Options => options;

    /// <summary>What the server chose of the options' protocols, or empty.</summary>
    public string SubProtocol => connection?.Protocol ?? "";

    public delegate void OnCloseHandler(WebSocketCloseStatus? closeStatus, string? closeStatusDescription);

    public event OnCloseHandler? OnClose;

    public WebSocketState State
    {
        get
        {
            if (isDisposed || closed != null) return WebSocketState.Closed;
            if (isClosing) return WebSocketState.CloseSent;
            return connection?.State switch
            {
                null => WebSocketState.None,
                WebSocketConnectionState.Open => WebSocketState.Open,
                WebSocketConnectionState.Closed => WebSocketState.Closed,
                _ => WebSocketState.Connecting,
            };
        }
    }

    /// <summary>Nothing will come any more, and the close has been reported.</summary>
    public bool IsFinished => isDisposed || isCloseReported;

    public Operation ConnectAsync(CancellationToken cancellationToken)
    {
        if (!uri.IsAbsoluteUri) throw new ArgumentException("Uri must be absolute.");
        if (uri.Scheme is not ("ws" or "wss")) throw new ArgumentException("Uri scheme must be 'ws' or 'wss'.");
        ObjectDisposedException.ThrowIf(isDisposed, this);
        if (connection != null) throw new InvalidOperationException("Connection has already started.");
        connection = CreateConnection();
        return ScriptRunner.Run(Connect(connection, cancellationToken));
    }

    /// <summary>The oldest message that is left. When there is none and the connection has ended, the close is reported.</summary>
    public bool TryReceive([MaybeNullWhen(false)] out byte[] message)
    {
        var end = closed;
        if (messages.TryDequeue(out var next))
        {
            message = next.Data;
            return true;
        }
        message = null;
        if (end != null) ReportClose(end);
        return false;
    }

    public Operation CloseAsync(WebSocketCloseStatus closeStatus, string? closeStatusDescription, CancellationToken cancellationToken)
    {
        ValidateCloseStatus(closeStatus, closeStatusDescription);
        ObjectDisposedException.ThrowIf(isDisposed, this);
        if (State != WebSocketState.Open) throw new InvalidOperationException("CloseAsync can only be called in state 'Open'.");
        return cancellationToken.IsCancellationRequested
            ? Operation.Canceled
            : ScriptRunner.Run(Close(connection!, closeStatus, closeStatusDescription ?? ""));
    }

    /// <summary>Faults when the other side does not answer in time.</summary>
    public Operation PingAsync() => connection is { } open && !isDisposed
        ? AsyncHelper.RunAsOperation(() =>
        {
            if (!open.Ping()) throw new WebSocketException("Ping failed.", error);
        })
        : Operation.Faulted;

    /// <summary>Leaves without a word to the subscribers.</summary>
    public void Dispose()
    {
        if (isDisposed) return;
        isDisposed = true;
        keepAlive.Cancel();
        OnClose = null;
        WebSocketBaseProtocol.ReleaseHandle(writer);
        if (connection is { } open) AsyncHelper.RunAsOperation(() => open.Close((int)WebSocketCloseStatus.NormalClosure, "Client web socket has been disposed."));
    }

    static void ValidateCloseStatus(WebSocketCloseStatus status, string? reason)
    {
        if (status == WebSocketCloseStatus.Empty && !string.IsNullOrEmpty(reason)) throw new ArgumentException("Close reason should be empty with status 1005.");
        if ((int)status is >= 0 and <= 999 || status is WebSocketCloseStatus.Abnormal or WebSocketCloseStatus.TlsHandshakeFailure)
        {
            throw new ArgumentException("Invalid close status code.");
        }
        if (Encoding.UTF8.GetByteCount(reason ?? "") > MaxReasonBytes) throw new ArgumentException($"Close reason cannot be larger than {MaxReasonBytes} bytes.");
    }

    /// <summary>The events come on threads of the connection, the error always before the close.</summary>
    WebSocketConnection CreateConnection()
    {
        var made = new WebSocketConnection(uri.OriginalString, [.. options.SubProtocols])
        {
            Proxy = options.Proxy, AnswerLimit = options.AnswerLimit, Credentials = options.Credentials, ClientCertificates = options.ClientCertificates,
        };
        if (options.Cookies != null) made.Cookies.AddRange(options.Cookies.GetCookies(uri));
        foreach (var (name, value) in options.Headers) made.Headers[name] = value;
        made.Message += (kind, data) => messages.Enqueue(new ReceivedMessage(kind == WebSocketFrameKind.Text ? WebSocketMessageType.Text : WebSocketMessageType.Binary, data));
        made.Error += (text, inner) => error = new WebSocketException(text, inner);
        made.Closed += (code, reason) => closed = error switch
        {
            null => new CloseNotice((WebSocketCloseStatus)code, reason),
            { Message: BrokenFrame } => new CloseNotice(WebSocketCloseStatus.EndpointUnavailable, "Endpoint goes unreachable."),
            _ => new CloseNotice(WebSocketCloseStatus.Abnormal, error.Message),
        };
        return made;
    }

    IEnumerator Connect(WebSocketConnection starting, CancellationToken cancellationToken)
    {
        var handshake = AsyncHelper.RunAsOperation(starting.Connect);
        while (!handshake.IsCompleted)
        {
            if (cancellationToken.IsCancellationRequested)
            {
                Dispose();
                // Whoever connects next must not be overtaken by this one.
                while (!handshake.IsCompleted) yield return null;
                throw new OperationCanceledException();
            }
            yield return null;
        }
        // Left meanwhile: the line may still look open, or have been closed before the worker began.
        if (isDisposed || isClosing) throw new OperationCanceledException("WebSocket object has been closed.");
        if (handshake.Exception != null) throw new AggregateException(handshake.Exception);
        if (starting.State != WebSocketConnectionState.Open)
        {
            throw error != null ? new AggregateException(error) : new OperationCanceledException("WebSocket object has been closed.");
        }
        if (options.KeepAliveInterval is { } interval) ScriptRunner.Run(KeepAlive((float)interval.TotalSeconds), keepAlive);
    }

    IEnumerator KeepAlive(float interval)
    {
        var pause = new WaitSeconds(interval);
        while (true)
        {
            yield return pause;
            var ping = PingAsync();
            yield return ping;
            if (ping.Success) continue;
            if (State == WebSocketState.Open) CloseAsync(WebSocketCloseStatus.EndpointUnavailable, "Ping timeout.", CancellationToken.None);
            yield break;
        }
    }

    IEnumerator Close(WebSocketConnection open, WebSocketCloseStatus status, string reason)
    {
        isClosing = true;
        keepAlive.Cancel();
        yield return AsyncHelper.RunAsOperation(() => open.Close((int)status, reason));
        while (closed == null) yield return null;
    }

    void ReportClose(CloseNotice notice)
    {
        if (isCloseReported) return;
        isCloseReported = true;
        keepAlive.Cancel();
        OnClose?.Invoke(notice.Status, notice.Reason);
    }

    sealed record CloseNotice(WebSocketCloseStatus Status, string Reason);
}
