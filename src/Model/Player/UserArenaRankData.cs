namespace Halvo.Models.Data;

public class UserArenaRankData
{
    public User.ArenaRankCode rankCode { get; set; }
    public int? rankNo { get; set; }
    public User.ArenaRankCode initRankCode { get; set; }
    public int initRankNo { get; set; }
    public int? starCount { get; set; }
    public int? rankOfRanking { get; set; }
    public int? score { get; set; }
    public int? winCount { get; set; }

    public ArenaRankMasterData? arenaRankMaster => ArenaRankMasterData.Get(rankCode, rankNo);

    /// <summary>Stars to the next rank.</summary>
    public int? requiredStarCount => arenaRankMaster?.starCount;
}
