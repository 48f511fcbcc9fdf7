using Halvo.Models.Data;

namespace Halvo.Server;

sealed class ArenaStanding
{
    public User.ArenaRankCode Code { get; set; } = User.ArenaRankCode.RankE;
    /// <summary>5 is the first step of a class, 1 the last; none in class S.</summary>
    public int? No { get; set; } = 5;
    public int Stars { get; set; }

    /// <summary>The class in which the season began.</summary>
    public User.ArenaRankCode StartCode { get; set; } = User.ArenaRankCode.RankE;

    public int Score { get; set; }
    public int Wins { get; set; }
}
