using Halvo.Models.Data;

namespace Halvo.Server;

sealed class ArenaTopInfo() : GetCall("arena/top_info")
{
    const int StreakForBonus = 2;

    public override object Answer(Request request)
    {
        var (ranks, now) = (request.Player.Ranks, request.Now);
        var present = RankView.Arena(ranks.Arena);
        return new ArenaTopInfoResponse
        {
            currentArenaSeason = ArenaCalendar.Season(now),
            prevArenaSeason = ArenaCalendar.Season(now.AddDays(-now.Day)),
            nextArenaSeason = ArenaCalendar.Season(now.AddDays(1 - now.Day).AddMonths(1)),
            winningStreakBonus = ranks.ArenaStreak >= StreakForBonus ? 1 : 0,
            currentUserArenaRank = present,
            prevUserArenaRank = ranks.FormerArena is { } former ? RankView.Arena(former) : null,
            fixedUserArenaRank = ArenaCalendar.IsOver(now) ? present : null,
            phaseId = FactionCalendar.Phase(now).id,
            phases = FactionCalendar.Phases(now),
        };
    }
}
