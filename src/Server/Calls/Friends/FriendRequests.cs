using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Requests that the player sent, or that others sent him.</summary>
sealed class FriendRequests(string path, bool received) : GetCall(path)
{
    public override object Answer(Request request)
    {
        var friends = new Friends(request.World, request.Now);
        var (sent, offers) = (friends.Sent(request.AccountId), friends.Received(request.AccountId));
        var (pager, page) = Pages.Cut(received ? offers : sent, request.Input.OptionalInt("page"));
        var views = page.ConvertAll(entry =>
        {
            var other = request.People.WithTeam(received ? entry.Value.From : entry.Owner);
            return new FriendRequestWithUserDetailData { friendRequestId = entry.Id, user = other.user, team = other.team };
        });
        return received
            ? new FriendOfferListResponse { pager = pager, friendRequests = views, friendOfferCount = offers.Count }
            : new FriendRequestListResponse { pager = pager, friendRequests = views, friendOfferCount = offers.Count };
    }
}
