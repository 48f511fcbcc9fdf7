namespace Halvo.Server;

sealed class ScoutAccept() : PostCall("scout/offer/accept", refresh: true)
{
    public override object? Answer(Request request)
    {
        var entry = Asked(request);
        Teams.MayLeave(request);
        if (request.World.Society.Find(entry.Value.TeamId)?.FactionId != request.Player.FactionId) throw new Refusal(Error.OtherFaction);
        if (!new Scouting(request.World, request.Now).Accept(entry)) throw new Refusal(Error.TeamFull);
        request.Player.Settings.ScoutWish = null;
        return null;
    }

    /// <summary>An offer to the player himself.</summary>
    public static Entry<ScoutOffer> Asked(Request request)
    {
        var entry = request.World.Entries.Find<ScoutOffer>(request.Input.Long("team_scout_request_id"), EntryKind.Scout);
        if (entry == null || entry.ExpiresAt < request.Now || request.World.Society.Find(entry.Value.TeamId) == null) throw new Refusal(Error.RequestWithdrawn);
        return entry.Owner == request.AccountId ? entry : throw Refusal.Malformed();
    }
}
