using System;
using System.Linq;
using Ardun;
using Ardun.Practices.ServiceLocation;
using Ardun.Util;
using Engine;
using Halvo.Server;
using Halvo.Tests.Net;
using Xunit;
using Action = Halvo.Models.Data.Error.ActionType;

namespace Halvo.Tests.App;

/// <summary>What can go wrong between the first frame and the first screen. Each ends in a message, leaves no shield, and the next tap works.</summary>
public sealed class TitleTests : OnlineTest
{
    const int LessonsDone = 9000;

    TopScene Title => Scenes.GetActiveScene<TopScene>()!;

    BootManager Boot => Root.bootManager!;

    public TitleTests() => OpenTitle();

    /// <summary>While it signs up, at the terms, and at home.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void KilledGameGoesOnWhereItWas(int stage)
    {
        Title.OnClickStartButton();
        if (stage == 0) Frames(3);
        else WaitForTerms();
        if (stage == 2)
        {
            Press("OnClickConfirmAgreementButton");
            WaitForHome();
        }
        var token = Models.Service.UserService.LoadToken();

        Restart();
        OpenTitle();
        Title.OnClickStartButton();
        if (stage < 2)
        {
            WaitForTerms();
            Press("OnClickConfirmAgreementButton");
        }
        WaitForHome();
        if (stage > 0) Assert.Equal(token, Models.Service.UserService.LoadToken());
    }

    [Fact]
    public void NewPlayerSignsUpOnceHoweverOftenTheTermsAreDeclined()
    {
        Title.OnClickStartButton();
        WaitForTerms();
        Press("OnClickCloseConfirmAgreementWindow");
        var token = Models.Service.UserService.LoadToken();
        Assert.NotEqual("", token);

        Title.OnClickStartButton();
        WaitForTerms();
        Press("OnClickConfirmAgreementButton");
        WaitForHome();
        Assert.Equal(token, Models.Service.UserService.LoadToken());
        Assert.False(Preferences.Has(PlayerPrefsKey.TERMS_OF_SERVICE_NOT_ACCEPTED));
    }

    /// <summary>Every request is sent three times before the player is asked.</summary>
    [Fact]
    public void ServerThatIsOffCanBeTriedAgain()
    {
        Wait(() => Boot.IsReached(BootManager.State.Completed));
        Server.Developer.Next("endpoint", Trick.DropBefore, times: 3);
        Boot.Reset();
        Title.OnClickStartButton();
        Wait(() => Popups.popupCount > 0);
        Assert.Equal("リトライ", OpenPopup().OkText);
        Popups.CloseAll();
        WaitForTerms();
    }

    [Theory]
    [InlineData(2002)]
    [InlineData(1001)]
    public void RefusedSignUpLeavesTheTitleWaiting(int code)
    {
        Server.Developer.Next("signup", Trick.Error, code);
        Title.OnClickStartButton();
        Wait(() => Popups.popupCount > 0);
        CloseAllMessages();
        StartAndPlay();
    }

    [Theory]
    [InlineData("login", 1005, Trick.Error)]
    [InlineData("login", 2002, Trick.Error)]
    [InlineData("login", 1001, Trick.Error)]
    [InlineData("login", 500, Trick.Status)]
    [InlineData("userinfo", 2002, Trick.Error)]
    public void RefusedLoginLeavesTheTitleWaiting(string path, int code, Trick trick)
    {
        Server.Developer.Next(path, trick, code);
        Title.OnClickStartButton();
        WaitForTerms();
        Press("OnClickConfirmAgreementButton");
        Wait(() => Popups.popupCount > 0);
        CloseAllMessages();
        Title.OnClickStartButton();
        WaitForHome();
        Assert.DoesNotContain(GameLog, line => line.Contains("Unhandled"));
    }

    [Fact]
    public void SlowServerOnlyTakesLonger()
    {
        foreach (var path in new[] { "endpoint", "android/required_version", "pre_signup", "signup" }) Server.Developer.Next(path, Trick.Delay, 700);
        Boot.Reset();
        StartAndPlay();
    }

    /// <summary>Whatever the player asks for on the title, he is told.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void MaintenanceEndsAndTheGameGoesOn(bool asksForMenu)
    {
        Server.Developer.Maintenance(true, "Back at noon");
        Boot.Reset();
        if (asksForMenu) Title.OnClickTakeOverButton();
        else Title.OnClickStartButton();
        Wait(() => Engine.World.FindAll<Text>().Any(text => text.Value == "Back at noon"));
        Frames(5);
        Assert.Equal(0, Popups.popupCount);
        Server.Developer.Maintenance(false);
        Scenes.GetActiveScene<TopMaintenanceWindow>()!.TryClose();
        Wait(() => !Title.IsMaintenancePopupShown());
        StartAndPlay();
    }

    [Fact]
    public void OldProgramMustBeUpdated()
    {
        Server.Developer.Versions("1.003000", "1.003000");
        Boot.Reset();
        Wait(() => Popups.popupCount > 0);
        Wait(() => Boot.IsReached(BootManager.State.Completed));
        CloseAllMessages();
        Title.OnClickStartButton();
        Wait(() => Popups.popupCount > 0);
        Assert.Equal("", Models.Service.UserService.LoadToken());
        CloseAllMessages();
        Server.Developer.Versions("1.002001", "1.002001");
        Boot.Reset();
        StartAndPlay();
    }

