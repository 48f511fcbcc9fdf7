/*
 * Defines an enemy's name, visual and battle ratios; its key is a long, unlike that of
 * CharacterMasterData.
 */
namespace Halvo.Models.Data;

public partial class EnemyMasterData : MasterRowLong<EnemyMasterData>, BattlePlayerMaster
{
    public int npcId { get; set; }
    public int movingRangeId { get; set; }
    public float healHpCorrectionRatio { get; set; }
    public float giveDamageCorrectionRatio { get; set; }
    public string name { get; set; }
    public int enemyVisualMasterId { get; set; }
}
