namespace Halvo.Server;

sealed class ScoutPlayer() : PostCall("scout/request")
{
    public override object? Answer(Request request)
    {
        var (scouting, team, id) = (new Scouting(request.World, request.Now), Teams.LedOrAssisted(request), request.Input.Long("target_user_id"));
        if (!request.People.Exists(id)) throw new Refusal(Error.NoSuchUser);
        if (request.People.FactionOf(id) != team.FactionId) throw new Refusal(Error.OtherFaction);
        if (team.IsFull) throw new Refusal(Error.TeamFull);
        if (scouting.HasRefused(id, team.Id)) throw new Refusal(Error.ScoutRefused);
        var sent = scouting.SentBy(team.Id);
        Refusal.When(team.Members.Exists(member => member.UserId == id) || sent.Exists(offer => offer.Owner == id), "すでにスカウト済みです。");
        Refusal.When(sent.Count >= request.Master.Constant("max_scout_requesting_count"), "スカウトできる人数の上限に達しています。");
        scouting.Invite(team.Id, request.AccountId, id);
        return null;
    }
}
