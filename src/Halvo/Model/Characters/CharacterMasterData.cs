/*
 * Defines a playable character: its stats ratios, job, starting items and permitted visual
 * changes. Its first four fields also appear in EnemyMasterData, and both types implement
 * BattlePlayerMaster.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public partial class CharacterMasterData : MasterRow<CharacterMasterData>, BattlePlayerMaster
{
    public int npcId { get; set; }
    public int movingRangeId { get; set; }
    public float healHpCorrectionRatio { get; set; }
    public float giveDamageCorrectionRatio { get; set; }
    public int avatarMasterId { get; set; }
    public int jobId { get; set; }
    public List<CharacterInitialBattleItemData> initialBattleItems { get; set; }
    public List<CanChangeVisualData> canChangeVisuals { get; set; }
    public int moveCoolTimeMs { get; set; }
    public int storySortOrder { get; set; }
    public float defenseRate { get; set; }
}

/// <summary>
/// Pairs a category with a BattleItemData id, so the two should agree with that item's own
/// category.
/// </summary>
public class CharacterInitialBattleItemData
{
    public BattleItem.CategoryType categoryType { get; set; }
    public int battleItemId { get; set; }
}
