using System;
using System.IO;
using System.Linq;
using System.Threading;
using Ardun;
using Ardun.Data;
using Ardun.ServiceModel;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Server;
using Microsoft.Data.Sqlite;
using Xunit;
using Action = Halvo.Models.Data.Error.ActionType;

namespace Halvo.Tests.Net;

public sealed class RetryTests : OnlineTest
{
    readonly UserService service;

    public RetryTests()
    {
        SetErrors((1102, Action.UserRetry), (1101, Action.Close));
        SignIn();
        service = Services.Get<UserService>();
    }

    [Fact]
    public void LostAnswersShowOneDialogAndNothingIsDoneTwice()
    {
        var before = KeptAnswers();
        Server.Developer.Next("resume", Trick.DropAfter, times: 6);
        Root.networkLatencyWatcher.Forget();
        Operation[] calls = [service.Resume(), service.Resume()];
        var quietFrames = 0;
        Wait(() => Popups.Popups.Count > 0 && (quietFrames = Root.networkLatencyWatcher is { Running: 0, Ended: 0 } ? quietFrames + 1 : 0) > 5);
        Assert.Equal(("通信エラー", "リトライ"), (OpenPopup().Title, OpenPopup().OkText));
        Assert.DoesNotContain(calls, call => call.IsCompleted);

        OpenPopup().Close();
        Wait(() => calls.All(call => call.IsCompleted));
        Assert.All(calls, call => Assert.True(call.Success));
        Assert.Equal(2, KeptAnswers() - before);
        Assert.Empty(Popups.Popups);
    }

    [Fact]
    public void RequestThatStandsStillForTenSecondsHasFailed()
    {
        Server.Developer.Next("resume", Trick.Delay, 300, times: 3);
        var requests = Root.networkLatencyWatcher;
        requests.Forget();
        var call = service.Resume();
        for (var i = 1; i <= 3; i++)
        {
            Wait(() => requests.Ended == i - 1 && requests.Running > 0);
            Host.Step(9.5f);
            Assert.Empty(Popups.Popups);
            Host.Step(1);
        }
        Frames(3);
        Assert.Equal("通信エラー", OpenPopup().Title);
        OpenPopup().Close();
        Result(call);
    }

    [Fact]
    public void WordThatIsLostInAFightAsksNothing()
    {
        Server.Developer.Next("battle/communication/talk", Trick.DropBefore, times: 3);
        var word = Services.Get<BattleCommunicationService>().Talk(Battle.Type.Gvg, 1, 1, null, 2, 2);
        Wait(() => word.IsCompleted);
        Frames(3);
        Assert.False(word.Success);
        Assert.Empty(Popups.Popups);
    }

    [Fact]
    public void PlayerMayTryAgainTwice()
    {
        Server.Developer.Next("resume", Trick.Retry, times: 2);
        var call = service.Resume();
        for (var i = 0; i < 2; i++)
        {
            Wait(() => Popups.Popups.Count > 0);
            Assert.Equal(("エラー", "message 1102", "リトライ"), (OpenPopup().Title, OpenPopup().Message, OpenPopup().OkText));
            OpenPopup().Close();
            Frames(1);
        }
        Result(call);

        Server.Developer.Next("resume", Trick.Retry, times: 3);
        call = service.Resume();
        Press("message 1102");
        Press("message 1102");
        Wait(() => call.IsCompleted && Popups.Popups.Count > 0);
        Assert.StartsWith("message 1102\nタイトル画面に戻ります。\nstatus code:200\nid:", OpenPopup().Message);
        OpenPopup().Close();
        Wait(() => Scenes.currentMainScene == typeof(TopScene));
        Assert.Equal(1102, Assert.IsType<ServiceFailedException>(call.Exception).Response.ErrorCode);
    }

    [Fact]
    public void CallThatIsSentAgainCarriesEachParameterOnce()
    {
        using var echo = new EchoServer("""{"error":1102}""", """{"error":0}""");
        Config.SetupUri(echo.Address, null);
        ApplicationData.SessionData.Set("client_data_version", 7);
        ApplicationData.SessionData.Set("assetbundle_data_version", 3);
        var call = Services.Get<FriendService>().Search("a&b=1 +!token");
        Press("message 1102");
        Wait(() => call.IsCompleted);
        var session = ApplicationData.SessionData.Get<string>("session");
        Assert.Equal(2, echo.Requests.Count);
        Assert.All(echo.Requests, request =>
        {
            Assert.Equal("user_code=a&b=1 +!token|client_data_version=7|assetbundle_data_version=3", request.Query);
            Assert.Equal(session, request.Headers[Config.API_SESSION_ID_KEY]);
            Assert.DoesNotContain(session, request.Address);
        });
    }

    [Fact]
    public void OnePressReleasesCallsThatWaitForDifferentReasons()
    {
        Server.Developer.Next("resume", Trick.DropBefore, times: 3);
        var lost = service.Resume();
        Wait(() => Popups.Popups.Count > 0);
        Server.Developer.Next("userinfo", Trick.Retry);
        Root.networkLatencyWatcher.Forget();
        var busy = Services.Get<UserService>().Userinfo();
        Wait(() => Root.networkLatencyWatcher.Ended > 0);
        for (var i = 0; i < 10; i++)
        {
            Thread.Sleep(5);
            Host.Step();
        }
        OpenPopup().Close();
        Result(lost);
        Result(busy);
    }

    void Press(string message)
    {
        Wait(() => Popups.Popups.Count > 0);
        Assert.Equal(message, OpenPopup().Message);
        OpenPopup().Close();
        Frames(1);
    }

    /// <summary>The server keeps one answer for each POST that it has carried out. It locks its file: a copy is read.</summary>
    long KeptAnswers()
    {
        var copy = Directory.CreateDirectory(Path.Combine(DataFolder, "copy")).FullName;
        foreach (var file in Directory.GetFiles(DataFolder, "game.db*")) File.Copy(file, Path.Combine(copy, Path.GetFileName(file)), overwrite: true);
        using var database = new SqliteConnection($"Data Source={Path.Combine(copy, "game.db")};Pooling=false");
        database.Open();
        using var command = database.CreateCommand();
        command.CommandText = "SELECT count(*) FROM answer";
        return Convert.ToInt64(command.ExecuteScalar());
    }
}
