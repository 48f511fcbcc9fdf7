using System.Collections.Generic;
using System.Linq;

namespace Halvo.Server;

static class RankingPart
{
    public const string Top = "top", AroundSelf = "around_self", Friend = "friend";

    public static List<Standing> Of(Request request, Ranking ranking, string part)
    {
        if (part == AroundSelf) return ranking.Around(request.AccountId);
        if (part == Top) return ranking.Page(request.Input, "user");
        // Places among friends, the player himself included.
        var friends = request.Player.Friends.Select(friend => friend.UserId).Append(request.AccountId);
        return new Ranking(friends.Select(ranking.Of).OfType<Standing>().Select(row => (row.Id, row.Score))).Page(request.Input, "user");
    }
}
