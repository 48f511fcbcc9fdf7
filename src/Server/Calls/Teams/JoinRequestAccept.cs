namespace Halvo.Server;

sealed class JoinRequestAccept() : PostCall("team/join_request/accept", refresh: true)
{
    public override object? Answer(Request request)
    {
        var entry = Asked(request);
        if (Teams.Own(request).IsFull) throw new Refusal(Error.TeamFull);
        new JoinRequests(request.World, request.Now).Accept(entry);
        return null;
    }

    /// <summary>A waiting request to the player's own team.</summary>
    public static Entry<JoinRequest> Asked(Request request)
    {
        var team = Teams.LedOrAssisted(request);
        var entry = request.World.Entries.Find<JoinRequest>(request.Input.Long("team_join_request_id"), EntryKind.JoinRequest);
        if (entry == null || entry.ExpiresAt < request.Now) throw new Refusal(Error.RequestWithdrawn);
        return entry.Owner == team.Id ? entry : throw Refusal.Malformed();
    }
}
