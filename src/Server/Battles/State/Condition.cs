using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>A status effect that lies on somebody.</summary>
sealed class Condition
{
    public BattleCharacter.SkillEffectType Type { get; set; }

    /// <summary>Percent, or seconds.</summary>
    public int Amount { get; set; }

    public int? Turns { get; set; }

    public int? Uses { get; set; }

    /// <summary>Given in the second order of a turn, whose end it outlasts.</summary>
    public bool IsFresh { get; set; }

    /// <summary>What a counter answers with.</summary>
    public int? SkillId { get; set; }

    /// <summary>Who is covered, or covers.</summary>
    public long? Partner { get; set; }
}
