using System.Collections.Generic;
using System.Linq;

namespace Halvo.Server;

/// <summary>What waits for a player's look: the marks on the home screen.</summary>
static class News
{
    public static bool OfTeam(Request request)
    {
        var team = request.World.Society.TeamOf(request.AccountId);
        return team != null && team.IsLed(request.AccountId) && new JoinRequests(request.World, request.Now).Of(team).Count > 0;
    }

    public static bool OfFriends(Request request) =>
        request.Player.Friends.Exists(friend => friend.IsNew) || new Friends(request.World, request.Now).Received(request.AccountId).Count > 0;

    public static bool OfTransfer(Request request) =>
        request.World.Society.TeamOf(request.AccountId) == null && new Scouting(request.World, request.Now).Offers(request.AccountId).Count > 0;

    public static int Gifts(Request request) => request.World.Entries.Count(request.AccountId, EntryKind.Gift, request.Now);

    public static int Mails(Request request) => Server.Mails.Unread(request.World, request.AccountId, request.Now);

    /// <summary>Whether somebody wishes for a part that the player has to spare.</summary>
    public static bool CanSendPart(Request request) => new Wishes(request.World, request.Now).Others(request.Player)
        .Any(wish => request.Player.Items.GetValueOrDefault(Wishes.ItemOf(request.Master, wish.Value.PartsId)) > 0);
}
