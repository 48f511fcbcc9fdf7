using Halvo.Models.Data;

namespace Halvo.Server;

sealed class WishRequest() : PostCall("user/collection/wish/request")
{
    public override object Answer(Request request)
    {
        var (master, wishes, amount) = (request.Master, new Wishes(request.World, request.Now), request.Input.Int("amount"));
        var part = master.Parts.Asked(request.Input.Int("collection_parts_id"));
        if (amount < 1 || amount > master.Constant("max_collection_parts_trade_amount")) throw Refusal.Malformed();
        Refusal.When(!wishes.Tradable().Contains(part), "このパーツはやりとりできません。");
        var own = wishes.Of(request.AccountId);
        Refusal.When(own.Exists(wish => wish.Value.PartsId == part.id), "このパーツはすでに募集中です。");
        Refusal.When(own.Count >= master.Constant("max_collection_parts_trade_count"), "同時に募集できる数の上限に達しています。");
        return new UserCollectionWishRequestResponse
        {
            wish = WishView.Fill(new UserCollectionWishMinimumData(), wishes.Make(request.AccountId, part.id, amount)),
        };
    }
}
