using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class FriendListing() : GetCall("friend/list", marks: true)
{
    public override object Answer(Request request)
    {
        var (input, player) = (request.Input, request.Player);
        var friends = player.Friends.Select(friend => (friend.Since, View: request.People.WithTeam(friend.UserId)));
        if (input.OptionalInt("faction_id") is { } faction) friends = friends.Where(friend => friend.View.user.factionId == faction);
        var sorted = (FriendList.SortColumn?)input.OptionalInt("sort_column") switch
        {
            FriendList.SortColumn.LastAccessedAt => friends.OrderBy(friend => friend.View.user.lastAccessedAt),
            FriendList.SortColumn.PlayStartAt => friends.OrderBy(friend => friend.View.user.id),
            _ => friends.OrderBy(friend => friend.Since),
        };
        var list = sorted.Select(friend => friend.View).ToList();
        if (input.OptionalInt("sort_order") != (int)Sort.OrderType.Asc) list.Reverse();
        foreach (var friend in player.Friends) friend.IsNew = false;
        var (pager, page) = Pages.Cut(list, input.OptionalInt("page"));
        return new FriendListResponse { pager = pager, friends = page, friendOfferCount = new Friends(request.World, request.Now).Received(player.Id).Count };
    }
}
