using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>The team that a request is about, and who may decide in it.</summary>
static class Teams
{
    /// <summary>2901 for a player without one.</summary>
    public static TeamState Own(Request request) => request.World.Society.TeamOf(request.AccountId) ?? throw new Refusal(Error.NoTeam);

    public static TeamState Led(Request request)
    {
        var team = Own(request);
        Refusal.When(team.LeaderId != request.AccountId, "リーダーのみが操作できます。");
        return team;
    }

    public static TeamState LedOrAssisted(Request request)
    {
        var team = Own(request);
        Refusal.When(!team.IsLed(request.AccountId), "リーダーとサブリーダーのみが操作できます。");
        return team;
    }

    public static void MayLeave(Request request) => Refusal.When(
        request.World.Society.TeamOf(request.AccountId) is { Members.Count: > 1 } own && own.LeaderId == request.AccountId,
        "リーダーは他のメンバーがいる間は移籍できません。");

    public static TeamState Asked(Request request, string name) => request.World.Society.Find(request.Input.Int(name)) ?? throw new Refusal(Error.TeamUnknown);

    /// <summary>Another member of the same team.</summary>
    public static long Member(Request request, TeamState team)
    {
        var id = request.Input.Long("user_id");
        return id != request.AccountId && team.Members.Exists(member => member.UserId == id) ? id : throw Refusal.Malformed();
    }

    public static UserForTeamTopData? Top(Request request, long? userId)
    {
        if (userId is not { } id) return null;
        var user = request.People.Of<UserMinimumData>(id);
        return new UserForTeamTopData
        {
            id = id, name = user.name, userSymbolSettingData = user.userSymbolSettingData,
            rankOfUserMeritPointRanking = new Rankings(request.World, request.Now).MeritPoints().Of(id)?.Place,
        };
    }

    public static List<UserForTeamTopData> TopMembers(Request request, TeamState team) =>
        team.Members.Take(3).Select(member => Top(request, member.UserId)!).ToList();
}
