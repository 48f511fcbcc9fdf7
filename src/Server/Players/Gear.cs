using System;

namespace Halvo.Server;

/// <summary>One piece of gear.</summary>
sealed class Gear
{
    public long Id { get; set; }
    public int MasterId { get; set; }
    public int Level { get; set; } = 1;
    public int Experience { get; set; }
    /// <summary>Who wears it; 0 when nobody.</summary>
    public long CharacterId { get; set; }
    /// <summary>1 to 3 for a worn accessory.</summary>
    public int Slot { get; set; }
    public DateTime CreatedAt { get; set; }
    public DateTime UpdatedAt { get; set; }
}
