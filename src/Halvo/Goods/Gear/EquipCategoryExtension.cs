/*
 * Leads a place of wearing back to its category: those below Accessory1 are cast by number, so
 * both enums must agree there, and from Accessory1 on they count as Accessory.
 */
using Halvo.Models.Data;

namespace Halvo;

public static class EquipCategoryExtension
{
    public static BattleItem.CategoryType GetCategoryType(this CharaStatusController.EquipCategory category) =>
        category < CharaStatusController.EquipCategory.Accessory1 ? (BattleItem.CategoryType)category : BattleItem.CategoryType.Accessory;

    public static string GetLabel(this CharaStatusController.EquipCategory category) => category.GetCategoryType().GetLabel();
}
