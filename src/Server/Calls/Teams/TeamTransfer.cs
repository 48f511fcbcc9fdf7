namespace Halvo.Server;

/// <summary>Into a public team of the own faction.</summary>
sealed class TeamTransfer() : PostCall("team/transfer", refresh: true)
{
    public override object? Answer(Request request)
    {
        var (society, player) = (request.World.Society, request.Player);
        var team = Teams.Asked(request, "target_team_id");
        if (team.FactionId != player.FactionId) throw new Refusal(Error.OtherFaction);
        if (team.IsFull) throw new Refusal(Error.TeamFull);
        Refusal.When(team.IsPrivate, "このチームへの加入には承認が必要です。");
        Refusal.When(society.TeamOf(player.Id) == team, "すでにこのチームに所属しています。");
        Teams.MayLeave(request);
        society.Join(team, player.Id, request.Now);
        new JoinRequests(request.World, request.Now).Withdraw(player.Id);
        return null;
    }
}
