using System;

namespace Halvo.Server;

/// <summary>A skill card. A player has one of each skill; further copies are counted.</summary>
sealed class Card
{
    public long Id { get; set; }
    public int SkillId { get; set; }
    public int Level { get; set; } = 1;
    public int Got { get; set; } = 1;
    /// <summary>0 when no deck holds it.</summary>
    public long CharacterId { get; set; }
    public DateTime CreatedAt { get; set; }
    public DateTime UpdatedAt { get; set; }
}
