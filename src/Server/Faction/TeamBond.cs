using System;

namespace Halvo.Server;

/// <summary>What the members of a team have given to one leader.</summary>
sealed class TeamBond
{
    public int NpcId { get; set; }
    public int Ruby { get; set; }
    /// <summary>Until when the computer players' share is counted.</summary>
    public DateTime CountedUntil { get; set; }
    public DateTime? BoostStartAt { get; set; }
}
