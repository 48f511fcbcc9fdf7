namespace Halvo.Server;

sealed class RecommendEquip() : PostCall("character/battle_item/recommend_equip", refresh: true)
{
    public override object? Answer(Request request)
    {
        var outfit = Owned.Gears(request.Player, request.Input.Longs("user_battle_item_ids"));
        new Wardrobe(request.Master, request.Player, Owned.Fighter(request)).Dress(outfit);
        return null;
    }
}
