using System;
using System.Net;
using System.Net.Sockets;
using System.Threading.Tasks;

namespace Halvo.Tests.Net;

/// <summary>A small web server of a test's own on this machine.</summary>
public abstract class Loopback : IDisposable
{
    readonly HttpListener listener = new();

    protected Loopback()
    {
        var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        Address = $"http://127.0.0.1:{((IPEndPoint)probe.LocalEndpoint).Port}/";
        probe.Stop();
        listener.Prefixes.Add(Address);
        listener.Start();
        Task.Run(Serve);
    }

    public string Address { get; }

    public virtual void Dispose() => listener.Close();

    protected abstract Task Answer(HttpListenerContext context);

    async Task Serve()
    {
        while (listener.IsListening)
        {
            HttpListenerContext context;
            try
            {
                context = await listener.GetContextAsync();
            }
            catch (Exception) when (!listener.IsListening)
            {
                return;
            }
            await Answer(context);
        }
    }
}
