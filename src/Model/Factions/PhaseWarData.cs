/*
 * Describes a war between two factions over a spot and works out which entry is the player's and
 * which is the enemy's. Both side properties go through FindEntry, which compares the entries with
 * the faction id of the signed-in user, so MyUserData.Instance must exist before the first read.
 * PhaseWarData adds participation details and master data for the spot.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class PhaseWarMinimumData : Identifiable
{
    public int id { get; set; }
    public SeasonSpotForListData spot { get; set; }
    public int? defenseFactionId { get; set; }
    public List<PhaseWarEntryData> entries { get; set; }

    /// <summary>
    /// Kept after the first successful search, so a later change of entries or of the user's
    /// faction is not noticed; a null result is searched for again.
    /// </summary>
    private PhaseWarEntryData? _allyEntryData;
    private PhaseWarEntryData? _opponentEntryData;

    /// <summary>The player's side.</summary>
    public PhaseWarEntryData? allyEntryData => _allyEntryData ??= FindEntry(ownSide: true, "PhaseWarData.entriesに自分の連合が見つかりませんでした");

    public PhaseWarEntryData? opponentEntryData => _opponentEntryData ??= FindEntry(ownSide: false, "PhaseWarData.entriesに敵の連合が見つかりませんでした");

    private PhaseWarEntryData? FindEntry(bool ownSide, string missing)
    {
        Debug.Assert(entries.Count == 2, "PhaseWarData.entries.Count != 2は想定外です");
        var factionId = MyUserData.Instance!.user.factionId;
        // Reads as (same faction) == ownSide: for user faction 7 and entries 7 and 9, true finds 7
        // and false finds 9.
        var entry = entries.Find(entry => entry.factionId == factionId == ownSide);
        Debug.Assert(entry is not null, missing);
        return entry;
    }
}

public class PhaseWarData : PhaseWarMinimumData
{
    public int numberOfParticipatingUsers { get; set; }
    public bool isTeamMemberParticipating { get; set; }
    public TeamNpcBondData? teamNpcBond { get; set; }

    public SpotData? spotData => SpotData.Get(spot?.spotId);

    /// <summary>
    /// The grade comes from the spot's master row but the level from the season's spot, so both
    /// take part in the lookup.
    /// </summary>
    public SpotLevelMasterData? spotLevelMasterData => spotData is { } data ? SpotLevelMasterData.GetByGradeId(data.gradeId, spot.level) : null;
}
