using System;
using System.Collections.Generic;
using System.IO;
using System.Net;
using System.Net.Sockets;
using System.Security.Authentication;
using System.Security.Cryptography.X509Certificates;
using System.Text;
using System.Threading;

namespace Engine;

/// <summary>
/// The client side of a WebSocket. Connect, ping and close block and belong on a worker.
/// Events come on the threads of the connection; <see cref="Closed"/> comes exactly once, whoever closed.
/// </summary>
public sealed class WebSocketConnection : IDisposable
{
    static readonly TimeSpan handshakeLimit = TimeSpan.FromSeconds(90);

    readonly Uri address;
    readonly string[] protocols;
    readonly CancellationTokenSource abort = new();
    readonly ManualResetEventSlim ended = new();
    readonly object pongs = new();
    Thread? reader;
    long lastPing, lastPong;
    (int Code, string Reason)? closing;
    int closedRaised;

    public WebSocketConnection(string address, params string[] protocols)
    {
        this.address = new Uri(address, UriKind.Absolute);
        this.protocols = protocols;
        if (this.address.Scheme is not ("ws" or "wss")) throw new ArgumentException($"{address} is no WebSocket address.", nameof(address));
    }

    /// <summary>Sent with the opening request, as are cookies and credentials.</summary>
    public Dictionary<string, string> Headers { get; } = new(StringComparer.OrdinalIgnoreCase);

    public List<Cookie> Cookies { get; } = [];

    public NetworkCredential? Credentials { get; set; }

    public Uri? Proxy { get; set; }

    public NetworkCredential? ProxyCredentials { get; set; }

    public X509CertificateCollection? ClientCertificates { get; set; }

    /// <summary>How long the other side may take to answer a ping or a goodbye.</summary>
    public TimeSpan AnswerLimit { get; set; } = TimeSpan.FromSeconds(5);

    public WebSocketConnectionState State { get; private set; }

    /// <summary>The protocol the server chose, or empty.</summary>
    public string Protocol { get; private set; } = "";

    public Socket? Socket { get; private set; }

    /// <summary>Carries the frames, encrypted where the address asks for it.</summary>
    public Stream? Stream { get; private set; }

    /// <summary>Held while a frame is written, by the connection as well as by whoever else writes to <see cref="Stream"/>.</summary>
    public SemaphoreSlim WriteLock { get; } = new(1, 1);

    /// <summary>Raised inside <see cref="Connect"/>.</summary>
    public event Action? Opened;

    /// <summary>One whole text or binary message.</summary>
    public event Action<WebSocketFrameKind, byte[]>? Message;

    public event Action<string, Exception?>? Error;

    public event Action<int, string>? Closed;

    /// <summary>Returns when the connection is open or has failed; a failure comes as <see cref="Error"/> and <see cref="Closed"/>.</summary>
    public void Connect()
    {
        if (State != WebSocketConnectionState.Created) throw new InvalidOperationException("A WebSocket connects once.");
        foreach (var (name, value) in Headers)
            if (name.AsSpan().IndexOfAny("\r\n: ") >= 0 || value.AsSpan().IndexOfAny("\r\n") >= 0) throw new ArgumentException($"\"{name}\" is no valid header.");
        State = WebSocketConnectionState.Connecting;
        var handshake = new WebSocketHandshake(this, address, protocols);
        try
        {
            using var limit = CancellationTokenSource.CreateLinkedTokenSource(abort.Token);
            limit.CancelAfter(handshakeLimit);
            Stream = handshake.Open(limit.Token).GetAwaiter().GetResult();
        }
        catch (Exception error)
        {
            handshake.Socket?.Dispose();
            if (closing == null) Raise(error is OperationCanceledException ? "The server has not answered in time." : error.Message, error);
            End(closing ?? (error is AuthenticationException ? 1015 : 1006, error.Message));
            return;
        }
        (Socket, Protocol) = (handshake.Socket, handshake.Protocol);
        lock (pongs) if (closing == null) State = WebSocketConnectionState.Open;
        if (closing is { } early)
        {
            End(early);
            return;
        }
        Guard.Run(() => Opened?.Invoke());
        var frames = new WebSocketFrames(Stream, handshake.Early);
        reader = new Thread(() => Read(frames)) { IsBackground = true, Name = "WebSocket" };
        reader.Start();
    }

