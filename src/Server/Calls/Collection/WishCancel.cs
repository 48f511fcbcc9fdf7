namespace Halvo.Server;

sealed class WishCancel() : PostCall("user/collection/wish/cancel")
{
    public override object? Answer(Request request)
    {
        var id = request.Input.Long("user_collection_wish_id");
        if (request.World.Entries.Find<Wish>(id, EntryKind.Wish)?.Owner != request.AccountId) throw Refusal.Malformed();
        request.World.Entries.Remove(id);
        return null;
    }
}
