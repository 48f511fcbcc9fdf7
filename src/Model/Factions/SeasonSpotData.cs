/*
 * Describes spots as they stand in a season: the list form has owner and level, and the derived
 * forms add ruby progress or vote details. Fixed facts about a spot come from SpotData by spotId.
 */
namespace Halvo.Models.Data;

public class SeasonSpotForListData : Identifiable
{
    public int id { get; set; }
    public int spotId { get; set; }
    public int? ownerFactionId { get; set; }
    public int level { get; set; }
    public int flagCount { get; set; }
    public int vertexOfBonusMeshCount { get; set; }

    public SpotData? spotData => SpotData.Get(spotId);

    /// <summary>
    /// A spot without an owner holds null, which equals no faction number.
    /// </summary>
    public bool IsMyFactionOwnSpot() => ownerFactionId == MyUserData.Instance!.user.factionId;

    /// <summary>Players raise what their faction owns.</summary>
    public bool IsEnhanceable() => IsMyFactionOwnSpot();

    /// <summary>
    /// Copies three values and leaves owner, flags and mesh count as they were.
    /// </summary>
    public void SetDummy(SeasonSpotForListData spot) => (id, spotId, level) = (spot.id, spot.spotId, spot.level);
}

public class SeasonSpotData : SeasonSpotForListData
{
    public int totalGotRuby { get; set; }

    /// <summary>
    /// Needs the spot's master row to exist, since its grade is read without a null check.
    /// </summary>
    public SpotLevelMasterData? spotLevelMasterData => SpotLevelMasterData.GetByGradeId(spotData!.gradeId, level);

    /// <summary>Counts one ruby; true when the next level is reached.</summary>
    public bool Enhance()
    {
        // Counted before the comparison, so with a total requirement of 60 the call that moves 59
        // to 60 returns true; level itself stays unchanged.
        totalGotRuby++;
        return spotLevelMasterData is { requireRubyToNextLevel: not null } current && totalGotRuby >= current.requireTotalRubyToNextLevel;
    }
}

public class SeasonSpotForChatData : SeasonSpotData
{
    public int? numberOfVotes { get; set; }
    public bool? isPossibilityOfInvalidVotes { get; set; }
}

public class SeasonSpotWithVoteInfoData : SeasonSpotForListData
{
    public int numberOfVotes { get; set; }
    public bool isPossibilityOfInvalidVotes { get; set; }
    public bool isVoted { get; set; }

    /// <summary>Counts the player's own vote at once.</summary>
    public void Vote() => numberOfVotes++;
}