    /// <summary>Whether the other side answered in time.</summary>
    public bool Ping()
    {
        var number = Interlocked.Increment(ref lastPing);
        if (!Send(WebSocketFrameKind.Ping, BitConverter.GetBytes(number))) return false;
        var limit = Environment.TickCount64 + (long)AnswerLimit.TotalMilliseconds;
        lock (pongs)
        {
            while (lastPong < number && State == WebSocketConnectionState.Open)
            {
                var left = (int)(limit - Environment.TickCount64);
                if (left <= 0 || !Monitor.Wait(pongs, left)) break;
            }
            return lastPong >= number;
        }
    }

    /// <summary>Says goodbye, waits a little for the answer and lets go of the line.</summary>
    public void Close(int code = 1000, string reason = "")
    {
        var goodbye = WebSocketFrames.CloseData(code, reason);
        bool open;
        lock (pongs)
        {
            if (closing != null || State == WebSocketConnectionState.Closed) return;
            closing = (code, reason);
            open = State == WebSocketConnectionState.Open;
            if (State == WebSocketConnectionState.Created) State = WebSocketConnectionState.Closed;
        }
        if (open && Send(WebSocketFrameKind.Close, goodbye) && Thread.CurrentThread != reader) ended.Wait(AnswerLimit);
        if (Thread.CurrentThread == reader) return;
        abort.Cancel();
        Stream?.Dispose();
    }

    public void Dispose() => Close();

    void Read(WebSocketFrames frames)
    {
        try
        {
            while (true)
            {
                var (kind, data) = frames.Read(Answer);
                if (kind == WebSocketFrameKind.Close)
                {
                    Send(WebSocketFrameKind.Close, data.Length < 2 ? [] : data[..2]);
                    End(closing ?? (data.Length < 2 ? (1005, "") : (data[0] << 8 | data[1], Encoding.UTF8.GetString(data, 2, data.Length - 2))));
                    return;
                }
                try
                {
                    Message?.Invoke(kind, data);
                }
                catch (Exception error)
                {
                    Log.Exception(error);
                }
            }
        }
        catch (Exception error) when (error is WebSocketFault or ObjectDisposedException or InvalidOperationException)
        {
            var code = (error as WebSocketFault)?.Code ?? 1006;
            if (code != 1006) Send(WebSocketFrameKind.Close, WebSocketFrames.CloseData(code, ""));
            if (closing == null) Raise(error.Message, error);
            End(closing ?? (code, error.Message));
        }
    }

    void Answer(WebSocketFrameKind kind, byte[] data)
    {
        if (kind == WebSocketFrameKind.Ping) Send(WebSocketFrameKind.Pong, data);
        else if (data.Length == sizeof(long))
            lock (pongs)
            {
                if (BitConverter.ToInt64(data) is var number && number <= lastPing) lastPong = Math.Max(lastPong, number);
                Monitor.PulseAll(pongs);
            }
    }

    bool Send(WebSocketFrameKind kind, byte[] data)
    {
        if (Stream is not { } stream || State != WebSocketConnectionState.Open || !WriteLock.Wait(AnswerLimit)) return false;
        try
        {
            stream.Write(WebSocketFrames.Encode(kind, data));
            return true;
        }
        catch (Exception error) when (error is IOException or ObjectDisposedException or InvalidOperationException)
        {
            return false;
        }
        finally
        {
            WriteLock.Release();
        }
    }

    void Raise(string text, Exception error) => Guard.Run(() => Error?.Invoke(text, error));

    void End((int Code, string Reason) how)
    {
        lock (pongs)
        {
            State = WebSocketConnectionState.Closed;
            Monitor.PulseAll(pongs);
        }
        Stream?.Dispose();
        if (Interlocked.Exchange(ref closedRaised, 1) == 0) Guard.Run(() => Closed?.Invoke(how.Code, how.Reason));
        ended.Set();
    }
}
