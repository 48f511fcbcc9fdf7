using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Everything that the home of the faction war shows.</summary>
sealed class FactionTopInfo() : PostCall("faction/top_info")
{
    public override object Answer(Request request)
    {
        var (world, player, now) = (request.World, request.Player, request.Now);
        var (wars, week) = (new Wars(world, now), Clock.GameWeek(now));
        var command = Commands.Of(world, player.FactionId, now).Find(entry => entry.Value.IsOnTop);
        var rankings = new Rankings(world, now);
        return new FactionTopInfoResponse
        {
            season = FactionCalendar.Season(now),
            nextSeason = FactionCalendar.NextSeason(now),
            endedSeason = EndedSeason.Of(request),
            phaseId = FactionCalendar.Phase(now).id,
            phases = FactionCalendar.Phases(now),
            phaseWars = wars.Of(player),
            phaseWarsForMapList = wars.ForMap(),
            factionRankings = wars.Rankings(),
            seasonSpots = world.WarMap.Spots.ConvertAll(wars.Spot),
            isFactionExecutive = true,
            factionExecutiveVoteRemainingCount = Election.VotesADay - new Election(world, FactionCalendar.Phase(now), now).Voted(player.Id).Count,
            factionCommandChatId = command?.Id,
            factionCommandChatTitle = command?.Value.Title,
            rubySpotEnhanceRemainingCount = SpotEnhance.Allowance(request),
            rubySpotEnhanceRemainingCountNextResetAt = SpotEnhance.NextReset(now),
            weeklyScoreRanking = Week(rankings.WeekScores().Of(player.Id)),
            weeklyScoreRankingOfLastWeek = Week(rankings.WeekScores(weeksAgo: 1).Of(player.Id)),
            userMeritPointRanking = Merit(rankings, player),
            teamMeritPointRanking = TeamMerit(rankings, world, player),
            weekStartAt = week.AddHours(5),
            weekEndAt = week.AddDays(7).AddHours(5).AddSeconds(-1),
            latestChatInfo = ChatMenuInfo.Latest(request),
            hasTeamNewNotice = News.OfTeam(request),
            quickAnnouncements = Announcements.Of(request),
            newsList = WarNews.Of(request),
        };
    }

    public static UserMeritPointRankingData? Merit(Rankings rankings, Player player) =>
        rankings.MeritPoints().Of(player.Id) is { } own ? new UserMeritPointRankingData { rank = own.Place, meritPoint = own.Score } : null;

    public static TeamMeritPointRankingData? TeamMerit(Rankings rankings, World world, Player player) =>
        world.Society.TeamOf(player.Id) is { } team && rankings.TeamMeritPoints().Of(team.Id) is { } place ? new TeamMeritPointRankingData { rank = place.Place, meritPoint = place.Score } : null;

    static WeeklyScoreRankingData? Week(Standing? own) => own == null ? null : new WeeklyScoreRankingData { rank = own.Place, score = own.Score };
}
