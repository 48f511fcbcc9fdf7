/*
 * Holds the plain records around faction wars: the entries of a war, the two-sided score, and the
 * shapes for schedule, map and debugging. Entries and scores keep a faction id and resolve the
 * faction itself through FactionData. The situation record can also be filled with made-up scores,
 * by way of PhaseWarFactionData.CreateDummy.
 */
using System.Collections.Generic;
using Engine;


namespace Halvo.Models.Data;

public class PhaseWarEntryData
{
    public int factionId { get; set; }
    public long score { get; set; }
    public int npcId { get; set; }
    public Npc.FacialExpressionType facialExpressionType { get; set; }

    /// <summary>
    /// Looked up at each read and not stored, so it follows a changed factionId.
    /// </summary>
    public FactionData? faction => FactionData.Get(factionId);
}

public class PhaseWarFactionData
{
    public int factionId { get; set; }
    public long score { get; set; }

    public FactionData? faction => FactionData.Get(factionId);

    public static PhaseWarFactionData CreateDummy(int factionId, long score) => new() { factionId = factionId, score = score };
}

/// <summary>
/// The sides are fixed by the two properties here, whereas PhaseWarMinimumData has to work them out
/// from its entries.
/// </summary>
public class PhaseWarSituationData
{
    public PhaseWarFactionData ally { get; set; }
    public PhaseWarFactionData opponent { get; set; }

    /// <summary>With random scores; the first argument plays no part.</summary>
    public static PhaseWarSituationData CreateDummy(PhaseWarSituationData? situation, int allyFactionId, int opponentFactionId) => new()
    {
        ally = PhaseWarFactionData.CreateDummy(allyFactionId, Rng.Range(0, 999999)),
        opponent = PhaseWarFactionData.CreateDummy(opponentFactionId, Rng.Range(0, 999999)),
    };
}

public class PhaseWarForScheduleData : Identifiable
{
    public int id { get; set; }
    /// <summary>Null as long as nobody knows where they meet.</summary>
    public SeasonSpotForListData? spot { get; set; }
    /// <summary>
    /// Nullable, so a war without a winner can be told from one won by a faction.
    /// </summary>
    public int? winFactionId { get; set; }
    public int? defenseFactionId { get; set; }
    public List<PhaseWarEntryData> entries { get; set; }
}

public class PhaseWarsForMapData
{
    public int factionId { get; set; }
    public List<PhaseWarMinimumData> phaseWars { get; set; }
}

public class PhaseWarForDebugData
{
    public List<int> factionIds { get; set; }
}
