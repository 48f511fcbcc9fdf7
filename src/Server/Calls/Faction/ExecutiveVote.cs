namespace Halvo.Server;

sealed class ExecutiveVote() : PostCall("spot/executive_vote")
{
    public override object? Answer(Request request)
    {
        var (election, spot) = (VoteList.Open(request), SpotInfo.Asked(request, "season_spot_id"));
        if (spot.OwnerFactionId == null || spot.OwnerFactionId == request.Player.FactionId) throw Refusal.Malformed();
        var voted = election.Voted(request.AccountId);
        Refusal.When(voted.Contains(spot.SpotId), "この拠点にはもう投票しています。");
        Refusal.When(voted.Count >= Election.VotesADay, "今日はこれ以上投票できません。");
        election.Vote(request.Player, spot.SpotId);
        return null;
    }
}
