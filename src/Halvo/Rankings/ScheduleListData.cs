using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A war of a phase, as the player sees it.</summary>
public sealed record ScheduleListData(SceneObject itemPrefab, PhaseData phase, PhaseWarForScheduleData phaseWar, int myFactionId) : IResizableScrollListItemData
{
    public bool isMine => phaseWar.entries.Exists(entry => entry.factionId == myFactionId);

    /// <summary>Own wars first, the others by faction.</summary>
    public int order => isMine ? 0 : phaseWar.entries[0].factionId;

    /// <summary>Who defends stands at the right; else the own faction at the left, or the one with the smaller number.</summary>
    public (PhaseWarEntryData Left, PhaseWarEntryData Right) GetSides()
    {
        var (one, other) = (phaseWar.entries[0], phaseWar.entries[1]);
        if (phaseWar.defenseFactionId is { } defender) return one.factionId == defender ? (other, one) : (one, other);
        if (isMine) return one.factionId == myFactionId ? (one, other) : (other, one);
        return one.factionId < other.factionId ? (one, other) : (other, one);
    }
}
