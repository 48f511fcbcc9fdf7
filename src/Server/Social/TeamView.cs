using Halvo.Models.Data;

namespace Halvo.Server;

static class TeamView
{
    public static TeamMinimumData Short(TeamState team) => FillShort(new TeamMinimumData(), team);

    public static TeamLargeData Of(TeamState team) => Fill(new TeamLargeData(), team);

    public static TeamWithRequirementData WithRequirement(TeamState team)
    {
        var view = Fill(new TeamWithRequirementData(), team);
        view.requirement = team.Requirement;
        return view;
    }

    static T Fill<T>(T view, TeamState team) where T : TeamLargeData
    {
        FillShort(view, team);
        view.leaderUserId = team.LeaderId;
        view.subleaderUserIds = team.SubleaderIds;
        view.maxSubleaderCount = TeamState.MaxSubleaders;
        view.userNum = team.Members.Count;
        view.maxUserNum = TeamState.MaxMembers;
        view.comment = team.Comment;
        return view;
    }

    static T FillShort<T>(T view, TeamState team) where T : TeamMinimumData
    {
        view.id = team.Id;
        view.factionId = team.FactionId;
        view.name = team.Name;
        view.isPrivate = team.IsPrivate;
        view.teamCode = team.Code;
        view.teamSymbolSettingData = team.Symbol;
        return view;
    }
}
