using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Only the look: kinds of gear that the player owns or the character began with, in slots that may change.</summary>
sealed class VisualEquip() : PostCall("character/battle_item/equip_visual", refresh: true)
{
    public override object? Answer(Request request)
    {
        var fighter = Owned.Fighter(request);
        fighter.Look = new EquippedVisualBattleItemData
        {
            tops = Part(request, fighter, "tops", BattleItem.CategoryType.Tops),
            bottoms = Part(request, fighter, "bottoms", BattleItem.CategoryType.Bottoms),
            glove = Part(request, fighter, "glove", BattleItem.CategoryType.Glove),
            shoes = Part(request, fighter, "shoes", BattleItem.CategoryType.Shoes),
        };
        return null;
    }

    static int? Part(Request request, Fighter fighter, string name, BattleItem.CategoryType category)
    {
        if (request.Input.OptionalInt($"{name}_battle_item_id") is not (> 0 and var id)) return null;
        var kind = request.Master.Characters[fighter.MasterId];
        var isOwn = request.Player.Gear.Exists(gear => gear.MasterId == id) || kind.initialBattleItems.Exists(piece => piece.battleItemId == id);
        if (!isOwn || request.Master.Gear.Asked(id).categoryType != category) throw Refusal.Malformed();
        Refusal.When(!kind.canChangeVisuals.Exists(slot => slot.categoryType == category && slot.canChange), "この部位の見た目は変更できません。");
        return id;
    }
}
