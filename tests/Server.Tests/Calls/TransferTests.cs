using System.Linq;
using System.Threading.Tasks;
using Halvo.Models.Data;
using Xunit;

namespace Server.Tests;

public class TransferTests
{
    [Fact]
    public async Task An_account_moves_by_code_once()
    {
        using var house = new ServerHouse();
        using var old = await house.Player();
        var me = await old.Info();
        async Task<string[]> Codes(PlainClient client) =>
            (await client.Get("user/mail/list", ("category_type", 2), ("filter_type", 1))).As<UserMailListResponse>().mailList.Select(mail => mail.body.Split('\n')[1]).ToArray();
        var code = Assert.Single(await Codes(old));

        using var phone = house.Client();
        (string, object?)[] Body(string code) => [("user_code", me.user.userCode), ("transfer_code", code), ("uuid", phone.Uuid)];
        Assert.Equal(3L, (await phone.Challenged("user_transfer/code_confirm_transfer", Body("wrong"))).Fine()["transferStatus"]);
        Assert.Equal(1L, (await phone.Challenged("user_transfer/code_confirm_transfer", Body(code))).Fine()["transferStatus"]);
        (await phone.Challenged("user_transfer/code_transfer", Body(code))).Fine();
        Assert.Equal(1002, (await old.Get("userinfo")).Error);
        Assert.Equal(1005, (await old.Login()).Error);
        Assert.Equal(4L, (await phone.Challenged("user_transfer/code_confirm_transfer", Body(code))).Fine()["transferStatus"]);

        phone.Token = (string)(await phone.Challenged("pre_signup", ("uuid", phone.Uuid))).Fine()["token"]!;
        (await phone.Login()).Fine();
        Assert.Equal(me.user.id, (await phone.Info()).user.id);
        Assert.NotEqual(code, Assert.Single(await Codes(phone)));

        // Guessing locks the user code, also for who knows the right one.
        for (var i = 0; i < 5; i++) await phone.Challenged("user_transfer/code_confirm_transfer", Body($"guess{i}"));
        Assert.Equal(1101, (await phone.Challenged("user_transfer/code_confirm_transfer", Body("any"))).Error);
        house.Server.Developer.MoveClock(System.TimeSpan.FromMinutes(11));
        Assert.Equal(3L, (await phone.Challenged("user_transfer/code_confirm_transfer", Body("any"))).Fine()["transferStatus"]);
    }

    [Fact]
    public async Task A_social_link_belongs_to_one_account()
    {
        using var house = new ServerHouse();
        using var one = await house.Player();
        using var other = await house.Player();
        (string, object?)[] google = [("sns_type", 1), ("sns_token", "google-1")];
        async Task<long> Status(PlainClient client) => (long)(await client.Post("user_transfer/sns_confirm_token", google)).Fine()["tokenStatus"]!;
        Assert.Equal(1, await Status(one));
        (await one.Post("user_transfer/sns_save_token", google)).Fine();
        Assert.Equal((2L, 4L), (await Status(one), await Status(other)));
        (await other.Post("user_transfer/sns_save_token", google)).Fine();
        Assert.Equal((4L, 2L), (await Status(one), await Status(other)));
        (await one.Post("user_transfer/sns_save_token", google)).Fine();
        Assert.True((await one.Post("user_transfer/sns_transfer_info")).As<SnsTransferInfoResponse>().transferInfoList.Single(link => link.isRegistered).snsType == UserTransfer.SnsType.Google);

        Assert.Equal(2L, (await other.Challenged("user_transfer/sns_confirm_transfer", [.. google, ("uuid", other.Uuid)])).Fine()["transferStatus"]);
        (await other.Challenged("user_transfer/sns_transfer", [.. google, ("uuid", other.Uuid)])).Fine();
        other.Token = (string)(await other.Challenged("pre_signup", ("uuid", other.Uuid))).Fine()["token"]!;
        var id = (await one.Get("userinfo")).Error;
        (await other.Login()).Fine();
        Assert.Equal((1002, 1001L), (id, (await other.Info()).user.id));
    }
}
