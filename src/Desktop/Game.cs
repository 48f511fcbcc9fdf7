using System;
using System.IO;
using System.Threading.Tasks;
using Ardun.Util;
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
        // Server and game read the same secrets; at the very first start they are made here, before either asks.
        SecretSettings.LoadOrCreate(options.DataFolder);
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
        Debug.source.MessageReceived += log.Write;
        if (options.Window && !options.Developer) ApplicationManager.InitBeforeSceneLoad();
        Device.ServerIsLocal = options.Server == null;
        if (options.Server != null) Config.SetDefaultUri(options.Server);
        server?.ContinueWith(start => MainThread.Post(() => Connect(start)), TaskScheduler.Default);
        Composition.Register();
        GameTextStyles.Set();
        LayoutTypes.Register(typeof(SceneRoot).Assembly);
        Layouts.Open(Folders.Layouts);
        ApplicationManager.Start();
        LayoutRefresh.Start();
        Host.Add(new StartClock());
        Screens.Load(nameof(LaunchScene));
    }

    public EngineHost Host { get; }

    /// <summary>Why there is nothing to see, readable for the player; null when all is well.</summary>
    public string? Problem => Host.GraphicsError ?? Assets.Problem;

    /// <summary>The own server; null when playing on another one.</summary>
    public LocalServer? Server => server?.Result;

    /// <summary>The boot waits for the address. Without a server the title says that it cannot be reached.</summary>
    static void Connect(Task<LocalServer> start)
    {
        if (start.IsCompletedSuccessfully)
        {
            Config.SetDefaultUri(start.Result.Address);
            LostGame.Check(start.Result.Knows, start.Result.KeptGame);
            return;
        }
        Log.Error("The local server could not start: " + start.Exception?.GetBaseException());
        Config.SetDefaultUri(new Uri("http://127.0.0.1:1/"));
    }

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
        Log.File = null;
        log.Dispose();
    }
}
