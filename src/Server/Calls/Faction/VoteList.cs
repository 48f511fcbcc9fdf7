using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>The spots of others, for one of which the faction will fight tomorrow.</summary>
sealed class VoteList() : GetCall("spot/list_for_executive_vote")
{
    public static Election Open(Request request)
    {
        var election = new Election(request.World, FactionCalendar.Phase(request.Now), request.Now);
        Refusal.When(!election.IsOpen, "いまは投票を受け付けていません。");
        return election;
    }

    public override object Answer(Request request)
    {
        var (world, own) = (request.World, request.Player.FactionId);
        var (election, wars, front) = (Open(request), new Wars(world, request.Now), new Front(world));
        var voted = election.Voted(request.AccountId);
        return new SpotListForExecutiveVoteResponse
        {
            seasonSpots = world.WarMap.Spots.Where(spot => spot.OwnerFactionId != null && spot.OwnerFactionId != own).Select(spot =>
            {
                var view = wars.Spot<SeasonSpotWithVoteInfoData>(spot);
                view.numberOfVotes = election.Count(own, spot.SpotId);
                view.isPossibilityOfInvalidVotes = !front.Touches(spot, own);
                view.isVoted = voted.Contains(spot.SpotId);
                return view;
            }).ToList(),
            voteRemainingCount = Election.VotesADay - voted.Count,
            votedSeasonSpotIds = voted,
        };
    }
}
