using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A thing that was won, in a box until somebody opens it.</summary>
public sealed class BattleResultItemListData : IResizableScrollListItemData
{
    /// <param name="afterReward">The same reward with every bonus.</param>
    public BattleResultItemListData(BattleResultItemListItem template, BattleRewardData reward, BattleRewardData afterReward)
        : this(template, Pack(reward), Pack(afterReward)) =>
        (dropItemBackLightColorType, rewardType) = (Product.DropItemBackLightColorType.White, reward.rewardType);

    public BattleResultItemListData(BattleResultItemListItem template, DroppedProductData drop, DroppedProductData afterDrop)
        : this(template, Pack(drop), Pack(afterDrop)) =>
        (dropItemBackLightColorType, boxType) = (MasterData.dropitemproducts.FirstOrDefault(row => row.productNumber == drop.productNumber)?.backLightId ?? 0, drop.dropItemType);

    /// <param name="number">Which of the scenario's goals, from 1.</param>
    public BattleResultItemListData(BattleResultItemListItem template, IStoryChallengeMasterData challenge, int number)
        : this(template, challenge.productDataWithAmount, challenge.productDataWithAmount) =>
        (dropItemBackLightColorType, boxType, isChallenge, challengeItemNumber) = (Product.DropItemBackLightColorType.Yellow, Battle.DropItemType.Rare, true, number);

    BattleResultItemListData(BattleResultItemListItem template, ProductDataWithAmount product, ProductDataWithAmount afterProduct) =>
        (itemPrefab, this.product, this.afterProduct) = (template.Object, product, afterProduct);

    public SceneObject itemPrefab { get; }

    public ProductDataWithAmount product { get; }

    public ProductDataWithAmount afterProduct { get; }

    /// <summary>0 for things that are never packed.</summary>
    public Product.DropItemBackLightColorType dropItemBackLightColorType { get; }

    public Battle.DropItemType boxType { get; }

    public Battle.RewardType rewardType { get; }

    public bool isChallenge { get; }

    public int challengeItemNumber { get; }

    /// <summary>A row that shows it from now on shows the thing with its final amount.</summary>
    public bool isOpen { get; set; }

    static ProductDataWithAmount Pack(Product product) => new(product.productType, product.productNumber, product.amount, product.productParameters);
}
