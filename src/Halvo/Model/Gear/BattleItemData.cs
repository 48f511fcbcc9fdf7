/*
 * Defines a battle item: its category, rarity, stats, growth types and equip cost.
 * UserBattleItemData refers to it by battleItemId and holds an owned copy's level and stats.
 */
namespace Halvo.Models.Data;

public partial class BattleItemData : MasterRow<BattleItemData>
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
    /// <summary>
    /// The wildcard here is zero, whereas SkillData.characterMasterId is nullable; a null check
    /// would miss it.
    /// </summary>
    public int canEquipCharacterMasterId { get; set; }  // 0: every character
}
