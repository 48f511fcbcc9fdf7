/*
 * Lists what a character wears by slot; a null slot is empty. The visual record has no accessory
 * slots.
 */
namespace Halvo.Models.Data;

public partial class EquippedBattleItemData
{
    public int? glove { get; set; }
    /// <summary>
    /// An int, so it cannot hold every UserBattleItemData.id, which is a long.
    /// </summary>
    public int? tops { get; set; }
    public int? bottoms { get; set; }
    public int? shoes { get; set; }
    public int? accessory1 { get; set; }
    public int? accessory2 { get; set; }
    public int? accessory3 { get; set; }
}

public partial class EquippedVisualBattleItemData
{
    public int? glove { get; set; }
    public int? tops { get; set; }
    public int? bottoms { get; set; }
    public int? shoes { get; set; }
}

public class CanChangeVisualData
{
    public BattleItem.CategoryType categoryType { get; set; }
    public bool canChange { get; set; }
}
