/*
 * Adds base stats, equipment cost and limit break levels to the normal record.
 */
namespace Halvo.Models.Data;

public partial class CharacterLargeData : CharacterNormalData
{
    public int baseHp { get; set; }
    public int basePower { get; set; }
    public int baseTechnique { get; set; }
    public int baseDefense { get; set; }
    public int maxEquipCost { get; set; }
    /// <summary>
    /// Counts against maxEquipCost: with 7 of 10 used, 3 remain.
    /// </summary>
    public int equippedCost { get; set; }
    public int limitBreakLevel { get; set; }
    public int unlockedLimitBreakLevel { get; set; }
}
