using System.Linq;
using Ardun;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Service;
using Halvo.Net;
using Halvo.Server;
using Xunit;
using Action = Halvo.Models.Data.Error.ActionType;

namespace Halvo.Tests.Net;

public sealed class ErrorPolicyTests : OnlineTest
{
    readonly UserService service;

    public ErrorPolicyTests()
    {
        SetErrors((1, Action.ReturnToTop), (2, Action.Close), (3, Action.ApplicationDecide), (4, Action.ReturnToMyPageTop), (4041, Action.ApplicationDecide));
        SignIn();
        service = Services.Get<UserService>();
    }

    [Fact]
    public void ErrorThatEndsTheSessionLeadsBackToTheTitle()
    {
        var first = Fail(1);
        var second = Fail(1);
        Wait(() => first.IsCompleted && second.IsCompleted);
        Assert.StartsWith("message 1\nタイトル画面に戻ります。\nstatus code:200\nid:", OpenPopup().Message);
        OpenPopup().Close();
        Wait(() => Scenes.currentMainScene == typeof(TopScene));
    }

    /// <summary>Every code that the server may answer with, by the action of its row.</summary>
    [Theory]
    [InlineData(Action.ReturnToTop, new[] { 1001, 1002, 1003 })]
    [InlineData(Action.UserRetry, new[] { 1102, 1103, 1104 })]
    [InlineData(Action.Close, new[] { 1010, 1101, 2002, 2003, 2009, 2014, 6008, 7001, 11001, 12005, 7017, 23002 })]
    [InlineData(Action.ReturnToMyPageTop, new[] { 2901 })]
    [InlineData(Action.ApplicationDecide, new[]
    {
        1005, 1019, 3003, 3007, 3009, 3010, 3013, 3014, 3015, 3016, 4041, 4042, 4044,
        8002, 15007, 15008, 17001, 18001, 27001, 9101, 9102, 9103, 26001, 26002, 26003, 26004,
    })]
    public void EveryRowOfTheErrorTableHasItsReaction(Action action, int[] codes)
    {
        SetErrors([.. codes.Select(code => (code, action))]);
        foreach (var code in codes)
        {
            // While it closes, the dialog of the last error still stands for the next.
            Wait(() => !Popups.Contains(Const.PopupTagErrorActionTypeReturnToTop));
            var retries = action == Action.UserRetry ? 2 : 0;
            Server.Developer.Next("resume", Trick.Error, code, times: retries + 1);
            var call = service.Resume();
            var dialogs = 0;
            Wait(() =>
            {
                foreach (var popup in Popups.Popups.ToArray())
                {
                    Assert.StartsWith($"message {code}", popup.Message);
                    popup.Close();
                    dialogs++;
                }
                return call.IsCompleted && Popups.Popups.Count == 0;
            });
            Assert.Equal(code, Assert.IsType<ServiceFailedException>(call.Exception).Response.ErrorCode);
            Assert.Equal(action == Action.ApplicationDecide ? 0 : retries + 1, dialogs);
        }
    }

    [Fact]
    public void CallWaitsUntilItsErrorHasBeenRead()
    {
        var call = Fail(2);
        Wait(() => Popups.Popups.Count > 0);
        Frames(10);
        Assert.False(call.IsCompleted);
        OpenPopup().Close();
        Wait(() => call.IsCompleted);
        Assert.Equal(2, Assert.IsType<ServiceFailedException>(call.Exception).Response.ErrorCode);
    }

    [Fact]
    public void CallerDecidesAndABattleStops()
    {
        BattleScene.instance = new BattleScene();
        var call = Fail(3);
        Wait(() => call.IsCompleted);
        Assert.Null(BattleScene.instance.criticalError);
        call = Fail(4041);
        Wait(() => call.IsCompleted);
        Assert.Equal("バトルの有効期限が切れました。", BattleScene.instance.criticalError);
        Assert.Empty(Popups.Popups);
        BattleScene.instance = null;
    }

    [Fact]
    public void HomeIsLoadedAgainWithTheNewState()
    {
        Scenes.ChangeScene<MyPageScene>();
        Wait(() => !Scenes.isChanging);
        var reloads = 0;
        Scenes.AddOnFinishReloadScene(() => reloads++);
        Fail(4);
        Wait(() => Popups.Popups.Count > 0);
        OpenPopup().Close();
        Wait(() => reloads == 1);
        Assert.False(Managers.Get<HalvoShield>().loadingShield.isDisplaying);
    }

    [Theory]
    [InlineData(404, "Http Status Code Exception:Status Code 404")]
    [InlineData(500, "Http Status Code Exception:Status Code 500")]
    public void ErrorStatusIsReadFromTheBody(int status, string message)
    {
        Server.Developer.Next("resume", Trick.Status, status);
        var call = service.Resume();
        Wait(() => call.IsCompleted);
        Assert.Equal(message, Assert.IsType<StatusCodeException>(call.Exception).Message);
        Assert.Contains($"\nstatus code:{status}\nid:", OpenPopup().Message);
    }

    [Fact]
    public void PageInsteadOfAnAnswerIsAnError()
    {
        using var echo = new EchoServer("<html>");
        Config.SetupUri(echo.Address, null);
        var call = service.Resume();
        Wait(() => call.IsCompleted);
        Assert.IsType<Engine.JsonError>(call.Exception);
        Assert.Contains(GameLog, entry => entry.StartsWith("Error: Unhandled Error: (Application)"));
    }

    [Fact]
    public void MaintenanceClosesTheGameOrShowsItsNoticeOnTheTitle()
    {
        Server.Developer.Maintenance(true, "Back at noon");
        var call = service.Resume();
        Wait(() => call.IsCompleted);
        Assert.IsType<MaintenanceException>(call.Exception);
        Assert.Equal("現在メンテナンス中です。タイトル画面に戻ります。", OpenPopup().Message);
        OpenPopup().Close();

        Wait(() => Scenes.currentMainScene == typeof(TopScene));
        var top = Scenes.GetActiveScene<TopScene>()!;
        call = service.Resume();
        Wait(() => call.IsCompleted);
        Frames(10);
        Assert.False(top.IsMaintenancePopupShown());

        Root.InitWithParam(new BootManager());
        top.OnClickStartButton();
        Wait(() => Engine.World.FindAll<Text>().Any(text => text.Value == "Back at noon"));
        Assert.Empty(Popups.Popups);
        Frames(2);
        Assert.False(Managers.Get<HalvoShield>().networkingShield.isDisplaying);
    }

    [Fact]
    public void QuietCallsPostNoErrorStatus()
    {
        Server.Developer.Next("request_challenge", Trick.Status, 500);
        var call = Services.Get<RootService>().Challenge();
        Wait(() => call.IsCompleted);
        Assert.Equal("Http Status Code Exception:Status Code 500", call.Exception!.Message);
        Assert.Empty(Popups.Popups);
    }

    Operation Fail(int code)
    {
        Server.Developer.Next("resume", Trick.Error, code);
        return service.Resume();
    }
}
