using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Server;

public sealed class SkillEffectDocument
{
    public Skill.EffectType Kind { get; set; }
    /// <summary>The status effect type (30100 ...) of a buff, debuff or other status.</summary>
    public int? Status { get; set; }
    /// <summary>Whom of those struck it reaches; the performer with 9.</summary>
    public Skill.TargetType Target { get; set; }
    /// <summary>Percent, cells or points at level 1, 2 ...; empty where the card's own value counts.</summary>
    public List<int> Values { get; set; } = [];
    public int? Turns { get; set; }
    public int? Uses { get; set; }
}
