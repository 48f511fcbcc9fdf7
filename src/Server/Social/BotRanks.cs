using System;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>Where a computer player stands follows from its strength.</summary>
static class BotRanks
{
    public static int BattleClass(Bot bot) => Math.Clamp(13 - bot.strength, 1, 12);

    public static ArenaStanding Arena(Bot bot) => bot.strength >= 10
        ? new ArenaStanding { Code = User.ArenaRankCode.RankS, No = null, Score = 1000 + bot.id * 13 % 400 }
        : new ArenaStanding { Code = (User.ArenaRankCode)Math.Clamp((bot.strength + 1) / 2, 1, 5), No = 5 - bot.id % 5, Wins = bot.strength * 5 };
}
