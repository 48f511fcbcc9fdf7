/*
 * Links a player's progress on three challenges to a scenario and tells whether the scenario still
 * gives rewards. The scenario's row is found through whichever story id is set. Two further
 * classes report, for the three challenges, whether one is cleared and whether for the first time.
 */
namespace Halvo.Models.Data;

/// Exactly one of the four ids names the scenario.
public class ChallengeInfoData
{
    public int? gameStoryMasterId { get; set; }
    public int? characterStoryMasterId { get; set; }
    public int? eventStoryMasterId { get; set; }
    public int? factionStoryMasterId { get; set; }
    public bool isFirstChallengeCleared { get; set; }
    public bool isSecondChallengeCleared { get; set; }
    public bool isThirdChallengeCleared { get; set; }
    public int dailyRewardCount { get; set; }  // below 0: no limit

    public GameStoryMasterData? gameStoryMasterData => GameStoryMasterData.Get(gameStoryMasterId);
    public CharacterStoryMasterData? characterStoryMasterData => CharacterStoryMasterData.Get(characterStoryMasterId);
    public EventStoryMasterData? eventStoryMasterData => EventStoryMasterData.Get(eventStoryMasterId);
    public FactionStoryMasterData? factionStoryMasterData => FactionStoryMasterData.Get(factionStoryMasterId);

    /// <summary>
    /// The choice goes by the ids, not by the rows found: if eventStoryMasterId is 7 and the two
    /// ids before it are null, the event table answers, even when it has no row 7. The faction
    /// table is the last resort and is asked without testing its id.
    /// </summary>
    public IStoryMasterData? storyMaster => gameStoryMasterId is not null ? gameStoryMasterData
        : characterStoryMasterId is not null ? characterStoryMasterData
        : eventStoryMasterId is not null ? eventStoryMasterData
        : factionStoryMasterData;

    /// <summary>
    /// No limit also passes canGetReward, which refuses just 0: counts of -1 and 3 allow a reward.
    /// </summary>
    public bool isUnlimitedRewardCount => dailyRewardCount < 0;

    /// <summary>Clearing the scenario again today still brings its drops.</summary>
    public bool canGetReward => dailyRewardCount != 0;
}

public class ChallengeClearInfoData
{
    public bool isCleared { get; set; }
    public bool isFirstClear { get; set; }

    /// <summary>
    /// Declaring the other constructor removes the implicit empty one, so this is needed by code
    /// that creates the object first and fills its properties afterwards.
    /// </summary>
    public ChallengeClearInfoData()
    {
    }

    public ChallengeClearInfoData(bool isCleared, bool isFirstClear) => (this.isCleared, this.isFirstClear) = (isCleared, isFirstClear);
}

public class ChallengesClearInfoData
{
    public ChallengeClearInfoData firstChallenge { get; set; }
    public ChallengeClearInfoData secondChallenge { get; set; }
    public ChallengeClearInfoData thirdChallenge { get; set; }
}
