namespace Halvo.Server;

sealed class CancelFriendRequest() : PostCall("friend/request/cancel")
{
    public override object? Answer(Request request)
    {
        var entry = request.World.Entries.Find<FriendRequest>(request.Input.Long("friend_request_id"), EntryKind.FriendRequest) ?? throw new Refusal(Error.OfferGone);
        if (entry.Value.From != request.AccountId) throw Refusal.Malformed();
        request.World.Entries.Remove(entry.Id);
        return null;
    }
}
