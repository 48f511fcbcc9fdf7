/*
 * Holds what is worn in each gear slot, once with accessories and once for looks alone. Both forms
 * map a category to its slot, and null means that there is nothing to return.
 */
namespace Halvo.Models.Data;

public class EquippedBattleItemData
{
    public int? glove { get; set; }
    public int? tops { get; set; }
    public int? bottoms { get; set; }
    public int? shoes { get; set; }
    public int? accessory1 { get; set; }
    public int? accessory2 { get; set; }
    public int? accessory3 { get; set; }

    /// <summary>
    /// Accessory gives null even when some are worn, because three slots share that category; read
    /// those properties directly.
    /// </summary>
    public int? GetBattleItemId(BattleItem.CategoryType categoryType) => categoryType switch
    {
        BattleItem.CategoryType.Glove => glove,
        BattleItem.CategoryType.Tops => tops,
        BattleItem.CategoryType.Bottoms => bottoms,
        BattleItem.CategoryType.Shoes => shoes,
        _ => null,
    };
}

public class EquippedVisualBattleItemData
{
    public int? glove { get; set; }
    public int? tops { get; set; }
    public int? bottoms { get; set; }
    public int? shoes { get; set; }

    /// <summary>
    /// The other constructors suppress the implicit one, so this keeps creation without arguments
    /// possible.
    /// </summary>
    public EquippedVisualBattleItemData()
    {
    }

    public EquippedVisualBattleItemData(int? glove, int? tops, int? bottoms, int? shoes)
    {
        this.glove = glove;
        this.tops = tops;
        this.bottoms = bottoms;
        this.shoes = shoes;
    }

    /// <summary>
    /// Fills the slots with asset bundle ids from the look, and GetBattleItemId then returns those
    /// numbers unchanged.
    /// </summary>
    public EquippedVisualBattleItemData(EnemyVisualMasterData look)
        : this(look.gloveAssetBundleId, look.topsAssetBundleId, look.bottomsAssetBundleId, look.shoesAssetBundleId)
    {
    }

    public int? GetBattleItemId(BattleItem.CategoryType categoryType) => categoryType switch
    {
        BattleItem.CategoryType.Glove => glove,
        BattleItem.CategoryType.Tops => tops,
        BattleItem.CategoryType.Bottoms => bottoms,
        BattleItem.CategoryType.Shoes => shoes,
        _ => null,
    };
}

public class CanChangeVisualData
{
    public BattleItem.CategoryType categoryType { get; set; }
    public bool canChange { get; set; }
}
