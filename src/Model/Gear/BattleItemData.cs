/*
 * Describes a kind of gear and works out its asset names, its product form and its values at a
 * given level. Level values start from the base numbers here and add a point of a growth curve,
 * found through BattleItemGrowth in the loaded master data. Asset names and the product form are
 * built on first read and then kept.
 */
using System;

namespace Halvo.Models.Data;

/// <summary>A kind of gear.</summary>
public class BattleItemData : MasterRow<BattleItemData>
{
    public string name { get; set; }
    public string explanation { get; set; }
    public BattleItem.CategoryType categoryType { get; set; }
    public int rarity { get; set; }
    public int priceForSell { get; set; }
    public Character.AvatarType avatarType { get; set; }
    public int gradeId { get; set; }
    public int levelGrowthTypeId { get; set; }
    public int? passiveEffectMasterId { get; set; }
    public int power { get; set; }
    public int technique { get; set; }
    public int defense { get; set; }
    public int powerGrowthTypeId { get; set; }
    public int techniqueGrowthTypeId { get; set; }
    public int defenseGrowthTypeId { get; set; }
    public int equipCost { get; set; }
    public int passiveEffectSlotNum { get; set; }
    public bool isProtected { get; set; }
    public int canEquipCharacterMasterId { get; set; }  // 0: every character

    /// <summary>
    /// Once filled, these do not follow later changes, so id, avatarType and categoryType must be
    /// set before the names are first read.
    /// </summary>
    private string? _iconAssetBundleName;
    private string? _itemAssetBundleName;
    private ProductData? _productData;

    public string iconAssetBundleName => _iconAssetBundleName ??= $"battle_item_icon_{id}";

    /// <summary>
    /// The enum member names become part of the bundle name: a glove with id 12 ends in
    /// "_glove_12". Renaming a member would therefore ask for another bundle.
    /// </summary>
    public string itemAssetBundleName => _itemAssetBundleName ??=
        $"{avatarType.ToString().ToLowerInvariant()}_{categoryType.ToString().ToLowerInvariant()}_{id}";

    public ProductData productData => _productData ??= new ProductData(this);

    public static BattleItemData? GetById(int battleItemId) => Get(battleItemId);

    /// <summary>
    /// Product numbers are looked up here as battle item ids, so another product type throws
    /// instead of finding an unrelated item.
    /// </summary>
    public static BattleItemData? GetByProduct(Product product) => product.productType == Product.Type.BattleItem
        ? GetById(product.productNumber)
        : throw new ArgumentException("product.productType != Product.Type.BattleItem");

    /// <summary>
    /// Accessory falls to -1 like an unknown value, so check the result before using it as an
    /// index.
    /// </summary>
    public static int GetCategoryIndex(BattleItem.CategoryType categoryType) => categoryType switch
    {
        BattleItem.CategoryType.Glove => 0,
        BattleItem.CategoryType.Tops => 1,
        BattleItem.CategoryType.Bottoms => 2,
        BattleItem.CategoryType.Shoes => 3,
        _ => -1,
    };

    public BattleItemGradeMasterData? GetGradeMasterData() => BattleItemGradeMasterData.Get(gradeId);

    /// <summary>
    /// A missing grade row gives 1, while UserBattleItemData.IsMaxLevel falls back to 0.
    /// </summary>
    public int GetMaxLevel() => GetGradeMasterData()?.maxLevel ?? 1;

    /// <summary>The total experience at which this gear reaches a level; the last known one above the curve.</summary>
    public int GetExperiencePointsNeededAtLevel(int level) =>
        BattleItemGrowth.Experience(MasterData.battleitemlevelgrowthvalues, levelGrowthTypeId, level);

    /// <summary>
    /// The curve value is the whole gain at that level, not a step: base 100 and a point of 30 at
    /// level 5 give 130.
    /// </summary>
    public int GetPowerByLevel(int level) => power + Added(powerGrowthTypeId, level);
    public int GetTechniqueByLevel(int level) => technique + Added(techniqueGrowthTypeId, level);
    public int GetDefenseByLevel(int level) => defense + Added(defenseGrowthTypeId, level);

    /// <summary>
    /// Needs a point at exactly this level; without one nothing is added, and nearby points are not
    /// used.
    /// </summary>
    private static int Added(int growthTypeId, int level) =>
        BattleItemGrowth.Find(MasterData.battleitemparamgrowthvalues, growthTypeId, level)?.value ?? 0;
}
