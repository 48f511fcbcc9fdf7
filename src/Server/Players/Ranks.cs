using System;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Standing of a player in arena and faction war.</summary>
sealed class Ranks
{
    public ArenaStanding Arena { get; set; } = new();
    /// <summary>The one at the end of the season before.</summary>
    public ArenaStanding? FormerArena { get; set; }
    /// <summary>The month, yyyymm, that <see cref="Arena"/> counts.</summary>
    public int ArenaSeason { get; set; }
    public User.ArenaRankCode HighestCode { get; set; } = User.ArenaRankCode.RankE;
    public int? HighestNo { get; set; } = 5;
    public int ArenaStreak { get; set; }

    public int BattleClass { get; set; } = 12;
    public int BattleClassScore { get; set; }
    public int Battles { get; set; }
    public int Wins { get; set; }
    public int SeasonWins { get; set; }
    public int MeritPoint { get; set; }
    public int MeritSeason { get; set; }
    /// <summary>The points of the season before <see cref="MeritSeason"/>.</summary>
    public int FormerMeritPoint { get; set; }
    public int WeekScore { get; set; }
    public int FormerWeekScore { get; set; }
    /// <summary>The Monday of the week that <see cref="WeekScore"/> counts.</summary>
    public DateTime Week { get; set; }
}
