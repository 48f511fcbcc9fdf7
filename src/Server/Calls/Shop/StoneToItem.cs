using Halvo.Models.Data;

namespace Halvo.Server;

sealed class StoneToItem() : PostCall("shop/exchange/stone/item", refresh: true)
{
    public override object Answer(Request request)
    {
        var id = request.Input.Int("shop_product_multi_id");
        var bundle = request.Master.Document.shopProductMultis.Find(row => row.id == id) ?? throw Refusal.Malformed();
        request.Bank.PayStones(bundle.stone, $"「{bundle.name}」の購入");
        var given = request.Master.Document.shopProductContents.FindAll(row => row.shopProductMultiId == id)
            .ConvertAll(content => request.Bank.Give(content, $"「{bundle.name}」の購入"));
        return new ShopExchangeStoneToItemResponse { afterStone = request.Player.Purse.Stones, isOverflow = given.Exists(one => one.Gift != null) };
    }
}
