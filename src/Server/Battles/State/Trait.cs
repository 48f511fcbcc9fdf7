using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>A passive effect of worn gear.</summary>
sealed class Trait
{
    public PassiveEffect.Type Type { get; set; }

    /// <summary>Percent.</summary>
    public int Amount { get; set; }

    /// <summary>How often it still works; null when it always does.</summary>
    public int? Count { get; set; }
}
