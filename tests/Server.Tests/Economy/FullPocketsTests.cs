using System.Linq;
using System.Threading.Tasks;
using Halvo.Models.Data;
using Halvo.Server;
using Xunit;

namespace Server.Tests;

/// <summary>The client tells by the warning whether something was received: what was given and paid must agree with it.</summary>
public class FullPocketsTests
{
    [Fact]
    public async Task An_exchange_without_room_costs_nothing_but_gear_waits_in_the_box()
    {
        using var house = new ServerHouse();
        using var player = await house.Player();
        var developer = house.Server.Developer;
        developer.Give(new Prize(Product.Type.Stone, 9_999_999));
        developer.Give(new Prize(Product.Type.Item, SampleGoods.CollectionItem, 5));
        developer.FillGear();
        async Task<int> Pieces() => (await player.Info()).userItems.Single(item => item.itemId == SampleGoods.CollectionItem).havingAmount;
        async Task<Product.WarnType> Exchange(int incentive) =>
            (await player.Post("user/collection/exchange", ("collection_incentive_id", incentive), ("exchange_count", 1))).As<UserCollectionExchangeResponse>().warnType;
        var (pieces, gifts) = (await Pieces(), await Gifts(player));

        Assert.Equal(Product.WarnType.StoneOverflow, await Exchange(1));
        Assert.Equal((pieces, gifts), (await Pieces(), await Gifts(player)));
        Assert.Empty((await player.Get("user/collection/info")).As<UserCollectionInfoResponse>().exchangeCounts);

        Assert.Equal(Product.WarnType.BattleItemOverflow, await Exchange(2));
        Assert.Equal((pieces - 1, gifts + 1), (await Pieces(), await Gifts(player)));
    }

    /// <summary>The shelf goes on with what it knew of a part that the answer does not name.</summary>
    [Fact]
    public async Task The_last_part_leaves_a_zero()
    {
        using var house = new ServerHouse();
        using var player = await house.Player();
        await player.Post("user/collection/assemble", ("collection_id", 1), ("assemble_count", 5));
        Assert.Equal(0, (await player.Info()).userItems.Single(item => item.itemId == SampleGoods.PartA).havingAmount);
    }

    [Theory]
    [InlineData(Product.Type.BattleItem, 10, Product.WarnType.BattleItemOverflow, true)]
    [InlineData(Product.Type.Stone, 20, Product.WarnType.StoneOverflow, false)]
    public async Task A_mission_without_room_stays_unless_its_reward_is_gear(Product.Type type, int number, Product.WarnType warning, bool isReceived)
    {
        using var house = new ServerHouse();
        using var player = await house.Player();
        var reward = house.Server.World.Master.Missions[3].mission;
        (reward.productType, reward.productNumber) = (type, number);
        house.Server.Developer.Give(new Prize(Product.Type.Stone, 9_999_999));
        house.Server.Developer.FillGear();
        var gifts = await Gifts(player);
        var received = (await player.Post("user/mission/multi_receive_reward")).As<UserMissionMultiReceiveRewardResponse>();
        Assert.Contains(warning, received.warnTypes);
        Assert.Equal((isReceived ? 1 : 0, isReceived), (received.receivedUserMissionIds.Count, !received.userMissions.Exists(mission => mission.missionId == 3)));
        Assert.Equal(gifts + (isReceived ? 1 : 0), await Gifts(player));
    }

    static async Task<int> Gifts(PlainClient player) => (await player.Get("user/gift/list")).As<UserGiftListResponse>().userGiftAmount;
}
