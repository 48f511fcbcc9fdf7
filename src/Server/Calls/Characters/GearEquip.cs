namespace Halvo.Server;

sealed class GearEquip() : PostCall("character/battle_item/equip", refresh: true)
{
    public override object? Answer(Request request)
    {
        new Wardrobe(request.Master, request.Player, Owned.Fighter(request)).Wear(Owned.Gear(request.Player, request.Input.Long("user_battle_item_id")));
        return null;
    }
}
