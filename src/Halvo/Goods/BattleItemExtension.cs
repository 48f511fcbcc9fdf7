/*
 * Turns gear categories and sort keys into the words, cell numbers and places of wearing that the
 * screens need. Each method is a switch without state, and GetButtonString builds on
 * ToDisplayString. What a switch does not know never throws: words become empty, the filter index
 * becomes -1, and the place of wearing becomes Accessory1, so a new category counts as an
 * accessory there until it gets its own line.
 */
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Words for gear.</summary>
public static class BattleItemExtension
{
    /// <summary>
    /// A key without a line here gives an empty text, so a new sort key stays blank on screen until
    /// it is added.
    /// </summary>
    public static string ToDisplayString(this Const.BattleItemSortType type) => type switch
    {
        Const.BattleItemSortType.UpdateAt => "入手",
        Const.BattleItemSortType.Rarity => "レアリティ",
        Const.BattleItemSortType.AvatarType => "サイズ",
        Const.BattleItemSortType.Category => "種類",
        Const.BattleItemSortType.Level => "レベル",
        Const.BattleItemSortType.Cost => "コスト",
        Const.BattleItemSortType.Power => "力",
        Const.BattleItemSortType.Technique => "技術",
        Const.BattleItemSortType.Defence => "防御",
        _ => "",
    };

    /// <summary>
    /// The three values stand bare, the other keys get the suffix for an order: Power gives "力",
    /// Rarity gives "レアリティ順". A key unknown to ToDisplayString leaves the suffix alone.
    /// </summary>
    public static string GetButtonString(this Const.BattleItemSortType type) =>
        type is Const.BattleItemSortType.Power or Const.BattleItemSortType.Technique or Const.BattleItemSortType.Defence
            ? type.ToDisplayString()
            : type.ToDisplayString() + "順";

    /// <summary>
    /// EquipCategoryExtension.GetLabel ends here too, so the places for accessories share one word.
    /// </summary>
    public static string GetLabel(this BattleItem.CategoryType category) => category switch
    {
        BattleItem.CategoryType.Glove => "グローブ",
        BattleItem.CategoryType.Tops => "トップス",
        BattleItem.CategoryType.Bottoms => "ボトムス",
        BattleItem.CategoryType.Shoes => "シューズ",
        BattleItem.CategoryType.Accessory => "アクセサリ",
        _ => "",
    };

    /// <summary>Its place among the cells of the filter.</summary>
    public static int GetFilterIndex(this BattleItem.CategoryType category) => category switch
    {
        BattleItem.CategoryType.Tops => 0,
        BattleItem.CategoryType.Bottoms => 1,
        BattleItem.CategoryType.Accessory => 2,
        BattleItem.CategoryType.Glove => 3,
        BattleItem.CategoryType.Shoes => 4,
        _ => -1,
    };

    /// <summary>Where it is worn; accessories first take the first of their three places.</summary>
    public static CharaStatusController.EquipCategory GetEquipCategory(this BattleItem.CategoryType category) => category switch
    {
        BattleItem.CategoryType.Glove => CharaStatusController.EquipCategory.Glove,
        BattleItem.CategoryType.Tops => CharaStatusController.EquipCategory.Tops,
        BattleItem.CategoryType.Bottoms => CharaStatusController.EquipCategory.Bottoms,
        BattleItem.CategoryType.Shoes => CharaStatusController.EquipCategory.Shoes,
        _ => CharaStatusController.EquipCategory.Accessory1,
    };
}
