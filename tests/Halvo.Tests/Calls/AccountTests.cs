/*
 * Runs version check, login, deletion and transfer through the game's services against the test
 * server, then looks at the session data, the stored token and the user data. Most tests sign in
 * first, damage or remove part of what the device knows, and log in again. The account id tells
 * whether the same player came back.
 */
using Ardun.Data;
using Ardun.ServiceModel;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Tests.Net;
using Xunit;

namespace Halvo.Tests.Calls;

/// <summary>What the calls around the account leave on the device.</summary>
public sealed class AccountTests : OnlineTest
{
    readonly UserService user = Services.Get<UserService>();

    [Fact]
    public void MasterDocumentIsInstalledBeforeItsCallerGoesOn()
    {
        var root = Services.Get<RootService>();
        Result(root.RequiredVersion());
        var version = 0;
        // The table is read inside the callback because the data must be in place by the time the
        // caller hears of the end. If the callback did not run, version would stay 0.
        Finish(root.ClientDataJson().OnCompleted((Ardun.Operation<ClientDataJsonResponse> call) =>
        {
            version = call.Result.version;
            Assert.NotEmpty(MasterData.Table<CharacterMasterData>());
        }));
        Assert.Equal(ApplicationData.SessionData.Get<int>("client_data_version"), version);
    }

    [Fact]
    public void DeviceWithoutDataFindsItsAccountAgain()
    {
        SignIn();
        var (id, uuid) = (MyUserData.Instance!.user.id, DeviceInfo.GetUuid());
        Preferences.Set("hvo_test", 1);
        UserService.DeleteUserData(keepUuid: true, keepSubdomain: true, keepSessionData: false);
        var session = ApplicationData.SessionData;
        // Only the uuid is left: the token is empty, and the session and the preference are gone.
        // PreSignup then has to find the account by it and store a token again.
        Assert.Equal((uuid, "", false, false), (session.Get<string>("uuid"), session.Get<string>("token"), session.ContainsKey("session"), Preferences.Has("hvo_test")));

        Assert.True(Result(user.PreSignup("")).isRegistered);
        Assert.Equal(UserService.LoadToken(), session.Get<string>("token"));
        Finish(user.LoginImpl());
        Assert.Equal(id, MyUserData.Instance!.user.id);
    }

    [Fact]
    public void DamagedTokenDoesNotKeepThePlayerOut()
    {
        SignIn();
        var id = MyUserData.Instance!.user.id;
        // Seven arbitrary bytes replace the stored token before the session data is set up from
        // the device again.
        System.IO.File.WriteAllBytes(System.IO.Path.Combine(TextFileUtil.DocumentPath(), "oc_token.dat"), [1, 2, 3, 4, 5, 6, 7]);
        ApplicationManager.SetDeviceSessionData();
        Result(user.PreSignup(""));
        Finish(user.LoginImpl());
        Assert.Equal(id, MyUserData.Instance!.user.id);
    }

    [Fact]
    public void AccountThatHasMovedAwayCannotLogIn()
    {
        SignIn();
        SetErrors((1005, Error.ActionType.ApplicationDecide));
        var me = MyUserData.Instance!.user;
        // Kept from before the transfer, to be put back afterwards and tried for a login.
        var token = UserService.LoadToken();
        ApplicationData.SessionData.Set("uuid", "another device");
        Result(Services.Get<UserTransferService>().CodeTransfer(me.userCode, Server.Developer.TransferCode(me.id)));

        ApplicationData.SessionData.Set("token", token);
        var login = user.LoginImpl();
        Wait(() => login.IsCompleted);
        Assert.Equal(1005, Assert.IsType<ServiceFailedException>(login.Exception).Response.ErrorCode);
        Assert.StartsWith("すでに別の端末へ", OpenPopup().Message);
        Wait(() => Scenes.currentMainScene == typeof(TopScene));
    }
}
