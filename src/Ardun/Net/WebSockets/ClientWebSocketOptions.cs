using System;
using System.Collections.Generic;
using System.Net;
using System.Security.Cryptography.X509Certificates;

namespace Ardun.Net.WebSockets;

/// <summary>How a WebSocket connects. A service keeps them for every new connection.</summary>
public sealed record ClientWebSocketOptions
{
    /// <summary>Game time between two pings; none without it.</summary>
    public TimeSpan? KeepAliveInterval
    {
        get;
        init => field = value >= TimeSpan.Zero || value == null ? value : throw new ArgumentOutOfRangeException(nameof(value), "Interval is too small.");
    }

    /// <summary>How long the server may take to answer a ping.</summary>
    public TimeSpan AnswerLimit { get; init; } = TimeSpan.FromSeconds(5);

    /// <summary>A longer message leaves in pieces of this size.</summary>
    public int SendBufferSize { get; init; } = 16384;

    public Uri? Proxy { get; init; }

    /// <summary>Those that the client speaks, the dearest first; the server chooses.</summary>
    public IReadOnlyList<string> SubProtocols { get; init; } = [];

    /// <summary>Those for the address go with the opening request.</summary>
    public CookieContainer? Cookies { get; init; }

    public NetworkCredential? Credentials { get; init; }

    public X509CertificateCollection? ClientCertificates { get; init; }

    /// <summary>Sent with the opening request.</summary>
    public IReadOnlyDictionary<string, string> Headers { get; init; } = new Dictionary<string, string>();
}
