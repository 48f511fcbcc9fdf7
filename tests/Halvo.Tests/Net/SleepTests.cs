using System;
using System.Threading;
using Ardun.ServiceModel;
using Ardun.Util;
using Halvo.Models.Service;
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
        Result(user.Resume());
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