    [Fact]
    public void NewerProgramIsOfferedAndTheBootWaitsForTheAnswer()
    {
        Server.Developer.Versions("1.002001", "1.002002");
        Boot.Reset();
        Title.OnClickStartButton();
        Wait(() => Popups.popupCount > 0);
        Frames(20);
        Assert.False(IsShieldUp());
        Assert.False(Boot.IsReached(BootManager.State.CheckLoginInvoked));
        Popups.CloseAll();
        WaitForTerms();
    }

    [Fact]
    public void DataThatChangedDuringAPauseLeadsBackToTheTitle()
    {
        StartAndPlay();
        var application = new SceneObject("app").Add<ApplicationManager>();
        application.OnSuspend(true);
        Server.Developer.BumpContent();
        application.OnSuspend(false);
        Wait(() => Popups.popupCount > 0);
        Assert.Equal("データ更新があったため、TOPに戻ります", OpenPopup().Message);
        CloseAllMessages();
        Wait(() => Scenes.currentMainScene == typeof(TopScene) && !Scenes.isChanging);
        Title.OnClickStartButton();
        WaitForHome();
    }

    /// <summary>The player sees nothing of the game until it is known whether it may go on.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void LongPauseIsCheckedBehindTheLoadingShield(bool hasChanged)
    {
        StartAndPlay();
        var application = new SceneObject("app").Add<ApplicationManager>();
        application.OnSuspend(true);
        DateTimeUtil.DeviceClock = () => DateTime.UtcNow.AddSeconds(40);
        if (hasChanged) Server.Developer.BumpContent();
        application.OnSuspend(false);
        Assert.True(ShieldObject.IsEnabled(ShieldObject.Type.Loading));
        Wait(() => !IsShieldUp());
        Assert.Equal(0, Popups.popupCount);
        Assert.Equal(hasChanged ? typeof(TopScene) : typeof(MyPageScene), Scenes.currentMainScene);
        if (!hasChanged) return;
        Title.OnClickStartButton();
        WaitForHome();
    }

    /// <summary>What a screen was fetching when the player left for the title must not pull him away from there.</summary>
    [Fact]
    public void TitleEndsATransitionThatStillFetches()
    {
        StartAndPlay();
        var transition = Managers.Get<ComicTransition>();
        var fetch = new OperationCompletionSource();
        transition.Transition<Tests.Root.Shop>(() => fetch.Operation, null);
        Frames(10);
        TopScene.ReturnToTopSceneSafe();
        Wait(() => Scenes.currentMainScene == typeof(TopScene) && !Scenes.isChanging);
        Assert.False(transition.isExecute);
        transition.Transition<Tests.Root.Shop>(() => new OperationCompletionSource().Operation, null);
        fetch.SetCompleted();
        Frames(30);
        Assert.Equal((typeof(TopScene), false), (Scenes.currentMainScene, Scenes.isChanging));
    }

    /// <summary>A screen that the title cuts short may never come to the point where it lets go.</summary>
    [Fact]
    public void NobodyKeepsTouchesOffTheTitleAfterHisScreenHasGone()
    {
        StartAndPlay();
        var forgotten = new ShieldObject(ShieldObject.Type.Clear);
        TopScene.ReturnToTopSceneSafe();
        Wait(() => Scenes.currentMainScene == typeof(TopScene) && !Scenes.isChanging);
        Assert.False(IsShieldUp());
        Title.OnClickStartButton();
        WaitForHome();
        using (new ShieldObject(ShieldObject.Type.Clear))
        {
            forgotten.Dispose();
            Assert.True(IsShieldUp());
        }
    }

    void OpenTitle()
    {
        SetErrors((1005, Action.ApplicationDecide), (1019, Action.ApplicationDecide), (2002, Action.Close), (1001, Action.ReturnToTop));
        Config.SetDefaultUri(Server.Address);
        Root.InitWithParam(new BootManager());
        Frames(3);
        Scenes.ChangeScene<TopScene>();
        Wait(() => Scenes.currentMainScene == typeof(TopScene));
    }

    void StartAndPlay()
    {
        Title.OnClickStartButton();
        WaitForTerms();
        Press("OnClickConfirmAgreementButton");
        WaitForHome();
    }

    /// <summary>Whoever agrees comes home: these tests are not about the lessons.</summary>
    void WaitForTerms()
    {
        Wait(() => Engine.World.FindAll<PopupCommonEffect>().Any(effect => effect.Name == "confirmAgreementWindow" && effect.isOpen), 30);
        Server.Developer.Progress(LessonsDone);
    }

    void WaitForHome()
    {
        Wait(
            () =>
            {
                Scenes.GetActiveScene<TopNotificationDescriptionWindow>()?.TryClose();
                return Scenes.currentMainScene == typeof(MyPageScene) && !Scenes.isChanging;
            },
            8);
        Frames(3);
        Assert.False(IsShieldUp());
        Assert.Equal(0, Popups.popupCount);
    }

    /// <summary>Also those that follow one another.</summary>
    void CloseAllMessages()
    {
        for (var quiet = 0; quiet < 30; quiet++)
        {
            if (Popups.popupCount > 0) quiet = 0;
            Popups.CloseAll();
            Frames(1);
        }
        Wait(() => !Scenes.isChanging && Scenes.currentMainScene == typeof(TopScene) && !IsShieldUp());
    }

    void Press(string handler) => LayoutPlan.Of(typeof(TopScene)).Method(handler)!.Invoke(Title, null);

    static bool IsShieldUp() => Enum.GetValues<ShieldObject.Type>().Any(ShieldObject.IsEnabled);
}
