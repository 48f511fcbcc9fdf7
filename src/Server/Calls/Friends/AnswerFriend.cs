namespace Halvo.Server;

/// <summary>Only the one who was asked answers.</summary>
sealed class AnswerFriend(string path, bool accepts) : PostCall(path)
{
    public override object? Answer(Request request)
    {
        var entry = request.World.Entries.Find<FriendRequest>(request.Input.Long("friend_request_id"), EntryKind.FriendRequest);
        if (entry == null || entry.ExpiresAt < request.Now) throw new Refusal(Error.OfferGone);
        if (entry.Owner != request.AccountId) throw Refusal.Malformed();
        Refusal.When(accepts && request.Player.Friends.Count >= Friends.Limit, "フレンドの上限に達しています。");
        if (accepts) new Friends(request.World, request.Now).Accept(entry);
        else request.World.Entries.Remove(entry.Id);
        return null;
    }
}
