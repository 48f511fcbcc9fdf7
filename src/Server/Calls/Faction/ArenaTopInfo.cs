using Halvo.Models.Data;

namespace Halvo.Server;

sealed class ArenaTopInfo() : GetCall("arena/top_info")
{
    public override object Answer(Request request)
    {
        var (ranks, now) = (request.Player.Ranks, request.Now);
        var rankings = new Rankings(request.World, now);
        var present = RankView.Arena(ranks.Arena, rankings.Arena(former: false).Of(request.AccountId)?.Place);
        var former = ranks.FormerArena is { } last ? RankView.Arena(last, rankings.Arena(former: true).Of(request.AccountId)?.Place) : null;
        return new ArenaTopInfoResponse
        {
            currentArenaSeason = ArenaCalendar.Season(now),
            prevArenaSeason = ArenaCalendar.Season(now.AddDays(-now.Day)),
            nextArenaSeason = ArenaCalendar.Season(now.AddDays(1 - now.Day).AddMonths(1)),
            // What the next win brings.
            winningStreakBonus = ArenaLadder.StreakBonus(ranks.Arena.Code, ranks.ArenaStreak + 1),
            currentUserArenaRank = present,
            prevUserArenaRank = former,
            // Of the season that has ended last: the next one tells of it, too.
            fixedUserArenaRank = ArenaCalendar.IsOver(now) ? present : former,
            phaseId = FactionCalendar.Phase(now).id,
            phases = FactionCalendar.Phases(now),
        };
    }
}
