using System;
using System.Linq;
using System.Threading.Tasks;
using Halvo.Models.Data;
using Xunit;

namespace Server.Tests;

/// <summary>What a player still sees on a screen may have changed behind it: his press ends in a message, never in a wrong result.</summary>
public class LateCallTests
{
    [Fact]
    public async Task A_wish_that_was_granted_meanwhile_cannot_be_cancelled()
    {
        using var house = new ServerHouse();
        using var player = await house.Player();
        var wish = (await player.Post("user/collection/wish/request", ("collection_parts_id", 1), ("amount", 1))).As<UserCollectionWishRequestResponse>().wish.id;
        house.Server.Developer.MoveClock(TimeSpan.FromSeconds(61));
        Assert.Equal(1101, (await player.Post("user/collection/wish/cancel", ("user_collection_wish_id", wish))).Error);
    }

    [Fact]
    public async Task A_mission_pays_once_and_not_after_its_end()
    {
        using var house = new ServerHouse();
        using var player = await house.Player();
        house.Server.Developer.SetClock(new DateTime(2030, 5, 15, 4, 59, 0));
        async Task<long> Daily() => (await player.Post("user/mission/list")).As<UserMissionListResponse>().userMissions.Single(mission => mission.missionId == 3).id;
        async Task<Product.WarnType> Receive(long id) => (await player.Post("user/mission/receive_reward", ("user_mission_id", id))).As<UserMissionReceiveRewardResponse>().warnType;
        var (late, stones) = (await Daily(), (await player.Info()).stoneHavingAmount);
        house.Server.Developer.MoveClock(TimeSpan.FromMinutes(2));
        Assert.Equal(Product.WarnType.Expired, await Receive(late));
        Assert.Equal(stones, (await player.Info()).stoneHavingAmount);

        var today = await Daily();
        Assert.Equal(Product.WarnType.None, await Receive(today));
        Assert.Equal(1101, (await player.Post("user/mission/receive_reward", ("user_mission_id", today))).Error);
        Assert.Equal(stones + 20, (await player.Info()).stoneHavingAmount);
    }

    [Fact]
    public async Task An_order_that_another_account_was_paid_for_is_closed_without_stones()
    {
        using var house = new ServerHouse();
        using var first = await house.Player();
        using var second = await house.Player();
        var receipt = first.Receipt("order-1", "stone.1");
        var stones = (await second.Info()).stoneHavingAmount;
        Assert.Equal(stones + 500, (await first.Post("market/purchase_googleplay", receipt)).As<MarketPurchaseResponse>().afterStone);
        Assert.Equal(stones, (await second.Post("market/purchase_googleplay", receipt)).As<MarketPurchaseResponse>().afterStone);
    }

    [Fact]
    public async Task A_mail_can_be_deleted_twice_but_not_the_one_with_the_codes()
    {
        using var house = new ServerHouse();
        using var player = await house.Player();
        var mails = (await player.Get("user/mail/list", ("category_type", 1), ("filter_type", 1))).As<UserMailListResponse>().mailList;
        var (codes, greeting) = (mails.Single(mail => mail.canDelete == false).id, mails.First(mail => mail.canDelete == true).id);
        foreach (var id in new[] { greeting, greeting, codes })
            Assert.Equal(mails.Count - 1, (await player.Post("user/mail/delete", ("user_mail_id", id), ("category_type", 1), ("filter_type", 1))).As<UserMailDeleteResponse>().mailList.Count);
        (await player.Post("user/mail/mark_as_read", ("user_mail_ids", mails.Select(mail => mail.id)))).Fine();
    }

    /// <summary>A private team takes a player in half a minute after he asked.</summary>
    [Theory]
    [InlineData("team/create")]
    [InlineData("team/transfer")]
    [InlineData("faction/transfer_execute")]
    public async Task Who_found_another_place_is_not_taken_away_from_it(string path)
    {
        using var house = new ServerHouse();
        using var player = await house.Player();
        var (me, teams) = ((await player.Info()).user, house.Server.World.Society.Teams);
        house.Server.Developer.Leave(me.id);
        var asked = teams.First(team => team.FactionId == me.factionId && team.IsPrivate);
        (await player.Post("team/join_request/request", ("target_team_id", asked.Id))).Fine();
        (string, object?)[] body = path switch
        {
            "team/create" => [("team_name", "新チーム"), ("is_private", true)],
            "team/transfer" => [("target_team_id", teams.First(team => team.FactionId == me.factionId && !team.IsPrivate).Id)],
            _ => [("target_faction_id", me.factionId % 5 + 1)],
        };
        (await player.Post(path, body)).Fine();
        var team = (await player.Info()).team?.id;
        house.Server.Developer.MoveClock(TimeSpan.FromSeconds(31));
        Assert.Equal(team, (await player.Info()).team?.id);
    }
}
