using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>A card of somebody in a battle.</summary>
sealed class HandCard
{
    public long Id { get; set; }

    public int SkillId { get; set; }

    public int Level { get; set; } = 1;

    /// <summary>Belongs to the character itself and never leaves the hand.</summary>
    public bool IsExclusive { get; set; }

    public Skill.ValueType ValueType { get; set; } = Skill.ValueType.None;

    public int? Value { get; set; }

    /// <summary>Turns until an exclusive card can be used again.</summary>
    public int Wait { get; set; }

    public int Sealed { get; set; }
}
