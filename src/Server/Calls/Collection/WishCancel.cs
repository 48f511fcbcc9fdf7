namespace Halvo.Server;

sealed class WishCancel() : PostCall("user/collection/wish/cancel")
{
    public override object? Answer(Request request)
    {
        var wish = request.World.Entries.Find<Wish>(request.Input.Long("user_collection_wish_id"), EntryKind.Wish);
        // Somebody may have granted it while the player still saw it.
        Refusal.When(wish == null, "この募集は終了しました。");
        if (wish!.Owner != request.AccountId) throw Refusal.Malformed();
        request.World.Entries.Remove(wish.Id);
        return null;
    }
}
