/*
 * Adds the equipped items, real and visual, to the minimum character record.
 */
namespace Halvo.Models.Data;

public partial class CharacterAvatarData : CharacterMinimumData
{
    public EquippedBattleItemData? equippedBattleItem { get; set; }
    public EquippedVisualBattleItemData? equippedVisualBattleItem { get; set; }
}
