using System;
using System.Threading;
using Ardun.ServiceModel;
using Ardun.Util;
using Halvo.Models.Service;
using Halvo.Server;
using Xunit;

namespace Halvo.Tests.Net;

/// <summary>The computer sleeps, or its clock is set, while the game has something to ask.</summary>
public sealed class SleepTests : OnlineTest
{
    [Fact]
    public void AnAnswerFromBeforeTheSleepCostsNothing()
    {
        SignIn();
        var user = Services.Get<UserService>();
        var before = user.Userinfo();
        // Answered, but not heard yet.
        Thread.Sleep(500);
        Sleep(TimeSpan.FromHours(8));
        Result(before);
        // Both are signed before either is answered.
        var both = new[] { user.Resume(), user.Resume() };
        foreach (var call in both) Result(call);
        Assert.Equal(8, (DateTimeUtil.UtcNow - DateTime.UtcNow).TotalHours, 0.01);
    }

    /// <summary>With an empty battery it begins in another century, and learns the date when the game is already on.</summary>
    [Fact]
    public void AClockThatIsSetRightThrowsNobodyOut()
    {
        var wrong = TimeSpan.FromDays(50 * 365);
        Sleep(-wrong);
        SignIn();
        Sleep(wrong);
        Result(Services.Get<UserService>().Resume());
    }

    /// <summary>The line breaks while he logs in, and he comes back to the question after lunch.</summary>
    [Fact]
    public void ALoginThatIsTriedAgainMuchLaterSucceeds()
    {
        SignIn();
        Server.Developer.Next("login", Trick.DropBefore, times: 3);
        var login = Services.Get<UserService>().LoginImpl();
        Wait(() => Popups.Popups.Count > 0);
        Sleep(TimeSpan.FromHours(1));
        OpenPopup().Close();
        Finish(login);
    }

    void Sleep(TimeSpan time)
    {
        var device = DateTimeUtil.DeviceClock;
        DateTimeUtil.DeviceClock = () => device() + time;
        Server.Developer.MoveClock(time);
        // Nobody has moved the clock on purpose.
        Server.Developer.MoveClock(TimeSpan.Zero);
    }
}
