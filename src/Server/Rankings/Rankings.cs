using System;
using System.Collections.Generic;
using System.Linq;

namespace Halvo.Server;

/// <summary>Scores of computer players follow from their strength, the date and the time gone; those of others are stored.</summary>
sealed class Rankings(World world, DateTime now)
{
    const int WeekScoreByStrength = 900, MeritByStrength = 250;

    static readonly TimeSpan Week = TimeSpan.FromDays(7);

    Ranking? meritPoints;

    /// <param name="weeksAgo">0 for the running week, 1 for the one before.</param>
    public Ranking WeekScores(int weeksAgo = 0)
    {
        var start = Clock.GameWeek(now).AddDays(-7 * weeksAgo);
        return new Ranking([.. Bots(start.AddHours(5), WeekScoreByStrength), .. Humans(player => WeekScore(player.Ranks, start))]);
    }

    public Ranking MeritPoints() => meritPoints ??=
        new([.. Bots(FactionCalendar.SeasonStart(now), MeritByStrength), .. Humans(player => Merit(player.Ranks))]);

    /// <summary>What the members have together.</summary>
    public Ranking TeamMeritPoints()
    {
        var players = MeritPoints();
        return new Ranking(world.Society.Teams.Select(team => ((long)team.Id, team.Members.Sum(member => players.Of(member.UserId)?.Score ?? 0))));
    }

    /// <summary>By class, step and stars; in the highest class by score.</summary>
    public Ranking Arena(bool former) => new([
        .. world.Master.Bots.All.Select(bot => ((long)bot.id, Height(BotRanks.Arena(bot, ArenaCalendar.Id(now, former))))),
        .. Humans(player => (former ? player.Ranks.FormerArena : player.Ranks.Arena) is { } standing ? Height(standing) : 0),
    ]);

    static int Height(ArenaStanding standing) => (int)standing.Code * 10_000 + (standing.No is { } number ? (6 - number) * 100 + standing.Stars : standing.Score);

    int Merit(Ranks ranks) => FactionCalendar.Season(now).id is var season && ranks.MeritSeason == season ? ranks.MeritPoint : ranks.MeritSeason == season + 1 ? ranks.FormerMeritPoint : 0;

    static int WeekScore(Ranks ranks, DateTime week) => ranks.Week == week ? ranks.WeekScore : ranks.Week == week + Week ? ranks.FormerWeekScore : 0;

    IEnumerable<(long, int)> Bots(DateTime start, int byStrength)
    {
        var gone = Math.Clamp((now - start) / Week, 0, 1);
        double Luck(int id) => 0.7 + (uint)((id * 7919 + start.DayOfYear) * 40503) % 1000 * 0.0006;
        return world.Master.Bots.All.Select(bot => ((long)bot.id, (int)(gone * byStrength * bot.strength * Luck(bot.id))));
    }

    /// <summary>Who has done nothing has no place.</summary>
    IEnumerable<(long, int)> Humans(Func<Player, int> score) =>
        world.Accounts.All().Select(id => (id, world.FindPlayer(id) is { } player ? score(player) : 0)).Where(row => row.Item2 > 0);
}
