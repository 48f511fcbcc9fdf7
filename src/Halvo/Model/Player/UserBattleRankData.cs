/*
 * Labels a battle class by score range; either bound may be null.
 */
namespace Halvo.Models.Data;

public partial class UserBattleRankData
{
    public int classNo { get; set; }
    public string label { get; set; }
    public int? requireScoreMin { get; set; }
    public int? requireScoreMax { get; set; }
}
