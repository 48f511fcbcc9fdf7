/*
 * Holds drop ranges for a quest as a whole and for an enemy within a quest, both in the shape of
 * DropItemMaster.
 */
using System.Linq;

namespace Halvo.Models.Data;

public class QuestDropItemMasterData : DropItemMaster
{
    public int dropCoinMin { get; set; }
    public int dropCoinMax { get; set; }
    public int dropCommonSoulMin { get; set; }
    public int dropCommonSoulMax { get; set; }
    public int? dropItemNormalProductSeriesId { get; set; }
    public int? dropItemRareProductSeriesId { get; set; }
    public int questId { get; set; }

    /// <summary>
    /// Scans the table on each call and takes the first row for the quest; null if there is none.
    /// </summary>
    public static QuestDropItemMasterData? Get(int questId) => MasterData.questdropitemmasters.FirstOrDefault(row => row.questId == questId);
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
    /// Read together with questId, so the same enemy can have other drops in another quest.
    /// </summary>
    public long enemyMasterId { get; set; }
}
