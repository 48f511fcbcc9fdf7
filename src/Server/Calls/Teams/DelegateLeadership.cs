namespace Halvo.Server;

sealed class DelegateLeadership() : PostCall("user/team/delegate_leadership", refresh: true)
{
    public override object? Answer(Request request)
    {
        var team = Teams.Led(request);
        team.LeaderId = Teams.Member(request, team);
        team.SubleaderIds.Remove(team.LeaderId.Value);
        return null;
    }
}
