using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class GearSell() : PostCall("user/battle_item/sell", refresh: true)
{
    public override object Answer(Request request)
    {
        var (master, player) = (request.Master, request.Player);
        var pieces = Owned.Gears(player, request.Input.Longs("user_battle_item_ids"));
        if (pieces.Count == 0) throw Refusal.Malformed();
        Refusal.When(pieces.Exists(piece => !GearSale.IsSellable(master, piece)), "装備中または保護されたギアは売却できません。");
        var price = pieces.Sum(piece => master.Gear[piece.MasterId].priceForSell);
        GearSale.Remove(request, pieces);
        if (price == 0) return new UserBattleItemSellResponse();
        var given = request.Bank.Give(new Prize(Product.Type.Coin, price), "ギアの売却");
        return new UserBattleItemSellResponse { isOverflow = given.Gift != null, receivedAmount = given.Received, giftAmount = price - given.Received };
    }
}
