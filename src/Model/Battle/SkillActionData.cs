/*
 * Describes one use of a skill in battle: who acts, where, with which effects and with what combo
 * and cut-in details. The skill is carried as an id and level, and its row is looked up on first
 * use. The warning mark is not part of the JSON, so it has to be set by a call once the action is
 * loaded.
 */
using System.Collections.Generic;
using Engine;

namespace Halvo.Models.Data;

public partial class SkillActionData
{
    public long battleCharacterId { get; set; }
    public long actionNumber { get; set; }
    /// <summary>
    /// Holds action numbers, not indexes into a list, so each has to be matched against
    /// actionNumber.
    /// </summary>
    public List<long> actionNumbers { get; set; }  // these must be applied before this one
    public List<string> releasedEffectDescriptions { get; set; }
    public int skillId { get; set; }
    public int skillLevel { get; set; }
    public PointData position { get; set; }
    public PointData targetSquare { get; set; }
    public List<string> effectDescriptions { get; set; }
    public List<SkillActionEffectData> effects { get; set; }
    public Battle.BattleStatus battleStatus { get; set; }
    public int? canComboUntil { get; set; }  // whole seconds since the order's start
    public int? comboCount { get; set; }
    public List<long> cutInBattleCharacterIds { get; set; }
    public Skill.ValueType? skillValueType { get; set; }
    public int? skillValue { get; set; }
    public long selectedTargetBattleCharacterId { get; set; }

    private SkillData? _skillData;

    /// <summary>
    /// The row is kept once found, so a later change of skillId does not show here; a null result
    /// is not kept and the lookup runs again.
    /// </summary>
    public SkillData? skillData => _skillData ??= SkillData.Get(skillId);

    /// <summary>The performer announced this attack beforehand.</summary>
    [JsonIgnore] public bool isAttackWarningSkill { get; private set; }

    /// <summary>
    /// Compares with the id of the looked-up row, so skillId has to be set before the call.
    /// </summary>
    public void SetIsAttackWarningSkill(int? warningSkillId) => isAttackWarningSkill = warningSkillId == skillData?.id;

    public override string ToString() => Json.Write(this, indented: true);
}
