using System.Linq;
using System.Threading.Tasks;
using Halvo.Models.Data;
using Halvo.Server;
using Xunit;

namespace Server.Tests;

public class HomeCallTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task A_new_account_is_ready_for_battle_and_home(bool open)
    {
        using var player = await CheckedPlayer.Begin(open);
        var info = (await player.Get("userinfo")).As<UserinfoResponse>();
        Assert.Equal(3, info.characters.Select(fighter => fighter.characterMasterId).Distinct().Count());
        Assert.All(info.characters, fighter => Assert.Equal(8, info.skillCards.Count(card => card.equippedCharacterId == fighter.id)));
        Assert.All(info.characters, fighter => Assert.Equal(4, info.userBattleItems.Count(gear => gear.equippedCharacterId == fighter.id)));
        Assert.Equal(open ? (9000, 10) : (0, 1), (info.user.tutorialProgress, info.characters.Min(fighter => fighter.level)));
        Assert.Equal(open, info.team != null);

        foreach (var path in new[] { "map/info", "user/my_profile", "user/user_stone_info", "user/chat_menu_info", "user/symbol/list", "push_notification/settings" }) await player.Get(path);
        await player.Get("user/profile", ("user_id", 15));
        await player.Get("news/list", ("category_type", 1), ("platform_type", 2), ("older_than_id", null), ("newer_than_id", null));
        await player.Post("resume");
        await player.Post("mypage", ("last_used_character_ids", new[] { info.characters[0].id }));
        await player.Post("user/edit_name", ("name", "a&b=1 +!"));
        await player.Post("user/edit_comment", ("comment", "元気です\n毎日"));
        await player.Post("user/transfer_info");
        await player.Post("user/symbol/edit", ("user_symbol_master_id1", 2), ("color_id1", null));
        await player.Post("event/info", ("event_master_id", 1));
        await player.Post("push_notification/switch", ("category", 1), ("is_enable", false));
        await player.Post("save_gcm_token", ("gcm", "x"));
        await player.Post("save_apns_token", ("apns", "x"));
        await player.Post("inquiry/post", ("categories", new[] { 1 }), ("comment", "面白い"));
        await player.Post("tutorial/progress_update", ("progress", 100));
        var after = await player.Client.Info();
        Assert.Equal(("a&b=1 +!", "元気です\n毎日", open ? 9000 : 100), (after.user.name, after.user.comment, after.user.tutorialProgress));
        await player.Post("tutorial/skip_to_login_bonus", ("name", "スキップ"));
        player.Covered(PlayerCalls.All, HomeCalls.All);
    }

    [Fact]
    public async Task Login_bonuses_come_once_a_game_day()
    {
        using var player = await CheckedPlayer.Begin();
        player.House.Server.Developer.SetClock(new System.DateTime(2030, 5, 14, 4, 58, 0));
        async Task<(LoginBonus.AcquireStatus[] Days, int Stones)> Look()
        {
            var answer = await player.Post("mypage", ("last_used_character_ids", new long[0]));
            var page = answer.As<MypageResponse>();
            // What came with the day shows in the header at once.
            Assert.Equal(page.loginBonusList[0].loginBonusCumulativeList.Exists(day => day.status == LoginBonus.AcquireStatus.Acquisition), answer.Refresh);
            return (page.loginBonusList[0].loginBonusCumulativeList.Select(day => day.status).ToArray(), (await player.Client.Info()).stoneHavingAmount);
        }
        var (first, second) = (await Look(), await Look());
        Assert.Equal([LoginBonus.AcquireStatus.Acquisition, LoginBonus.AcquireStatus.Unacquired, LoginBonus.AcquireStatus.Unacquired], first.Days);
        Assert.Equal([LoginBonus.AcquireStatus.Acquired, LoginBonus.AcquireStatus.Unacquired, LoginBonus.AcquireStatus.Unacquired], second.Days);
        Assert.Equal(first.Stones, second.Stones);
        player.Wait(180);
        Assert.Equal(second.Stones + 20, (await Look()).Stones);
    }
}
