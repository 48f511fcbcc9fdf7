namespace Halvo.Server;

sealed class FireSubleader() : PostCall("user/team/fire_subleader", refresh: true)
{
    public override object? Answer(Request request)
    {
        var team = Teams.Led(request);
        if (!team.SubleaderIds.Remove(Teams.Member(request, team))) throw Refusal.Malformed();
        return null;
    }
}
