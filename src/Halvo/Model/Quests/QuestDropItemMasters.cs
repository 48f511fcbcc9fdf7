/*
 * Sets what a quest or one of its enemies can drop: ranges of coins and common souls, and optional
 * normal and rare product series.
 */
namespace Halvo.Models.Data;

public partial class QuestDropItemMasterData : DropItemMaster
{
    public int dropCoinMin { get; set; }
    public int dropCoinMax { get; set; }
    public int dropCommonSoulMin { get; set; }
    public int dropCommonSoulMax { get; set; }
    /// <summary>
    /// Null when there is no such series.
    /// </summary>
    public int? dropItemNormalProductSeriesId { get; set; }
    public int? dropItemRareProductSeriesId { get; set; }
    public int questId { get; set; }
}

public class QuestEnemyDropItemMasterData : DropItemMaster
{
    public int dropCoinMin { get; set; }
    public int dropCoinMax { get; set; }
    public int dropCommonSoulMin { get; set; }
    public int dropCommonSoulMax { get; set; }
    public int? dropItemNormalProductSeriesId { get; set; }
    public int? dropItemRareProductSeriesId { get; set; }
    public int questId { get; set; }
    /// <summary>
    /// A long, to match the key of EnemyMasterData, which is a MasterRowLong.
    /// </summary>
    public long enemyMasterId { get; set; }
}
