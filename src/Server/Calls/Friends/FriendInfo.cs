using Halvo.Models.Data;

namespace Halvo.Server;

sealed class FriendInfo() : GetCall("friend/info")
{
    public override object Answer(Request request)
    {
        var friends = new Friends(request.World, request.Now);
        return new FriendInfoResponse
        {
            friendCount = request.Player.Friends.Count,
            hasNewFriend = request.Player.Friends.Exists(friend => friend.IsNew),
            hasOutgoingFriendRequest = friends.Sent(request.AccountId).Count > 0,
            hasIncomingFriendRequest = friends.Received(request.AccountId).Count > 0,
        };
    }
}
