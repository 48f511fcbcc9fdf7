namespace Halvo.Server;

sealed class AccessoryEquip() : PostCall("character/battle_item/equip_accessory", refresh: true)
{
    public override object? Answer(Request request)
    {
        Gear? Slot(int number) => request.Input.OptionalLong($"accessory{number}") is > 0 and var id ? Owned.Gear(request.Player, id) : null;
        new Wardrobe(request.Master, request.Player, Owned.Fighter(request)).WearAccessories([Slot(1), Slot(2), Slot(3)]);
        return null;
    }
}
