/*
 * Holds the answers that follow a battle: results with scores, ranks and rewards, and the exchange
 * about a rematch. Faction and arena battles have separate result records without a common base,
 * though both use BattleRewardData and Battle.ResultType. Values that changed come as before and
 * after pairs, and the reader works out the difference.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class BattleRewardData : Product
{
    public int productNumber { get; set; }
    public Product.Type productType { get; set; }
    /// <summary>
    /// May be null, so a reward has to be readable from its type, number and amount alone.
    /// </summary>
    public ProductParametersData? productParameters { get; set; }
    public int amount { get; set; }
    public Battle.RewardType rewardType { get; set; }
}

public class BattlePostInfoResponse
{
    public Battle.ResultType resultType { get; set; }
    public BattleRoomScoreForPostInfoData battleRoomScoreInfo { get; set; }
    public MvpUserData? mvpUser { get; set; }
    public List<CategoryMvpUserData> categoryMvpUsers { get; set; }
    /// <summary>
    /// The rate and the score gained from it are nullable separately; check each before showing it.
    /// </summary>
    public int? bondBoostScoreBonusRate { get; set; }
    public int? acquiredBondBoostScore { get; set; }
    public List<AdditionalScoreBonusData> additionalScoreBonuses { get; set; }
    public int acquiredScore { get; set; }
    public int receivedMeritPoint { get; set; }
    public UserMeritPointRankingData userMeritPointRanking { get; set; }
    public SeasonSpotData spot { get; set; }
    public PhaseWarSituationData situation { get; set; }
    public List<RoomUserInfoForPostBattleData> roomUsers { get; set; }
    public int acquiredMyFactionScore { get; set; }
    public int acquiredOpponentFactionScore { get; set; }
    /// <summary>
    /// Nullable, unlike the rank after the battle: without an earlier rank there is no rise or fall
    /// to show.
    /// </summary>
    public int? beforeWeeklyScoreRankingRank { get; set; }
    public int afterWeeklyScoreRankingRank { get; set; }
    public List<BattleRewardData> battleRewards { get; set; }
    /// <summary>
    /// Kept apart from battleRewards, so a view of everything received has to read both lists.
    /// </summary>
    public List<BattleRewardData> battleMvpRewards { get; set; }
    /// <summary>
    /// The change is after minus before: 1200 and 1235 give a gain of 35.
    /// </summary>
    public int beforeBattleRankScore { get; set; }
    public int afterBattleRankScore { get; set; }
    public UserBattleRankData beforeBattleRank { get; set; }
    public UserBattleRankData afterBattleRank { get; set; }
    public OrdealMissionInfoData? ordealMissionInfo { get; set; }
}

/// <summary>
/// Has one reward list and no MVP data, so code written for BattlePostInfoResponse cannot be reused
/// as it stands.
/// </summary>
public class ArenaBattlePostInfoResponse
{
    public Battle.ResultType resultType { get; set; }
    public ArenaRoom.PrivacyType privacyType { get; set; }
    /// <summary>
    /// Null differs from 0, which is a count with no wins.
    /// </summary>
    public int? seasonBattleWinCount { get; set; }
    public int winningStreakBonus { get; set; }
    public int challengeBonus { get; set; }
    public UserArenaRankData beforeUserArenaRank { get; set; }
    public UserArenaRankData afterUserArenaRank { get; set; }
    public List<BattleRewardData> battleRewards { get; set; }
    public List<ArenaRoomUserInfoForPostBattleData> arenaRoomUsers { get; set; }
    public PhaseData phaseData { get; set; }
    public OrdealMissionInfoData? ordealMissionInfo { get; set; }
}

public class BattlePostRematchAcceptResponse
{
    public long roomId { get; set; }
}

/// <summary>
/// Has the same shape as BattlePostRematchAcceptResponse but is a type of its own, so a handler for
/// one does not receive the other.
/// </summary>
public class BattlePostRematchAcceptedResponse
{
    public long roomId { get; set; }
}

public class ArenaBattlePostRematchAcceptResponse
{
    public long roomId { get; set; }
}

/// <summary>
/// This and the two classes below carry no data; the type itself is the message, and no room id
/// comes with it.
/// </summary>
public class BattlePostRematchCancelResponse;

public class BattlePostRematchCanceledResponse;

public class ArenaBattlePostRematchCancelResponse;
