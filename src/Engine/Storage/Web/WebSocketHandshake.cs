using System;
using System.Collections.Generic;
using System.IO;
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;
using System.Threading;
using System.Threading.Tasks;

namespace Engine;

/// <summary>Opens the line to a WebSocket server: address, proxy, TLS, then the upgrade of the HTTP connection.</summary>
sealed class WebSocketHandshake(WebSocketConnection connection, Uri address, IReadOnlyList<string> protocols)
{
    const int LargestAnswer = 32768;

    bool Secure => address.Scheme == "wss";

    bool UsesProxy => connection.Proxy != null && !address.IsLoopback;

    public Socket? Socket { get; private set; }

    public string Protocol { get; private set; } = "";

    /// <summary>What the server had already sent behind its answer.</summary>
    public byte[] Early { get; private set; } = [];

    public async Task<Stream> Open(CancellationToken limit)
    {
        var (host, port) = UsesProxy ? (connection.Proxy!.IdnHost, connection.Proxy.Port) : (address.IdnHost, address.Port);
        Socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true, SendTimeout = 10_000 };
        await Socket.ConnectAsync(host, port, limit).ConfigureAwait(false);
        Stream stream = new NetworkStream(Socket, ownsSocket: true);
        if (UsesProxy) await Tunnel(stream, limit).ConfigureAwait(false);
        if (Secure)
        {
            var secured = new SslStream(stream);
            await secured.AuthenticateAsClientAsync(new SslClientAuthenticationOptions
            {
                TargetHost = address.IdnHost,
                ClientCertificates = connection.ClientCertificates,
            }, limit).ConfigureAwait(false);
            stream = secured;
        }
        await Upgrade(stream, limit).ConfigureAwait(false);
        return stream;
    }

    async Task Tunnel(Stream stream, CancellationToken limit)
    {
        var target = $"{address.IdnHost}:{address.Port}";
        var request = new StringBuilder($"CONNECT {target} HTTP/1.1\r\nHost: {target}\r\n");
        if (connection.ProxyCredentials is { } login) request.Append($"Proxy-Authorization: {Basic(login)}\r\n");
        var (status, _) = await Ask(stream, request, limit).ConfigureAwait(false);
        if (!status.Contains(" 200")) throw new WebSocketFault($"The proxy refuses the connection: {status}");
    }

    async Task Upgrade(Stream stream, CancellationToken limit)
    {
        var key = Convert.ToBase64String(RandomNumberGenerator.GetBytes(16));
        var request = new StringBuilder($"GET {address.PathAndQuery} HTTP/1.1\r\nHost: {address.Authority}\r\nUpgrade: websocket\r\nConnection: Upgrade\r\n");
        request.Append($"Sec-WebSocket-Key: {key}\r\nSec-WebSocket-Version: 13\r\n");
        if (protocols.Count > 0) request.Append($"Sec-WebSocket-Protocol: {string.Join(", ", protocols)}\r\n");
        if (connection.Credentials is { } login) request.Append($"Authorization: {Basic(login)}\r\n");
        if (connection.Cookies.Count > 0) request.Append($"Cookie: {string.Join("; ", connection.Cookies)}\r\n");
        foreach (var (name, value) in connection.Headers) request.Append($"{name}: {value}\r\n");

        var (status, headers) = await Ask(stream, request, limit).ConfigureAwait(false);
        if (!status.Contains(" 101")) throw new WebSocketFault($"The server does not open a WebSocket: {status}");
        var accept = Convert.ToBase64String(SHA1.HashData(Encoding.ASCII.GetBytes(key + "258EAFA5-E914-47DA-95CA-C5AB0DC85B11")));
        if (headers.GetValueOrDefault("Sec-WebSocket-Accept") != accept) throw new WebSocketFault("The server's answer does not belong to the request.");
        if (headers.ContainsKey("Sec-WebSocket-Extensions")) throw new WebSocketFault("The server uses extensions that were not asked for.");
        Protocol = headers.GetValueOrDefault("Sec-WebSocket-Protocol", "");
        if (Protocol != "" && !((IList<string>)[.. protocols]).Contains(Protocol)) throw new WebSocketFault("The server chose a protocol that was not offered.");
    }

    async Task<(string Status, Dictionary<string, string> Headers)> Ask(Stream stream, StringBuilder request, CancellationToken limit)
    {
        var text = request.Append("\r\n").ToString();
        await stream.WriteAsync(Encoding.UTF8.GetBytes(text), limit).ConfigureAwait(false);
        var answer = new byte[LargestAnswer];
        int length = 0, end;
        while ((end = answer.AsSpan(0, length).IndexOf("\r\n\r\n"u8)) < 0)
        {
            var count = length == answer.Length ? 0 : await stream.ReadAsync(answer.AsMemory(length), limit).ConfigureAwait(false);
            if (count == 0) throw new WebSocketFault("The server's answer breaks off.");
            length += count;
        }
        Early = answer[(end + 4)..length];
        var lines = Encoding.UTF8.GetString(answer, 0, end).Split("\r\n");
        var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (var line in lines[1..])
            if (line.IndexOf(':') is > 0 and var colon) headers[line[..colon].Trim()] = line[(colon + 1)..].Trim();
        return (lines[0], headers);
    }

    static string Basic(NetworkCredential login) => "Basic " + Convert.ToBase64String(Encoding.UTF8.GetBytes($"{login.UserName}:{login.Password}"));
}
