namespace Halvo.Server;

sealed class JoinRequestSend() : PostCall("team/join_request/request")
{
    public override object? Answer(Request request)
    {
        var (requests, player, team) = (new JoinRequests(request.World, request.Now), request.Player, Teams.Asked(request, "target_team_id"));
        if (team.FactionId != player.FactionId) throw new Refusal(Error.OtherFaction);
        if (team.IsFull) throw new Refusal(Error.TeamFull);
        Refusal.When(!team.IsPrivate, "このチームは申請なしで加入できます。");
        Refusal.When(requests.Sent(player.Id) != null, "すでに他のチームへ加入申請中です。");
        Refusal.When(request.World.Society.TeamOf(player.Id) == team, "すでにこのチームに所属しています。");
        Teams.MayLeave(request);
        requests.Ask(team, player.Id);
        return null;
    }
}
