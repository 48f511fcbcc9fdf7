using Halvo.Models.Data;

namespace Halvo.Server;

sealed class FriendSearch() : GetCall("friend/search")
{
    public override object Answer(Request request)
    {
        var id = request.People.ByCode(request.Input.Text("user_code").Trim());
        var found = request.People.WithTeam(id);
        return new FriendSearchResponse
        {
            user = found.user,
            team = found.team,
            isFriend = Friends.Are(request.Player, id),
            isRequestingForFriendship = new Friends(request.World, request.Now).IsAsked(request.AccountId, id),
        };
    }
}
