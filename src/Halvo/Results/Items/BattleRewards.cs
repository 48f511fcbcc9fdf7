using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo;

static class BattleRewards
{
    /// <summary>Coins and common souls go into their counters; gives the boxes for all else.</summary>
    /// <param name="afterRewards">The same rewards with their bonus.</param>
    public static List<BattleResultItemListData> Sort(
        List<BattleRewardData>? rewards, List<BattleRewardData>? afterRewards, BattleResultItemListItem template, CountupScore coin, CountupScore commonSoul)
    {
        coin.SetScore(0);
        commonSoul.SetScore(0);
        var boxes = new List<BattleResultItemListData>();
        for (var i = 0; i < (rewards?.Count ?? 0); i++)
        {
            var (reward, after) = (rewards![i], i < afterRewards?.Count ? afterRewards[i] : rewards[i]);
            var isDaily = reward.rewardType == Battle.RewardType.DailyOnce;
            if (!isDaily && reward.productType == Product.Type.Coin) coin.SetScore(reward.productNumber);
            else if (!isDaily && reward.productType == Product.Type.Soul && new ProductData(reward.productType, reward.productNumber, null).GetSoulData()?.category == Soul.Category.Common) commonSoul.SetScore(reward.amount);
            else boxes.Add(new BattleResultItemListData(template, reward, after));
        }
        return boxes;
    }
}
