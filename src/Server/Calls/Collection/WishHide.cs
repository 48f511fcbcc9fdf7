namespace Halvo.Server;

sealed class WishHide() : PostCall("user/collection/wish/hide")
{
    public override object? Answer(Request request)
    {
        var wish = request.World.Entries.Find<Wish>(request.Input.Long("user_collection_wish_id"), EntryKind.Wish);
        if (wish == null) return null;
        wish.Value.HiddenFor.Add(request.AccountId);
        request.World.Entries.Save(wish);
        return null;
    }
}
