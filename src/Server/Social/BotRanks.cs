using System;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>Where a computer player stands follows from its strength, and among the strongest from the season.</summary>
static class BotRanks
{
    public static int BattleClass(Bot bot) => Math.Clamp(13 - bot.strength, 1, 12);

    public static ArenaStanding Arena(Bot bot, int season) => bot.strength >= 10
        ? new ArenaStanding { Code = User.ArenaRankCode.RankS, No = null, Score = 1000 + Luck(season * 7 + bot.id) }
        : new ArenaStanding { Code = (User.ArenaRankCode)Math.Clamp((bot.strength + 1) / 2, 1, 5), No = 5 - bot.id % 5, Wins = bot.strength * 5 };

    /// <summary>Cubes leave every remainder of this prime once: neighbours are far apart and hardly anybody is level.</summary>
    static int Luck(int number)
    {
        var rest = number % 389;
        return rest * rest * rest % 389;
    }
}
