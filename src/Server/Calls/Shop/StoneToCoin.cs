using Halvo.Models.Data;

namespace Halvo.Server;

sealed class StoneToCoin() : PostCall("shop/exchange/stone/coin", refresh: true)
{
    public override object Answer(Request request)
    {
        var id = request.Input.Int("exchange_stone_to_coin_id");
        var pack = request.Master.Document.exchangeStoneToCoins.Find(row => row.id == id) ?? throw Refusal.Malformed();
        request.Bank.PayStones(pack.stone, "コインの購入");
        request.Bank.Give(new Prize(Product.Type.Coin, pack.coin + pack.bonusCoin), "コインの購入");
        return new ShopExchangeStoneToCoinResponse { afterStone = request.Player.Purse.Stones };
    }
}
