using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Ardun;
using Ardun.Data;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Server;
using Halvo.Tests.App;
using Server.Tests;
using Xunit;

namespace Halvo.Tests.Net;

/// <summary>The client against the real server on loopback, both with the same new data folder.</summary>
public abstract class OnlineTest : HostTest
{
    readonly string folder;

    /// <param name="content">The sample, unless a test wants the game's own.</param>
    protected OnlineTest(string? content = null) : this(Directory.CreateTempSubdirectory("halvo-test-").FullName, content ?? SampleContent.Folder) { }

    OnlineTest(string folder, string content) : base(new HostOptions { Graphics = false, Data = folder })
    {
        this.folder = folder;
        Server = LocalServer.Start(new ServerOptions { DataFolder = folder, ContentFolder = content, OpenStart = content != SampleContent.Folder, Log = ServerLog.Add });
        Root = StartGame();
    }

    protected LocalServer Server { get; }

    protected BaseScene Root { get; private set; }

    protected List<string> ServerLog { get; } = [];

    protected List<string> GameLog { get; } = [];

    protected string DataFolder => folder;

    protected static GeneralPopupManager Popups => Managers.Get<GeneralPopupManager>();

    protected static SceneManager Scenes => Managers.Get<SceneManager>();

    /// <summary>Kills the game and starts it again on the same data.</summary>
    protected void Restart()
    {
        KillAndStart();
        Root = StartGame();
    }

    BaseScene StartGame()
    {
        Device.ServerIsLocal = true;
        GameLayouts.Open();
        BareScreens.Use();
        var root = BaseScene.Start();
        Debug.source.MessageReceived += (text, _, type) => GameLog.Add($"{type}: {text}");
        Config.SetupUri(Server.Address.ToString(), null);
        SetErrors();
        ApplicationManager.SetDeviceSessionData();
        return root;
    }

    /// <summary>Signs up unless this device has an account, and logs in.</summary>
    protected void SignIn()
    {
        var root = Services.Get<RootService>();
        var user = Services.Get<UserService>();
        Result(root.Endpoint());
        Result(root.RequiredVersion());
        if (string.IsNullOrEmpty(UserService.LoadToken()))
        {
            Finish(user.SignupImpl());
            Result(user.AcceptTermsOfService());
        }
        Finish(user.LoginImpl());
    }

    protected void Finish(Operation operation)
    {
        Wait(() => operation.IsCompleted);
        Assert.Null(operation.Exception);
    }

    protected T Result<T>(Operation<T> operation)
    {
        Wait(() => operation.IsCompleted);
        return operation.Result;
    }

    /// <summary>Rows of the error table, one per code and action.</summary>
    protected static void SetErrors(params (int Id, Models.Data.Error.ActionType Action)[] rows) => UniqueDataExtensions.CreateTable(
        rows.Select(row => new ErrorData { id = row.Id, name = "エラー", message = $"message {row.Id}", actionType = row.Action }).ToList());

    protected static GeneralPopup OpenPopup() => Assert.Single(Popups.Popups);

    public override void Dispose()
    {
        // The folder that is written to goes with the host.
        Wait(() => Root.bootManager is not { isStoring: true });
        Server.Dispose();
        base.Dispose();
        Directory.Delete(folder, recursive: true);
        GC.SuppressFinalize(this);
    }
}
