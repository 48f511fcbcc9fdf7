using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>A spot that somebody named in a chat.</summary>
sealed class SpotInfoForChat() : PostCall("spot/info_for_chat")
{
    public override object Answer(Request request)
    {
        var (world, player, now) = (request.World, request.Player, request.Now);
        var (spot, wars, phase) = (SpotInfo.Asked(request, "spot_id"), new Wars(request.World, request.Now), FactionCalendar.Phase(request.Now));
        var answer = new SpotInfoForChatResponse
        {
            seasonSpot = wars.Spot<SeasonSpotForChatData>(spot),
            rubySpotEnhanceRemainingCount = SpotEnhance.Allowance(request),
            rubySpotEnhanceRemainingCountNextResetAt = SpotEnhance.NextReset(now),
            phaseId = phase.id,
            phases = FactionCalendar.Phases(now),
            phaseWars = wars.Of(player),
            isFactionExecutive = true,
        };
        var election = new Election(world, phase, now);
        if (!election.IsOpen || spot.OwnerFactionId == player.FactionId) return answer;
        var voted = election.Voted(player.Id);
        answer.seasonSpot.numberOfVotes = election.Count(player.FactionId, spot.SpotId);
        answer.seasonSpot.isPossibilityOfInvalidVotes = !new Front(world).Touches(spot, player.FactionId);
        answer.isFactionExecutiveVoted = voted.Contains(spot.SpotId);
        answer.factionExecutiveVoteRemainingCount = Election.VotesADay - voted.Count;
        return answer;
    }
}
