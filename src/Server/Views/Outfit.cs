using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Worn gear by slot, as kinds.</summary>
static class Outfit
{
    public static EquippedBattleItemData Of(Master master, List<Gear> worn)
    {
        int? Kind(BattleItem.CategoryType category) => worn.Find(gear => master.Gear[gear.MasterId].categoryType == category)?.MasterId;
        int? Accessory(int slot) => worn.Find(gear => gear.Slot == slot)?.MasterId;
        return new EquippedBattleItemData
        {
            glove = Kind(BattleItem.CategoryType.Glove),
            tops = Kind(BattleItem.CategoryType.Tops),
            bottoms = Kind(BattleItem.CategoryType.Bottoms),
            shoes = Kind(BattleItem.CategoryType.Shoes),
            accessory1 = Accessory(1),
            accessory2 = Accessory(2),
            accessory3 = Accessory(3),
        };
    }
}
