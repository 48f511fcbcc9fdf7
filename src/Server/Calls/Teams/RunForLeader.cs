namespace Halvo.Server;

/// <summary>A team without a leader takes the first who runs.</summary>
sealed class RunForLeader() : PostCall("user/team/run_for_leader", refresh: true)
{
    public override object? Answer(Request request)
    {
        var team = Teams.Own(request);
        Refusal.When(team.LeaderId != null, "このチームにはすでにリーダーがいます。");
        team.LeaderId = request.AccountId;
        new JoinRequests(request.World, request.Now).Withdraw(request.AccountId);
        team.SubleaderIds.Remove(request.AccountId);
        return null;
    }
}
