using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>
/// The hour between two seasons is a short one in the night. Whoever fought in the old season and comes only during the new one
/// gets the answer of that hour as well: what he has not been told yet he is told then.
/// </summary>
static class EndedSeason
{
    public static FactionTopInfoResponse? Of(Request request)
    {
        var (world, player, now) = (request.World, request.Player, request.Now);
        var end = FactionCalendar.SeasonEnd(FactionCalendar.Season(now).id - 1);
        if (player.Ranks.FormerMeritPoint == 0 || world.WarHistory.Find(FactionCalendar.EndedPhase(end)) is not { } last) return null;
        var rankings = new Rankings(world, end);
        return new FactionTopInfoResponse
        {
            season = FactionCalendar.Season(end),
            nextSeason = FactionCalendar.NextSeason(end),
            phaseId = FactionCalendar.Phase(end).id,
            phases = FactionCalendar.Phases(end),
            factionRankings = last.Rankings,
            userMeritPointRanking = FactionTopInfo.Merit(rankings, player),
            teamMeritPointRanking = FactionTopInfo.TeamMerit(rankings, world, player),
        };
    }
}
