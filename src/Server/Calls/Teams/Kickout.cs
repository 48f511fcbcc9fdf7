namespace Halvo.Server;

sealed class Kickout() : PostCall("user/team/kickout", refresh: true)
{
    public override object? Answer(Request request)
    {
        var team = Teams.LedOrAssisted(request);
        var member = Teams.Member(request, team);
        Refusal.When(member == team.LeaderId, "リーダーを除名することはできません。");
        request.World.Society.Leave(member);
        request.World.Stale.Add(member);
        return null;
    }
}
