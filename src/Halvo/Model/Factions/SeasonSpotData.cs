/*
 * Describes a season's spots, with variants that add ruby totals or vote details to the list
 * record.
 */
namespace Halvo.Models.Data;

public partial class SeasonSpotForListData : Identifiable
{
    /// <summary>
    /// Identifies this record, while spotId names the spot; do not swap them.
    /// </summary>
    public int id { get; set; }
    public int spotId { get; set; }
    public int? ownerFactionId { get; set; }
    public int level { get; set; }
    public int flagCount { get; set; }
    public int vertexOfBonusMeshCount { get; set; }
}

public partial class SeasonSpotData : SeasonSpotForListData
{
    public int totalGotRuby { get; set; }
}

public class SeasonSpotForChatData : SeasonSpotData
{
    /// <summary>
    /// Nullable here but required in SeasonSpotWithVoteInfoData, so null and zero votes stay
    /// distinct.
    /// </summary>
    public int? numberOfVotes { get; set; }
    public bool? isPossibilityOfInvalidVotes { get; set; }
}

public partial class SeasonSpotWithVoteInfoData : SeasonSpotForListData
{
    public int numberOfVotes { get; set; }
    public bool isPossibilityOfInvalidVotes { get; set; }
    public bool isVoted { get; set; }
}
