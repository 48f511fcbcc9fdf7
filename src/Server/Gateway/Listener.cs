/*
 * Runs Kestrel on the loopback address and sends each request where the first name of its path
 * points: web sockets, static files, developer calls or the Api. Start opens the port, learns the
 * real address and registers the Api under it for the game in the same process; Stop undoes this
 * in reverse and needs Start to have run. ProcessRequestAsync is the entry for each network
 * request, and IsOwn stands before all its routes. Send writes the Reply records, while files and
 * sockets write their own answers.
 */
using System;
using System.IO;
using System.Linq;
using System.Net;
using System.Threading;
using System.Threading.Tasks;
using Engine;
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
    /// <summary>
    /// One instance for the network and the game's own process, so both share the same tricks and
    /// gate.
    /// </summary>
    readonly Api api = new(world, gate, developer.Tricks);
    KestrelServer? kestrel;

    /// <summary>
    /// A placeholder without the real port until Start has finished.
    /// </summary>
    public Uri Address { get; private set; } = new("http://127.0.0.1/");

    public async Task Start(int port)
    {
        var options = new KestrelServerOptions { AddServerHeader = false };
        // Loopback only, so other machines cannot connect. With port 0 the system picks a free
        // one.
        options.Listen(IPAddress.Loopback, port);
        var transport = new SocketTransportFactory(Options.Create(new SocketTransportOptions()), NullLoggerFactory.Instance);
        kestrel = new KestrelServer(Options.Create(options), transport, NullLoggerFactory.Instance);
        await kestrel.StartAsync(this, CancellationToken.None);
        // Read back after the start, since only then is a port chosen by the system known. Single
        // holds because Listen is called once; the slash lets relative paths be appended.
        Address = new Uri(kestrel.Features.Get<IServerAddressesFeature>()!.Addresses.Single() + "/");
        world.Address = Address;
        ResidentServers.Add(Address, api);
    }

    public async Task Stop()
    {
        // Goes first, so that the game finds no resident server under this address while the rest
        // shuts down.
        ResidentServers.Remove(Address);
        // Needs a gate that is still open: after Gate.Close, Do throws. Closing the sockets before
        // the server keeps their long-lived connections from using up the second below.
        await gate.Do(() => world.Sockets.CloseAll());
        // Requests still running after one second are cut off, so a hanging client cannot hold up
        // the stop.
        using var limit = new CancellationTokenSource(TimeSpan.FromSeconds(1));
        await kestrel!.StopAsync(limit.Token);
        kestrel.Dispose();
    }

    public HttpContext CreateContext(IFeatureCollection features) => new DefaultHttpContext(features);

    /// <summary>
    /// The context only wraps the features that Kestrel owns, so there is nothing to release.
    /// </summary>
    public void DisposeContext(HttpContext context, Exception? exception) { }

    public Task ProcessRequestAsync(HttpContext context)
    {
        if (!IsOwn(context.Request)) return Send(context, Reply.Failure(world.Clock.UnixSeconds, Error.Malformed, status: 403));
        // Has at least one element: "/" gives a single empty name, which ends in the 404 below.
        var path = Split(context.Request.Path.Value!);
        // "/api//user/info" arrives as "api" and "user/info". Without the developer option "dev"
        // looks like any unknown path, and "api" with nothing behind it gets 404 too.
        return path[0] switch
        {
            "ws" => world.Sockets.Serve(context, gate, world.Sessions),
            "static" => SendFile(context, string.Join('/', path)),
            "dev" when world.Options.Developer => Developer(context, path[^1]),
            Api.Root when path.Length == 2 => AnswerApi(context, path[1]),
            _ => Send(context, Reply.Failure(world.Clock.UnixSeconds, Error.Malformed, status: 404)),
        };
    }

    /// <summary>
    /// Any web page can send requests to this machine, and read answers when it gives its own name to the address. Browsers tell where
    /// a page comes from; the game never does.
    /// </summary>
    static bool IsOwn(HttpRequest request) =>
        request.Headers.Origin.Count == 0 && request.Host.Host is "127.0.0.1" or "localhost" or "[::1]";

    /// <summary>The first name of a path and the rest. Repeated slashes count as one.</summary>
    public static string[] Split(string path) => string.Join('/', path.Split('/', StringSplitOptions.RemoveEmptyEntries)).Split('/', 2);

    async Task AnswerApi(HttpContext context, string path)
    {
        // The same id goes to the client and into the gate's log of a failure, so the two can be
        // matched.
        var id = Secret.Text(12);
        context.Response.Headers[Api.IdHeader] = id;
        // The body is read to its end before the gate is entered, so a slow upload does not keep
        // others waiting for their turn. Null, for one too large, still goes through Api.Answer,
        // which refuses it.
        var incoming = await ReadBody(context.Request) is { } body ? Describe(context.Request, path, body) : null;
        if (await api.Answer(path, incoming, id) is { } reply) await Send(context, reply);
        else context.Abort();
    }

    async Task Developer(HttpContext context, string name) => await Send(context, await DeveloperCalls.Answer(context.Request, name, world, developer));

    async Task SendFile(HttpContext context, string path)
    {
        // Only the lookup takes a turn at the gate; sending happens outside, so a long download
        // blocks no request.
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

    /// <summary>
    /// Builds the same shape as Api.AnswerGame, so the gate cannot tell the two ways in apart. A
    /// name without a value becomes "", and a missing header null.
    /// </summary>
    static Incoming Describe(HttpRequest request, string path, byte[] body) => new(request.Method, path, body)
    {
        Query = request.Query.ToDictionary(pair => pair.Key, pair => pair.Value.ToArray().Select(text => text ?? "").ToArray()),
        Session = request.Headers[Api.SessionHeader],
        Signature = request.Headers[Api.SignatureHeader],
    };

    /// <returns>Null when the body is too large.</returns>
    public static async Task<byte[]?> ReadBody(HttpRequest request)
    {
        // Spares reading a body that announces itself as too large. A chunked one has no length,
        // so this comparison is false and the loop has to check.
        if (request.ContentLength > Api.MaxBody) return null;
        var body = new MemoryStream();
        var buffer = new byte[16 * 1024];
        for (int read; (read = await request.Body.ReadAsync(buffer)) > 0;)
        {
            body.Write(buffer, 0, read);
            // Checked after each piece, so at most one buffer of 16 KB beyond the limit is ever
            // held.
            if (body.Length > Api.MaxBody) return null;
        }
        return body.ToArray();
    }

    static async Task Send(HttpContext context, Reply reply)
    {
        // Status and headers must be set before the first write, which sends them off.
        context.Response.StatusCode = reply.Status;
        context.Response.ContentType = "application/json; charset=utf-8";
        context.Response.ContentLength = reply.Body.Length;
        if (reply.Refresh) context.Response.Headers[Api.RefreshHeader] = "1";
        await context.Response.Body.WriteAsync(reply.Body);
    }
}
