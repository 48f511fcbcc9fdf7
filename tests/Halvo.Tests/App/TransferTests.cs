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
        Save("first", "バックアップ完了");
        Refuse("first", "バックアップ済み");
        Refuse("second", "バックアップ確認");
        Agree("second");

        var accounts = Server.World.Accounts;
        accounts.Link(accounts.Create("another device").Id, Google, "theirs");
        Refuse("theirs", "バックアップ確認");
        Agree("theirs");
        Assert.Equal(MyUserData.Instance!.user.id, accounts.ByLink(Google, "theirs")!.Id);
    }

    void Agree(string token)
    {
        var save = UserTransferManager.SaveToken(Google, token);
        Wait(() => Popups.popupCount == 1);
        OpenPopup().OnClickOkButton();
        Wait(() => Popups.tailPopup is { isClosing: false } popup && popup.Title == "バックアップ完了");
        OpenPopup().Close();
        Wait(() => save.IsCompleted && Popups.popupCount == 0);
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
