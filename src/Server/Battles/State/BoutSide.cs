using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>What a side of a battle shares.</summary>
sealed class BoutSide
{
    public Battle.OrderSequence Order { get; set; }

    public int Gauge { get; set; }

    /// <summary>The gauge rests until the order ends.</summary>
    public bool HasBurst { get; set; }

    /// <summary>How often it has burst in this battle.</summary>
    public int Bursts { get; set; }

    /// <summary>Opponents that this side has knocked out.</summary>
    public int KnockOuts { get; set; }

    /// <summary>The second of the order up to which another skill continues the combo.</summary>
    public int? ComboUntil { get; set; }

    /// <summary>Skills that continued it.</summary>
    public int ComboSteps { get; set; }

    /// <summary>Blows in it, as the screen counts them.</summary>
    public int ComboHits { get; set; }
}
