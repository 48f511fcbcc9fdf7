using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Models.World;

/// <summary>What a skill does. Its texts and shown values are written from this.</summary>
public class SkillRules
{
    public int skillId { get; set; }
    public Skill.ValueType valueType { get; set; }
    /// <summary>The card's value at each level, from level 1; empty for cards without one.</summary>
    public List<int> values { get; set; }
    /// <summary>The same for the character that the card suits best.</summary>
    public List<int> bonusValues { get; set; }
    public List<SkillRuleEffect> effects { get; set; }
}

public class SkillRuleEffect
{
    public SkillRuleKind kind { get; set; }
    public bool onSelf { get; set; }
    /// <summary>The status that is given, or removed by Neutralize.</summary>
    public BattleCharacter.SkillEffectType? status { get; set; }
    /// <summary>By level: percent for status effects, cells for pushes, points for AP; see <see cref="SkillRuleKind"/>.</summary>
    public List<int> amounts { get; set; }
    public int? turns { get; set; }
    public int? uses { get; set; }
    /// <summary>The skill that a warning announces, or that a counter answers with.</summary>
    public int? skillId { get; set; }
}

public enum SkillRuleKind
{
    /// <summary>Damage by the card's value.</summary>
    Attack = 1,
    /// <summary>Healing by the card's value.</summary>
    Heal = 2,
    /// <summary>A barrier of that many percent of the maximum hit points.</summary>
    Barrier = 3,
    /// <summary>A status of that many percent, for turns or uses.</summary>
    Status = 4,
    Neutralize = 5,
    /// <summary>Percent of the performer's maximum hit points.</summary>
    SelfDamage = 6,
    /// <summary>Pushes away by cells.</summary>
    Push = 7,
    /// <summary>Pulls near by cells.</summary>
    Pull = 8,
    Swap = 9,
    Move = 10,
    Cover = 11,
    Counter = 12,
    /// <summary>Percent of the damage comes back as hit points.</summary>
    Drain = 13,
    AbsorbAp = 14,
    /// <summary>Seals that many cards.</summary>
    Seal = 15,
    Warning = 16,
}
