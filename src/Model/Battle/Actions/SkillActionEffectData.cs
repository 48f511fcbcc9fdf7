/*
 * Carries the outcome of a skill action for one target as a flat record, in which the filled
 * properties tell what kind of effect it is. The factories in the other part of the class show the
 * usual combinations, such as attackType with damage, or skillEffectType with moveTo. The
 * PackedKey numbers run from 1 to 34 without a repeat, so a new property needs a number of its
 * own.
 */
using System.Collections.Generic;
using Engine;

namespace Halvo.Models.Data;

/// One thing that happens to one character. An absent value does not apply to this effect.
public partial class SkillActionEffectData
{
    [PackedKey(1)] public long? fromBattleCharacterId { get; set; }  // absent: the performer
    /// <summary>
    /// The one property that cannot be absent; left unset it is 0, not null.
    /// </summary>
    [PackedKey(2)] public long toBattleCharacterId { get; set; }
    [PackedKey(3)] public Skill.AttackType? attackType { get; set; }
    [PackedKey(4)] public int? comboDamageUpRate { get; set; }
    [PackedKey(5)] public Skill.DamageUpByRemainingHpThresholdType? damageUpByRemainingHpThresholdType { get; set; }
    /// <summary>
    /// Null means that the effect has no damage part, which differs from a hit for 0.
    /// </summary>
    [PackedKey(6)] public int? damage { get; set; }
    [PackedKey(7)] public bool? isCritical { get; set; }
    [PackedKey(8)] public int? additionalDamage { get; set; }
    [PackedKey(9)] public bool? isKnockedOut { get; set; }
    [PackedKey(10)] public bool? barrierBroke { get; set; }
    [PackedKey(11)] public SkillActionEffectMoveToData? knockbackTo { get; set; }
    /// <summary>
    /// Cell for the target of a Draw attack, whereas moveTo goes with a record whose performer is
    /// also its target.
    /// </summary>
    [PackedKey(12)] public SkillActionEffectMoveToData? drawTo { get; set; }
    [PackedKey(13)] public SkillActionEffectMoveToData? moveTo { get; set; }
    [PackedKey(14)] public int? healHp { get; set; }
    [PackedKey(15)] public int? gotBarrierAmount { get; set; }
    [PackedKey(16)] public long? coveredBattleCharacterId { get; set; }  // set when the target was covered; toBattleCharacterId is then the coverer
    [PackedKey(17)] public int? remainingCount { get; set; }
    [PackedKey(18)] public int? remainingTurn { get; set; }
    [PackedKey(19)] public int? movingRangeExpandLengthX { get; set; }
    [PackedKey(20)] public BattleCharacter.SkillEffectType? skillEffectType { get; set; }
    [PackedKey(21)] public bool? isNeutralized { get; set; }
    [PackedKey(22)] public List<NeutralizedSkillEffectData>? neutralizedSkillEffects { get; set; }
    [PackedKey(23)] public bool? nullified { get; set; }
    [PackedKey(24)] public bool? nullifiedHpAbsorb { get; set; }
    [PackedKey(25)] public bool? isPositionSwapped { get; set; }
    [PackedKey(26)] public bool? isDamageReduced { get; set; }
    /// <summary>
    /// Goes with AttackType.Counter or with SkillEffectType.Counter, so its presence alone does not
    /// tell which of the two this is.
    /// </summary>
    [PackedKey(27)] public int? counterSkillId { get; set; }
    [PackedKey(28)] public Skill.ValueType? counterSkillValueType { get; set; }
    [PackedKey(29)] public int? counterSkillValue { get; set; }
    [PackedKey(30)] public bool? isEndured { get; set; }
    [PackedKey(31)] public bool? isHealHpByPassiveEffect { get; set; }
    [PackedKey(32)] public int? warningSkillId { get; set; }
    [PackedKey(33)] public int? warningSkillLevel { get; set; }
    [PackedKey(34)] public int? absorbApAmount { get; set; }

    /// <summary>
    /// Writes the whole record as indented JSON; the parameterless GenerateSkillEffects reads
    /// records through the same Json helper.
    /// </summary>
    public override string ToString() => Json.Write(this, indented: true);
}
