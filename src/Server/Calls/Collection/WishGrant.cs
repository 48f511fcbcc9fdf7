using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Gives parts to somebody who wishes for them.</summary>
sealed class WishGrant() : PostCall("user/collection/wish/grant", refresh: true)
{
    public override object Answer(Request request)
    {
        var (entries, amount) = (request.World.Entries, request.Input.Int("amount"));
        var wish = entries.Find<Wish>(request.Input.Long("user_collection_wish_id"), EntryKind.Wish);
        Refusal.When(wish == null || wish.ExpiresAt < request.Now, "この募集は終了しました。");
        if (wish!.Owner == request.AccountId || amount < 1 || amount > wish.Value.Amount) throw Refusal.Malformed();
        var item = Wishes.ItemOf(request.Master, wish.Value.PartsId);
        request.Bank.PayItem(item, amount);
        if (wish.Owner >= Accounts.FirstId) Gifts.Add(request.World, wish.Owner, new Prize(Product.Type.Item, item, amount), Wishes.GiftText, request.Now);
        wish.Value.Amount -= amount;
        if (wish.Value.Amount == 0) entries.Remove(wish.Id);
        else entries.Save(wish);
        return new UserCollectionWishGrantResponse { wish = WishView.Fill(new UserCollectionWishMinimumData(), wish) };
    }
}
