using System;
using System.IO;
using System.Text;
using System.Threading;
using Ardun;
using Ardun.Data;
using Ardun.ServiceModel;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Server;
using Xunit;

namespace Halvo.Tests.Net;

public sealed class CallTests : OnlineTest
{
    [Fact]
    public void FirstStartLeadsToAPlayerWithASession()
    {
        SignIn();
        Assert.NotNull(ApplicationData.SessionData.Get<string>("session"));
        Assert.Equal(MyUserData.Instance!.user.id, Result(Services.Get<UserService>().Userinfo()).user.id);
    }

    [Fact]
    public void SecretsStayOutOfLogsReportsAndForeignEyes()
    {
        var logged = new StringBuilder();
        Log.File = (text, stack, _) => logged.Append(text).Append(stack);
        SignIn();
        var service = Services.Get<UserService>();
        Server.Developer.Next("resume", Trick.Error, 1003);
        Server.Developer.Next("resume", Trick.Status, 500);
        foreach (var call in new[] { service.Resume(), service.Resume() })
        {
            Wait(() => call.IsCompleted);
            logged.Append(call.Exception);
        }
        Log.File = null;
        foreach (var text in GameLog) logged.Append(text);
        foreach (var text in ServerLog) logged.Append(text);
        foreach (var popup in Popups.Popups) logged.Append(popup.Message);

        var session = ApplicationData.SessionData;
        var everything = logged.ToString();
        Assert.Contains("Server Error: ", everything);
        foreach (var secret in new[] { session.Get<string>("session"), session.Get<string>("token"), SecretSettings.Current.DeveloperToken })
        {
            Assert.DoesNotContain(secret, everything);
        }

        var file = Path.Combine(TextFileUtil.DocumentPath(), "oc_token.dat");
        Assert.Equal(session.Get<string>("token"), UserService.LoadToken());
        if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
        var bytes = File.ReadAllBytes(file);
        bytes[0] ^= 1;
        File.WriteAllBytes(file, bytes);
        Assert.Equal("", UserService.LoadToken());
    }

    [Fact]
    public void ServersTimeBecomesTheClients()
    {
        Server.Developer.MoveClock(TimeSpan.FromDays(3));
        SignIn();
        Assert.Equal(3, (DateTimeUtil.UtcNow - DateTime.UtcNow).TotalDays, 0.001);
        Assert.Equal(9, (DateTimeUtil.Now - DateTimeUtil.UtcNow).TotalHours, 0.001);
    }

    [Fact]
    public void CallerHasItsRecordWithinThreeFramesOfTheAnswer()
    {
        SignIn();
        FramesFromAnswer(() => Services.Get<UserService>().Userinfo());
        FramesFromAnswer(() => Services.Get<UserService>().Resume());

        void FramesFromAnswer(Func<Operation> send)
        {
            var requests = Root.networkLatencyWatcher;
            requests.Forget();
            var call = send();
            Wait(() => requests.Ended > 0);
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
