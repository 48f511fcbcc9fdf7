using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo;

static class BattleRewards
{
    /// <summary>Coins and common souls go into their counters, as many as the player really gets; gives the boxes for all else.</summary>
    /// <param name="afterRewards">The same rewards with their bonus.</param>
    public static List<BattleResultItemListData> Sort(
        List<BattleRewardData>? rewards, List<BattleRewardData>? afterRewards, BattleResultItemListItem template, CountupScore coin, CountupScore commonSoul)
    {
        var (coins, souls) = (0, 0);
        var boxes = new List<BattleResultItemListData>();
        for (var i = 0; i < (rewards?.Count ?? 0); i++)
        {
            var (reward, after) = (rewards![i], i < afterRewards?.Count ? afterRewards[i] : rewards[i]);
            var isDaily = reward.rewardType == Battle.RewardType.DailyOnce;
            if (!isDaily && reward.productType == Product.Type.Coin) coins += after.productNumber;
            else if (!isDaily && reward.productType == Product.Type.Soul && new ProductData(reward.productType, reward.productNumber, null).GetSoulData()?.category == Soul.Category.Common) souls += after.amount;
            else boxes.Add(new BattleResultItemListData(template, reward, after));
        }
        coin.SetScore(coins);
        commonSoul.SetScore(souls);
        return boxes;
    }
}
