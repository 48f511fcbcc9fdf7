using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>
/// A mission or ordeal as the client sees it, and what it counts. missions.json holds those of types 1 to 5,
/// ordeals.json the others; there <c>Slot</c> is 1 to 3.
/// </summary>
public sealed class MissionDocument
{
    public MissionData Mission { get; set; } = new();
    public Counter Counter { get; set; }
    /// <summary>Counts only what happens with this quest, skill, character ...; 0 counts everything.</summary>
    public int Of { get; set; }
    /// <summary>The mission that takes its place when its reward was received.</summary>
    public int? Next { get; set; }
    /// <summary>Not offered until its predecessor is done.</summary>
    public bool IsFollower { get; set; }
    public int Slot { get; set; }
    public int? EventMasterId { get; set; }
}
