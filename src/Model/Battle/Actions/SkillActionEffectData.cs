using System.Collections.Generic;
using Engine;

namespace Halvo.Models.Data;

/// One thing that happens to one character. An absent value does not apply to this effect.
public partial class SkillActionEffectData
{
    public long? fromBattleCharacterId { get; set; }  // absent: the performer
    public long toBattleCharacterId { get; set; }
    public Skill.AttackType? attackType { get; set; }
    public int? comboDamageUpRate { get; set; }
    public Skill.DamageUpByRemainingHpThresholdType? damageUpByRemainingHpThresholdType { get; set; }
    public int? damage { get; set; }
    public bool? isCritical { get; set; }
    public int? additionalDamage { get; set; }
    public bool? isKnockedOut { get; set; }
    public bool? barrierBroke { get; set; }
    public SkillActionEffectMoveToData? knockbackTo { get; set; }
    public SkillActionEffectMoveToData? drawTo { get; set; }
    public SkillActionEffectMoveToData? moveTo { get; set; }
    public int? healHp { get; set; }
    public int? gotBarrierAmount { get; set; }
    public long? coveredBattleCharacterId { get; set; }  // set when the target was covered; toBattleCharacterId is then the coverer
    public int? remainingCount { get; set; }
    public int? remainingTurn { get; set; }
    public int? movingRangeExpandLengthX { get; set; }
    public BattleCharacter.SkillEffectType? skillEffectType { get; set; }
    public bool? isNeutralized { get; set; }
    public List<NeutralizedSkillEffectData>? neutralizedSkillEffects { get; set; }
    public bool? nullified { get; set; }
    public bool? nullifiedHpAbsorb { get; set; }
    public bool? isPositionSwapped { get; set; }
    public bool? isDamageReduced { get; set; }
    public int? counterSkillId { get; set; }
    public Skill.ValueType? counterSkillValueType { get; set; }
    public int? counterSkillValue { get; set; }
    public bool? isEndured { get; set; }
    public bool? isHealHpByPassiveEffect { get; set; }
    public int? warningSkillId { get; set; }
    public int? warningSkillLevel { get; set; }
    public int? absorbApAmount { get; set; }

    public override string ToString() => Json.Write(this, indented: true);
}
