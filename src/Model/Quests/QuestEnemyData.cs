/*
 * Describes an enemy in a quest battle in two forms: QuestEnemyData in full,
 * QuestEnemyCurrentStateData with the part that changes during the fight. Both implement
 * IBattlePlayer, so shared battle code can take either. They have no common base class, so a field
 * needed in both must be added to both.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class QuestEnemyData : IdentifiableLong, IBattlePlayer
{
    public long id { get; set; }
    public BattleCharacter.Status status { get; set; }
    public int currentHp { get; set; }
    public int currentAp { get; set; }
    public int currentBarrier { get; set; }
    public PointData position { get; set; }
    public List<BattleCharacterSkillEffectData> skillEffects { get; set; }
    public int moveCoolTimeMs { get; set; }
    public int initialMoveCoolTimeMs { get; set; }
    public int initialMoveStopTimeMs { get; set; }
    public int? lastMovedSecond { get; set; }
    public List<PassiveEffectData> passiveEffects { get; set; }
    public int maxHp { get; set; }
    /// <summary>
    /// Names the master row, which several enemies may share, whereas id names this one enemy.
    /// </summary>
    public long enemyMasterId { get; set; }
    public bool isLeader { get; set; }
    public int dropCoin { get; set; }
    public int dropCommonSoul { get; set; }
    public Battle.DropItemType dropItemType { get; set; }

    private EnemyMasterData? _enemyMaster;

    /// <summary>
    /// Kept once found, so set enemyMasterId before the first read.
    /// </summary>
    public EnemyMasterData? enemyMaster => _enemyMaster ??= EnemyMasterData.Get(enemyMasterId);
}

/// <summary>
/// Lacks the master id, the leader flag and the drops; take those from the QuestEnemyData with the
/// same id.
/// </summary>
public class QuestEnemyCurrentStateData : IdentifiableLong, IBattlePlayer
{
    public long id { get; set; }
    public BattleCharacter.Status status { get; set; }
    public int currentHp { get; set; }
    public int currentAp { get; set; }
    public int currentBarrier { get; set; }
    public PointData position { get; set; }
    public List<BattleCharacterSkillEffectData> skillEffects { get; set; }
    public int moveCoolTimeMs { get; set; }
    public int initialMoveCoolTimeMs { get; set; }
    public int initialMoveStopTimeMs { get; set; }
    public int? lastMovedSecond { get; set; }
    public List<PassiveEffectData> passiveEffects { get; set; }
    public int maxHp { get; set; }
}
