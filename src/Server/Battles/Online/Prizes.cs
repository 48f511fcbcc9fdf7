using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>What a battle between players brings, whoever wins. Each kind of thing stands in the list once.</summary>
sealed class Prizes(World world, Player player, DateTime now)
{
    const int Coins = 2000, Souls = 30, Kinds = 3, Rubies = 50;

    /// <summary>What the first battle of a day brings besides, as it is announced.</summary>
    public static BattleRewardData OfTheDay => new() { productType = Product.Type.Ruby, productNumber = Rubies, amount = 1, rewardType = Battle.RewardType.DailyOnce };

    public static bool HasOfTheDay(Player player, string limit, DateTime now) =>
        player.Record.WasRewarded(limit, Clock.Number(Clock.GameDay(now))) || player.Record.Used(limit, Clock.GameDay(now)) > 0;

    public List<BattleRewardData> Give(bool hasWon, string limit)
    {
        var (type, share) = hasWon ? (Battle.RewardType.Win, 1) : (Battle.RewardType.NotWin, 2);
        var rewards = new List<BattleRewardData> { Give(Product.Type.Coin, Coins / share, 1, type) };
        var souls = world.Master.Souls.All.Where(soul => soul.type == Soul.Type.Common).Select(soul => soul.id).ToList();
        while (souls.Count > Kinds) souls.Remove(world.Dice.Pick(souls));
        rewards.AddRange(souls.Select(id => Give(Product.Type.Soul, id, Souls / share / Kinds, type)));
        var day = Clock.GameDay(now);
        if (!HasOfTheDay(player, limit, now)) rewards.Add(Give(Product.Type.Ruby, Rubies, 1, Battle.RewardType.DailyOnce));
        player.Record.Reward(limit, Clock.Number(day));
        player.Record.Spend(limit, day);
        return rewards;
    }

    /// <summary>More coins and souls for the best.</summary>
    /// <returns>Each reward as it is with the bonus.</returns>
    public List<BattleRewardData> Raise(List<BattleRewardData> rewards, int percent) => rewards.ConvertAll(reward =>
    {
        var (coins, souls) = (reward.productType == Product.Type.Coin ? reward.productNumber * percent / 100 : 0, reward.productType == Product.Type.Soul ? reward.amount * percent / 100 : 0);
        if (coins > 0) Give(Product.Type.Coin, coins, 1, reward.rewardType);
        if (souls > 0) Give(Product.Type.Soul, reward.productNumber, souls, reward.rewardType);
        return new BattleRewardData { productType = reward.productType, productNumber = reward.productNumber + coins, amount = reward.amount + souls, rewardType = reward.rewardType };
    });

    BattleRewardData Give(Product.Type type, int number, int amount, Battle.RewardType reason)
    {
        new Bank(world, player, now).Give(new Prize(type, number, amount), "対戦の報酬");
        return new BattleRewardData { productType = type, productNumber = number, amount = amount, rewardType = reason };
    }
}
