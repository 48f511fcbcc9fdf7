using System;
using System.Collections.Concurrent;
using System.IO;
using System.Threading.Tasks;
using Halvo.Server;

namespace Server.Tests;

/// <summary>A server with a data folder of its own that can be stopped and started again.</summary>
sealed class ServerHouse : IDisposable
{
    public ServerHouse(Func<ServerOptions, ServerOptions>? change = null)
    {
        Folder = Directory.CreateTempSubdirectory("server-test-").FullName;
        Options = new ServerOptions { DataFolder = Folder, ContentFolder = SampleContent.Folder, Seed = 1, Log = Log.Enqueue };
        if (change != null) Options = change(Options);
        Server = Start();
    }

    public string Folder { get; }
    public ServerOptions Options { get; }
    public ConcurrentQueue<string> Log { get; } = new();
    public LocalServer Server { get; private set; }

    public PlainClient Client() => new(Server.Address, Folder);

    /// <summary>A client that has signed up and logged in.</summary>
    public Task<PlainClient> Player() => Client().Begin();

    public void Restart()
    {
        Server.Dispose();
        Server = Start();
    }

    public void Dispose()
    {
        Server.Dispose();
        Directory.Delete(Folder, recursive: true);
    }

    LocalServer Start()
    {
        var server = LocalServer.Start(Options);
        server.World.Transactions.ChecksLooks = true;
        return server;
    }
}
