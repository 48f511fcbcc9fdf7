/*
 * Describes a phase war over a spot: the minimum record holds the spot and entries, and the full
 * one adds participation details.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public partial class PhaseWarMinimumData : Identifiable
{
    public int id { get; set; }
    public SeasonSpotForListData spot { get; set; }
    /// <summary>
    /// Null when no faction defends the spot.
    /// </summary>
    public int? defenseFactionId { get; set; }
    public List<PhaseWarEntryData> entries { get; set; }
}

public partial class PhaseWarData : PhaseWarMinimumData
{
    public int numberOfParticipatingUsers { get; set; }
    public bool isTeamMemberParticipating { get; set; }
    public TeamNpcBondData? teamNpcBond { get; set; }
}
