using System;
using System.IO;
using System.Threading;
using System.Threading.Tasks;
using Ardun.Data;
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
    readonly CancellationTokenSource end = new();

    /// <summary>The engine stands: what is posted to it earlier is lost.</summary>
    readonly TaskCompletionSource hasEngine = new(TaskCreationOptions.RunContinuationsAsynchronously);

    public Game(GameOptions options)
    {
        OwnFolder.Make(options.DataFolder);
        Task.Run(() => Json.Prepare(typeof(ClientDataJsonResponse)));
        log = new LogFile(options.DataFolder);
        // Server and game read the same secrets; at the very first start they are made here, before either asks.
        var damagedSettings = MendSettings(options.DataFolder);
        Log.File = log.Write;
        if (options.Server == null) server = Task.Run(() => StartServer(options));
        Layouts.Open(Folders.Layouts);
        if (!options.Developer) Task.Run(Layouts.Keep);
        var types = Task.Run(static () => LayoutTypes.Register(typeof(SceneRoot).Assembly));
        Host = new EngineHost(new HostOptions
        {
            Width = 1136,
            Height = 640,
            Window = options.Window,
            WindowSize = options.Size,
            Title = Const.ProductTitle,
            Content = Folders.Content,
            Data = options.DataFolder,
            Cache = Path.Combine(options.DataFolder, "cache"),
            Development = options.Developer,
            First = ["Fonts/Display", "Fonts/Heavy", "Fonts/Text", "Fonts/Rare", "Fonts/Own", nameof(BaseScene), nameof(TopScene)],
        });
        hasEngine.SetResult();
        if (options.Window) Pointers.HabitPause = 0.3f;
        Debug.source.MessageReceived += log.Write;
        if (options.Window && !options.Developer) ApplicationManager.InitBeforeSceneLoad();
        Device.ServerIsLocal = options.Server == null;
        if (options.Server != null) Config.SetDefaultUri(options.Server);
        server?.ContinueWith(start => MainThread.Post(() => Connect(start.Result)), TaskContinuationOptions.OnlyOnRanToCompletion);
        Composition.Register();
        GameTextStyles.Set();
        types.Wait();
        ApplicationManager.Start();
        if (options.Developer) StartTools();
        if (damagedSettings != null) StartNotice.Show("設定ファイル", $"設定ファイルが壊れていたため、新しく作りました。\n\n元のファイルは次の名前で残してあります。\n{damagedSettings}");
        LayoutRefresh.Start();
        Host.Add(new StartClock());
        if (options.Window) Host.Add(new WindowIcon());
        Screens.Load(nameof(LaunchScene));
    }

    public EngineHost Host { get; }

    /// <summary>Why there is nothing to see, readable for the player; null when all is well.</summary>
    public string? Problem => Host.GraphicsError ?? Assets.Problem;

    /// <summary>The own server; null when playing on another one.</summary>
    public LocalServer? Server => server?.Result;

    static void StartTools()
    {
        var tools = DeveloperTools.Start();
        CommandLineArgs.Initialize();
        if (CommandLineArgs.autoPve || CommandLineArgs.autoGvg) tools.Fight(isOnline: CommandLineArgs.autoGvg);
    }

    /// <summary>Without the settings nothing can start, and all that they protect can be asked for again.</summary>
    /// <returns>The name that a damaged file was given, or null.</returns>
    static string? MendSettings(string folder)
    {
        try
        {
            SecretSettings.LoadOrCreate(folder);
            return null;
        }
        catch (InvalidDataException)
        {
            var (path, name) = (Path.Combine(folder, SecretSettings.FileName), $"{SecretSettings.FileName}.{DateTime.Now:yyyyMMdd-HHmmss}");
            File.Move(path, Path.Combine(folder, name));
            SecretSettings.LoadOrCreate(folder);
            return name;
        }
    }

    /// <summary>The boot waits for the address.</summary>
    static void Connect(LocalServer server)
    {
        Log.Info($"The server listens on {server.Address}");
        Config.SetDefaultUri(server.Address);
        var uuid = DeviceInfo.GetUuid();
        LostGame.Check(token => server.Knows(token, uuid), () => server.IsPlayedOn(uuid), server.KeptGame?.File, server.KeptGame?.GoesOn == true, server.KeptGame?.Detail);
    }

    /// <summary>While another copy of the game has the saved game open, or it cannot be opened, the title says so, and the boot waits.</summary>
    async Task<LocalServer> StartServer(GameOptions options)
    {
        var server = new ServerOptions
        {
            DataFolder = options.DataFolder,
            ContentFolder = Folders.Content,
            OpenStart = options.OpenStart,
            Begin = options.Begin,
            Developer = options.Developer,
            Log = text => log.Write(text, "", LogKind.Info),
        };
        for (var isTold = false; ; isTold = true)
            try
            {
                var own = LocalServer.Start(server);
                if (isTold) MainThread.Post(ApplicationManager.ReadSettingsAgain);
                return own;
            }
            catch (GameInUse)
            {
                await hasEngine.Task;
                if (!isTold) MainThread.Post(() => StartNotice.Show("起動ずみです", "このゲームは、もう一つのウィンドウで動いています。\nそちらを閉じると、ここで始められます。", () => Config.isServerKnown));
                await Task.Delay(1000, end.Token);
            }
            catch (Exception error)
            {
                await hasEngine.Task;
                await StartFault.Tell(error, options.DataFolder, end.Token);
            }
    }

    public void Dispose()
    {
        end.Cancel();
        Host.Dispose();
        if (server is { IsCompletedSuccessfully: true }) server.Result.Dispose();
        Log.File = null;
        log.Dispose();
    }
}
