/*
 * Holds the scores and views of phase wars. Entries add an NPC and its expression to a faction's
 * score, while the situation record sets ally against opponent from the viewer's side.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public partial class PhaseWarEntryData
{
    public int factionId { get; set; }
    public long score { get; set; }
    public int npcId { get; set; }
    public Npc.FacialExpressionType facialExpressionType { get; set; }
}

public partial class PhaseWarFactionData
{
    public int factionId { get; set; }
    public long score { get; set; }
}

public partial class PhaseWarSituationData
{
    public PhaseWarFactionData ally { get; set; }
    public PhaseWarFactionData opponent { get; set; }
}

public class PhaseWarForScheduleData : Identifiable
{
    public int id { get; set; }
    public SeasonSpotForListData spot { get; set; }
    /// <summary>
    /// Null when no winner is recorded, so do not read a missing value as a defeat.
    /// </summary>
    public int? winFactionId { get; set; }
    public int? defenseFactionId { get; set; }
    public List<PhaseWarEntryData> entries { get; set; }
}

/// <summary>
/// Groups wars under one faction id, using the minimum record without participation details.
/// </summary>
public class PhaseWarsForMapData
{
    public int factionId { get; set; }
    public List<PhaseWarMinimumData> phaseWars { get; set; }
}

public class PhaseWarForDebugData
{
    public List<int> factionIds { get; set; }
}
