/*
 * Sends requests that the server has to refuse and checks the error code, the unchanged comment
 * and the logs. Refused waits for a call and returns its code. The one test runs in steps on a
 * single signed-in player, so whatever a step replaces, secrets or session, is put back before the
 * next one relies on it.
 */
using System;
using System.Linq;
using Ardun;
using Ardun.Data;
using Ardun.ServiceModel;
using Ardun.Util;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Server;
using Halvo.Tests.Net;
using Xunit;
using Error = Halvo.Models.Data.Error;

namespace Halvo.Tests.Calls;

/// <summary>Requests of the game itself that the server must not believe. The player is told, and goes on.</summary>
public sealed class SafetyTests : OnlineTest
{
    public SafetyTests()
    {
        SignIn();
        SetErrors((1003, Error.ActionType.ApplicationDecide), (1002, Error.ActionType.ApplicationDecide));
    }

    [Fact]
    public void NothingIsBelievedWithoutProof()
    {
        var (user, secrets, comment) = (Services.Get<UserService>(), SecretSettings.Current, MyUserData.Instance!.user.comment);
        // Both calls are made under freshly created secrets and must fail. The former ones return
        // before the next step, which has to fail for its age alone.
        SecretSettings.Current = SecretSettings.Create();
        Assert.Equal(1003, Refused(user.EditComment("with another salt")));
        Assert.Equal(1003, Refused(user.Login()));
        SecretSettings.Current = secrets;

        // On its way for more than a minute.
        Server.Developer.Next("login", Trick.Delay, 500);
        var late = user.Login();
        // The clock may move only once the delayed login has been taken up; before that, the
        // request might still count as made after the jump.
        Wait(() => !Server.Developer.Tricks.IsWaiting("login"));
        Server.Developer.MoveClock(TimeSpan.FromSeconds(61));
        Assert.Equal(1003, Refused(late));

        // The text takes 300,000 bytes in UTF-8. Only the failure is checked here, not a code.
        var inquiry = Services.Get<InquiryService>().Post([], new string('あ', 100_000));
        Wait(() => inquiry.IsCompleted);
        Assert.False(inquiry.Success);
        // Iterates over a copy, since closing a popup may change the list.
        foreach (var popup in Popups.Popups.ToArray()) popup.Close();

        var session = ApplicationData.SessionData.Get<string>("session");
        // Must be treated as an unknown session and nothing more. With the real session back, the
        // comment is still the one from the start.
        ApplicationData.SessionData.Set("session", "' OR 1=1 --");
        Assert.Equal(1002, Refused(user.EditComment("of nobody")));
        ApplicationData.SessionData.Set("session", session);
        Assert.Equal(comment, Result(user.Userinfo()).user.comment);

        // Both logs are searched after the refusals, so that secrets written along with an error
        // would be found too.
        var written = string.Join('\n', ServerLog.Concat(GameLog));
        foreach (var secret in new[] { session, UserService.LoadToken()!, secrets.DeveloperToken, Convert.ToBase64String(secrets.ApiRawPassword), Convert.ToBase64String(secrets.ApiSignatureSalt) })
            Assert.DoesNotContain(secret, written);
        Errors.Clear();
    }

    /// <summary>
    /// Fails if the call succeeded or ended with any other exception.
    /// </summary>
    int Refused(Operation call)
    {
        Wait(() => call.IsCompleted);
        return Assert.IsType<ServiceFailedException>(call.Exception).Response.ErrorCode;
    }
}
