using System;
using System.IO;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Threading.Tasks;

namespace Engine.Tests.Storage;

/// <summary>Answers each connection with a script, byte by byte as it likes.</summary>
sealed class TinyServer : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);

    /// <summary>The script gets the head of the request and the open line, which closes when it ends.</summary>
    public TinyServer(Func<string, NetworkStream, Task> script)
    {
        listener.Start();
        Port = ((IPEndPoint)listener.LocalEndpoint).Port;
        Task.Run(async () =>
        {
            while (true)
            {
                var client = await listener.AcceptTcpClientAsync();
                _ = Task.Run(async () =>
                {
                    using (client) await script(await ReadHead(client.GetStream()), client.GetStream());
                });
            }
        });
    }

    public int Port { get; }

    public int Requests { get; private set; }

    public static ValueTask Send(Stream stream, string text) => stream.WriteAsync(Encoding.UTF8.GetBytes(text));

    public void Dispose() => listener.Stop();

    public async Task<string> ReadHead(Stream stream)
    {
        var head = new StringBuilder();
        var one = new byte[1];
        while (!head.ToString().EndsWith("\r\n\r\n") && await stream.ReadAsync(one) > 0) head.Append((char)one[0]);
        Requests++;
        return head.ToString();
    }
}
