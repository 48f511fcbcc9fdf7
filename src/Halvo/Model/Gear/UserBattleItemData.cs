/*
 * Represents a battle item that a user owns, with its level, experience, stats and passive
 * effects. The definition is found through battleItemId, whereas id identifies this one copy.
 */
using System;

namespace Halvo.Models.Data;

public partial class UserBattleItemData : IdentifiableLong, DateModifiedAudit
{
    public long id { get; set; }
    public DateTime createdAt { get; set; }
    public DateTime updatedAt { get; set; }
    public long userId { get; set; }
    /// <summary>
    /// Compare with zero, since the type has no null.
    /// </summary>
    public long equippedCharacterId { get; set; }  // 0 when none
    public int battleItemId { get; set; }
    public int level { get; set; }
    public int levelExperiencePoint { get; set; }
    public int? battleItemPassiveEffectSetId { get; set; }
    public int? passiveEffectLevelMasterId1 { get; set; }
    public int? passiveEffectLevelMasterId2 { get; set; }
    public int? passiveEffectLevelMasterId3 { get; set; }
    public int equipCost { get; set; }
    public int power { get; set; }
    public int technique { get; set; }
    public int defense { get; set; }
}
