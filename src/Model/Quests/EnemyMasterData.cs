/*
 * Describes an enemy by its own values and by the ids of rows in other master tables. Linked rows
 * are looked up on first use and then kept.
 */
namespace Halvo.Models.Data;

public class EnemyMasterData : MasterRowLong<EnemyMasterData>, BattlePlayerMaster
{
    public int npcId { get; set; }
    public int movingRangeId { get; set; }
    public float healHpCorrectionRatio { get; set; }
    public float giveDamageCorrectionRatio { get; set; }
    public string name { get; set; }
    public int enemyVisualMasterId { get; set; }

    private EnemyVisualMasterData? _enemyVisualMaster;
    private MovingRangeData? _movingRange;
    private NpcData? _npc;

    /// <summary>
    /// A row once found stays even if the id is set anew; a null is looked up again at the next
    /// read.
    /// </summary>
    public EnemyVisualMasterData? enemyVisualMaster => _enemyVisualMaster ??= EnemyVisualMasterData.Get(enemyVisualMasterId);
    /// <summary>
    /// Null if either the visual row or its avatar row is missing.
    /// </summary>
    public AvatarMasterData? avatarMaster => enemyVisualMaster?.avatarMaster;
    public MovingRangeData? movingRange => _movingRange ??= MovingRangeData.Get(movingRangeId);
    public NpcData? npc => _npc ??= NpcData.Get(npcId);
}
