/*
 * Tracks the three challenges of a story scenario. The info record holds their standing state, and
 * the clear records report results per challenge.
 */
namespace Halvo.Models.Data;

/// Exactly one of the four ids names the scenario.
public partial class ChallengeInfoData
{
    public int? gameStoryMasterId { get; set; }
    public int? characterStoryMasterId { get; set; }
    public int? eventStoryMasterId { get; set; }
    public int? factionStoryMasterId { get; set; }
    public bool isFirstChallengeCleared { get; set; }
    public bool isSecondChallengeCleared { get; set; }
    public bool isThirdChallengeCleared { get; set; }
    /// <summary>
    /// Zero is a real limit, so test the sign: -1 means unlimited, 0 does not.
    /// </summary>
    public int dailyRewardCount { get; set; }  // below 0: no limit
}

public partial class ChallengeClearInfoData
{
    public bool isCleared { get; set; }
    /// <summary>
    /// Separates a first clear from a repeat, which isCleared alone cannot do.
    /// </summary>
    public bool isFirstClear { get; set; }
}

public class ChallengesClearInfoData
{
    public ChallengeClearInfoData firstChallenge { get; set; }
    public ChallengeClearInfoData secondChallenge { get; set; }
    public ChallengeClearInfoData thirdChallenge { get; set; }
}
