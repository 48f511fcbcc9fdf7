namespace Halvo.Server;

sealed class ScoutCancel() : PostCall("scout/request/cancel")
{
    public override object? Answer(Request request)
    {
        var team = Teams.LedOrAssisted(request);
        var entry = request.World.Entries.Find<ScoutOffer>(request.Input.Long("team_scout_request_id"), EntryKind.Scout) ?? throw new Refusal(Error.RequestWithdrawn);
        if (entry.Value.TeamId != team.Id) throw Refusal.Malformed();
        request.World.Entries.Remove(entry.Id);
        return null;
    }
}
