using Halvo.Models.Data;

namespace Halvo.Server;

sealed class ScoutOfferList() : GetCall("scout/offer/list")
{
    public override object Answer(Request request)
    {
        var (pager, page) = Pages.Cut(new Scouting(request.World, request.Now).Offers(request.AccountId), request.Input.OptionalInt("page"));
        return new ScoutOfferListResponse
        {
            pager = pager,
            scoutOffers = page.ConvertAll(entry =>
            {
                var team = request.World.Society.Find(entry.Value.TeamId)!;
                return new TeamScoutRequestWithTeamDetailData
                {
                    user = request.People.Of<UserNormalData>(entry.Value.From),
                    scoutOffer = new TeamScoutRequestMinimumData { id = entry.Id, expiresAt = entry.ExpiresAt ?? request.Now },
                    team = TeamView.Of(team),
                    teamLeaderUserName = team.LeaderId is { } leader ? request.People.NameOf(leader) : "",
                };
            }),
        };
    }
}
