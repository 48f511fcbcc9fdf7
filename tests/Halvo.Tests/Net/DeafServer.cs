using System;
using System.Collections.Concurrent;
using System.IO;
using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;
using System.Threading.Tasks;

namespace Halvo.Tests.Net;

/// <summary>Opens WebSockets and never says another word.</summary>
public sealed class DeafServer : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly ConcurrentBag<TcpClient> clients = [];

    public DeafServer()
    {
        listener.Start();
        Address = $"ws://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}/";
        Task.Run(async () =>
        {
            while (true) await Greet(await listener.AcceptTcpClientAsync());
        });
    }

    public string Address { get; }

    public void Dispose()
    {
        listener.Stop();
        foreach (var client in clients) client.Dispose();
    }

    async Task Greet(TcpClient client)
    {
        clients.Add(client);
        var reader = new StreamReader(client.GetStream());
        var key = "";
        for (var line = "-"; line != ""; line = await reader.ReadLineAsync() ?? "")
        {
            if (line.StartsWith("Sec-WebSocket-Key:", StringComparison.OrdinalIgnoreCase)) key = line[18..].Trim();
        }
        var accept = Convert.ToBase64String(SHA1.HashData(Encoding.ASCII.GetBytes(key + "258EAFA5-E914-47DA-95CA-C5AB0DC85B11")));
        await client.GetStream().WriteAsync(Encoding.ASCII.GetBytes(
            $"HTTP/1.1 101 Switching Protocols\r\nUpgrade: websocket\r\nConnection: Upgrade\r\nSec-WebSocket-Accept: {accept}\r\n\r\n"));
    }
}
