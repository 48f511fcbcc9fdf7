using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Net;
using System.Threading;
using System.Threading.Tasks;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.Extensions.Logging.Abstractions;
using Microsoft.Extensions.Options;

namespace Halvo.Server;

/// <summary>The bare web server, without a host or middleware around it: it starts in a few dozen milliseconds.</summary>
sealed class Listener(World world, Gate gate, DeveloperSwitches developer) : IHttpApplication<HttpContext>
{
    const int MaxBody = 256 * 1024;

    KestrelServer? kestrel;

    public Uri Address { get; private set; } = new("http://127.0.0.1/");

    public async Task Start(int port)
    {
        var options = new KestrelServerOptions { AddServerHeader = false };
        options.Listen(IPAddress.Loopback, port);
        var transport = new SocketTransportFactory(Options.Create(new SocketTransportOptions()), NullLoggerFactory.Instance);
        kestrel = new KestrelServer(Options.Create(options), transport, NullLoggerFactory.Instance);
        await kestrel.StartAsync(this, CancellationToken.None);
        Address = new Uri(kestrel.Features.Get<IServerAddressesFeature>()!.Addresses.Single() + "/");
        world.Address = Address;
    }

    public async Task Stop()
    {
        world.Sockets.CloseAll();
        using var limit = new CancellationTokenSource(TimeSpan.FromSeconds(1));
        await kestrel!.StopAsync(limit.Token);
        kestrel.Dispose();
    }

    public HttpContext CreateContext(IFeatureCollection features) => new DefaultHttpContext(features);

    public void DisposeContext(HttpContext context, Exception? exception) { }

    public Task ProcessRequestAsync(HttpContext context)
    {
        var path = string.Join('/', context.Request.Path.Value!.Split('/', StringSplitOptions.RemoveEmptyEntries));
        var root = path.Split('/', 2);
        return root[0] switch
        {
            "ws" => world.Sockets.Serve(context, gate, world.Sessions),
            "static" => SendFile(context, path),
            "dev" when world.Options.Developer => Developer(context, root[^1]),
            "api" when root.Length == 2 => Api(context, root[1]),
            _ => Send(context, Reply.Failure(world.Clock.UnixSeconds, Error.Malformed, status: 404)),
        };
    }

    async Task Api(HttpContext context, string path)
    {
        var id = Secret.Text(12);
        context.Response.Headers["X-REQUEST-ID"] = id;
        var trick = developer.Tricks.Next(path);
        if (trick?.Trick == Trick.Delay) await Task.Delay(trick.Value);
        if (trick?.Trick == Trick.DropBefore)
        {
            context.Abort();
            return;
        }
        var reply = trick?.Reply(world.Clock.UnixSeconds) ?? await Pass(context.Request, path, id);
        if (trick?.Trick == Trick.DropAfter) context.Abort();
        else await Send(context, reply);
    }

    async Task<Reply> Pass(HttpRequest request, string path, string id)
    {
        if (world.Maintenance != null) return Reply.Failure(world.Clock.UnixSeconds, Error.Fault, status: 503);
        if (await ReadBody(request) is not { } body) return Reply.Failure(world.Clock.UnixSeconds, Error.Malformed, status: 400);
        return await gate.Pass(Describe(request, path, body), id);
    }

    async Task Developer(HttpContext context, string name) => await Send(context, await DeveloperCalls.Answer(context.Request, name, world, developer));

    async Task SendFile(HttpContext context, string path)
    {
        if (await gate.Run(() => world.Content.Find(path)) is not { } asset)
        {
            context.Response.StatusCode = 404;
            return;
        }
        try
        {
            await world.Delivery.Send(context, path, asset);
        }
        catch (OperationCanceledException)
        {
            // The client went away.
        }
    }

    static Incoming Describe(HttpRequest request, string path, byte[] body) => new(request.Method, path, body)
    {
        Query = request.Query.ToDictionary(pair => pair.Key, pair => pair.Value.ToArray().Select(text => text ?? "").ToArray()),
        Session = request.Headers["X-Halvo-Session-ID"],
        Signature = request.Headers["X-Halvo-Signature"],
    };

    /// <returns>Null when the body is too large.</returns>
    public static async Task<byte[]?> ReadBody(HttpRequest request)
    {
        if (request.ContentLength > MaxBody) return null;
        var body = new MemoryStream();
        var buffer = new byte[16 * 1024];
        for (int read; (read = await request.Body.ReadAsync(buffer)) > 0;)
        {
            body.Write(buffer, 0, read);
            if (body.Length > MaxBody) return null;
        }
        return body.ToArray();
    }

    static async Task Send(HttpContext context, Reply reply)
    {
        context.Response.StatusCode = reply.Status;
        context.Response.ContentType = "application/json; charset=utf-8";
        context.Response.ContentLength = reply.Body.Length;
        if (reply.Refresh) context.Response.Headers["X-Halvo-Refresh-Userinfo"] = "1";
        await context.Response.Body.WriteAsync(reply.Body);
    }
}
