/*
 * Represents a skill card that a user owns, with its level, value and the character it is equipped
 * on.
 */
using System;

namespace Halvo.Models.Data;

public partial class SkillCardData : IdentifiableLong, DateModifiedAudit
{
    public long id { get; set; }
    public DateTime createdAt { get; set; }
    public DateTime updatedAt { get; set; }
    public long userId { get; set; }
    public long equippedCharacterId { get; set; }  // 0 when none
    public int skillId { get; set; }
    public int skillLevel { get; set; }
    public Skill.ValueType skillValueType { get; set; }
    /// <summary>
    /// SkillCharacterBonusMasterData tells which character that is. With 120 here and 100 in
    /// skillValueBase, the bonus is worth 20.
    /// </summary>
    public int? skillValue { get; set; }  // for the bonus character
    public int? skillValueBase { get; set; }  // for every other character
    public int? totalGotCount { get; set; }
    public SkillEffectForDisplayData? effectedSkillEffectForDisplay { get; set; }
}
