using System;
using System.Threading;
using Ardun;
using Ardun.Data;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Xunit;

namespace Halvo.Tests.Net;

public sealed class CallTests : OnlineTest
{
    [Fact]
    public void FirstStartLeadsToAPlayerWithASession()
    {
        SignIn();
        Assert.NotNull(ApplicationData.SessionData.Get<string>("session"));
        Assert.Equal(MyUserData.Instance!.user.id, Result(Services.Get<UserService>().Userinfo(CancellationToken.None)).user.id);
    }

    [Fact]
    public void CallerHasItsRecordWithinThreeFramesOfTheAnswer()
    {
        SignIn();
        FramesFromAnswer(() => Services.Get<UserService>().Userinfo(CancellationToken.None));
        FramesFromAnswer(() => Services.Get<TestService>().Resume());

        void FramesFromAnswer(Func<Operation> send)
        {
            var requests = Root.networkLatencyWatcher.Requests;
            requests.Clear();
            var call = send();
            Wait(() => requests.ContainsValue(true));
            var answered = Time.Frame;
            while (!call.IsCompleted)
            {
                Thread.Sleep(10);
                Host.Step();
            }
            Assert.InRange(Time.Frame - answered + 1, 1, 3);
        }
    }
}
