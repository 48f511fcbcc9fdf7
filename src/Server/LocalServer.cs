using System;
using System.Threading.Tasks;
using Ardun.Util;

namespace Halvo.Server;

/// <summary>The game server inside the program. Listens on this machine only.</summary>
public sealed class LocalServer : IDisposable
{
    readonly Gate gate;
    readonly Listener listener;
    readonly Pulse pulse;
    bool isOver;

    LocalServer(ServerOptions options)
    {
        var secrets = SecretSettings.LoadOrCreate(options.DataFolder);
        World = new World(options, secrets);
        gate = new Gate(World, options.Log);
        Developer = new DeveloperSwitches(World, gate);
        listener = new Listener(World, gate, Developer);
        pulse = new Pulse(World, gate);
    }

    /// <summary>"http://127.0.0.1:port/", the root of api/, ws and static/.</summary>
    public Uri Address => listener.Address;

    /// <summary>Whether a client's token opens an account of this saved game.</summary>
    /// <param name="uuid">The number of the device: when it has lost its former one, its account is still found by the new one.</param>
    public bool Knows(string token, string? uuid = null) => Task.Run(() => gate.Run(() =>
    {
        if (World.Accounts.ByToken(token) is not { } account) return false;
        if (uuid != null && uuid != account.Uuid && World.Accounts.ByUuid(uuid) == null) World.Accounts.Rename(account, uuid);
        return true;
    })).GetAwaiter().GetResult();

    /// <summary>Whether a device with this number has an account, whatever became of its token.</summary>
    public bool IsPlayedOn(string uuid) => Task.Run(() => gate.Run(() => World.Accounts.ByUuid(uuid) != null)).GetAwaiter().GetResult();

    /// <summary>A copy of a saved game in which something could not be read, made at the start.</summary>
    public KeptGame? KeptGame => World.KeptGame;

    internal World World { get; }

    /// <summary>The switches as methods, for tests; over the network they need the option and the token.</summary>
    public DeveloperSwitches Developer { get; }

    /// <summary>May be called on a thread with a context of its own, such as the game's.</summary>
    public static LocalServer Start(ServerOptions options) => Task.Run(() => StartAsync(options)).GetAwaiter().GetResult();

    static async Task<LocalServer> StartAsync(ServerOptions options)
    {
        var server = new LocalServer(options);
        try
        {
            await server.listener.Start(options.Port);
            return server;
        }
        catch
        {
            server.pulse.Dispose();
            server.World.Dispose();
            throw;
        }
    }

    public void Dispose()
    {
        if (isOver) return;
        isOver = true;
        Task.Run(listener.Stop).GetAwaiter().GetResult();
        pulse.Dispose();
        gate.Close();
        World.Dispose();
    }
}
