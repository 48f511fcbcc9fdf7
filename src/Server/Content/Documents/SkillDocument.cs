using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>What a skill does, beside its master row. A row of skills.json.</summary>
public sealed class SkillDocument
{
    public int SkillId { get; set; }
    /// <summary>Meaning of the card's value.</summary>
    public Skill.ValueType ValueType { get; set; }
    /// <summary>The card's value at level 1, 2 ... for every character but the one with the bonus.</summary>
    public List<int> Values { get; set; } = [];
    /// <summary>Percent on top for the character of the skill's bonus row.</summary>
    public int BonusPercent { get; set; }
    /// <summary>In the order in which they happen.</summary>
    public List<SkillEffectDocument> Effects { get; set; } = [];
}
