using System;
using System.IO;
using System.Threading.Tasks;
using Engine;
using Halvo.App;
using Halvo.Models.Data;
using Halvo.Server;

namespace Halvo.Desktop;

/// <summary>The whole program: the local server, the engine and the first screen. The tour and the tests drive the same one.</summary>
public sealed class Game : IDisposable
{
    readonly Task<LocalServer>? server;
    readonly LogFile log;

    public Game(GameOptions options)
    {
        Directory.CreateDirectory(options.DataFolder);
        Task.Run(() => Json.Prepare(typeof(ClientDataJsonResponse)));
        log = new LogFile(Path.Combine(options.DataFolder, "log.txt"));
        Log.File = log.Write;
        if (options.Server == null) server = Task.Run(() => StartServer(options));
        Host = new EngineHost(new HostOptions
        {
            Width = 1136,
            Height = 640,
            Window = options.Window,
            WindowSize = options.Size,
            Title = "HALVO",
            Content = Folders.Content,
            Data = options.DataFolder,
            Cache = Path.Combine(options.DataFolder, "cache"),
            Development = Folders.Repository != null,
        });
        Device.ServerIsLocal = options.Server == null;
        Composition.Register();
        GameTextStyles.Set();
        LayoutTypes.Register(typeof(SkillData).Assembly);
        Layouts.Open(Folders.Layouts);
        LayoutRefresh.Start();
        HalvoServiceHub.Register();
        Screens.Load(nameof(LaunchScene));
    }

    public EngineHost Host { get; }

    /// <summary>The own server; null when playing on another one.</summary>
    public LocalServer? Server => server?.Result;

    LocalServer StartServer(GameOptions options) => LocalServer.Start(new ServerOptions
    {
        DataFolder = options.DataFolder,
        ContentFolder = Folders.Content,
        OpenStart = options.OpenStart,
        Developer = options.Developer,
        Log = text => log.Write(text, "", LogKind.Info),
    });

    public void Dispose()
    {
        Host.Dispose();
        if (server is { IsCompletedSuccessfully: true }) server.Result.Dispose();
        log.Dispose();
    }
}
