using Ardun;
using Ardun.Data;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Tests.Net;
using Xunit;

namespace Halvo.Tests.App;

public sealed class TransferTests : OnlineTest
{
    const UserTransfer.SnsType Google = UserTransfer.SnsType.Google;

    public TransferTests()
    {
        SignIn();
        Root.InitWithParam(new BootManager());
    }

    [Fact]
    public void AccountMovesByCodeOnce()
    {
        var me = MyUserData.Instance!.user;
        var code = Server.Developer.TransferCode(me.id);
        PretendToBe("new device");
        var move = UserTransferManager.Transfer(me.userCode, code);
        Wait(() => move.IsCompleted);
        Assert.True(move.Result.isSuccess);
        Assert.Equal("", UserService.LoadToken());

        PretendToBe("third device");
        var again = UserTransferManager.Transfer(me.userCode, code);
        Wait(() => again.IsCompleted);
        Assert.False(again.Result.isSuccess);
        Assert.Equal($"[{code}]はすでに使用済みのコードです", OpenPopup().Message);
    }

    [Fact]
    public void WrongCodeIsAnsweredWhileItsAlertIsOpen()
    {
        var move = UserTransferManager.Transfer("000000000", "WRONG");
        Wait(() => move.IsCompleted);
        Assert.False(move.Result.isSuccess);
        Assert.StartsWith("[WRONG]に紐づいたデータが存在しません。", OpenPopup().Message);
    }

    [Fact]
    public void BackupAsksBeforeItReplacesAnother()
    {
        Save("first", "つなぎました");
        Refuse("first", "つないであります");
        Refuse("second", "つなぎかえの確認");

        var save = UserTransferManager.SaveToken(Google, "second");
        Wait(() => Popups.popupCount == 1);
        OpenPopup().OnClickOkButton();
        Wait(() => Popups.tailPopup is { isClosing: false } popup && popup.Title == "つなぎました");
        OpenPopup().Close();
        Wait(() => save.IsCompleted);
        Assert.True(save.Success);
    }

    static void PretendToBe(string uuid) => ApplicationData.SessionData.Set("uuid", uuid);

    void Save(string token, string title)
    {
        var save = Answer(token, title);
        Assert.True(save.Success);
    }

    void Refuse(string token, string title)
    {
        var save = Answer(token, title);
        Assert.IsType<UserTransferFailedException>(save.Exception);
    }

    Operation Answer(string token, string title)
    {
        var save = UserTransferManager.SaveToken(Google, token);
        Wait(() => Popups.popupCount == 1);
        Assert.Equal(title, OpenPopup().Title);
        OpenPopup().Close();
        Wait(() => save.IsCompleted && Popups.popupCount == 0);
        return save;
    }
}
