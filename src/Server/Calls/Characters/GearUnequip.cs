using System;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class GearUnequip() : PostCall("character/battle_item/unequip", refresh: true)
{
    public override object? Answer(Request request)
    {
        var category = (BattleItem.CategoryType)request.Input.Int("category_type");
        if (!Enum.IsDefined(category)) throw Refusal.Malformed();
        new Wardrobe(request.Master, request.Player, Owned.Fighter(request)).TakeOff(category);
        return null;
    }
}
