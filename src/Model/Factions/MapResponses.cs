/*
 * Reply bodies for the war map: season and phase state, rubies given to NPCs and spots, and the
 * executives' votes on spots. Replies to an action repeat the values it changes, such as bonds,
 * the spot or the ruby balance, so the caller can refresh its state without another request.
 */
using System;
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class MapInfoResponse
{
    public SeasonData season { get; set; }
    public SeasonData? nextSeason { get; set; }
    public PhaseData currentPhase { get; set; }
    public List<PhaseData> phases { get; set; }
    public int completedMissionCount { get; set; }
    public int havingGiftAmount { get; set; }
    public int unreadMailCount { get; set; }
    public bool hasTeamNewNotice { get; set; }
    public bool hasTransferNewNotice { get; set; }
    public bool isFactionExecutive { get; set; }
    public bool canSendCollectionPart { get; set; }
}

/// <summary>
/// Phases of the running and the next season are kept in separate lists.
/// </summary>
public class SeasonInfoResponse
{
    public SeasonData season { get; set; }
    public List<PhaseData> phases { get; set; }
    public SeasonData? nextSeason { get; set; }
    /// <summary>
    /// Belongs to nextSeason, which may be null, so check that before using this list.
    /// </summary>
    public List<PhaseData> nextSeasonPhases { get; set; }
}

public class DevoteInfoResponse
{
    public List<UserNpcBondData> userNpcBonds { get; set; }
    public List<TeamNpcBondData> teamNpcBonds { get; set; }
    public PhaseData currentPhase { get; set; }
}

/// <summary>
/// Holds the same bonds and phase as DevoteInfoResponse, and adds the remaining rubies and the
/// user's merit rank after giving.
/// </summary>
public class DevoteResponse
{
    public List<UserNpcBondData> userNpcBonds { get; set; }
    public List<TeamNpcBondData> teamNpcBonds { get; set; }
    public PhaseData currentPhase { get; set; }
    public int rubyHavingAmount { get; set; }
    public UserMeritPointRankingData userMeritPointRanking { get; set; }
}

public class SpotInfoResponse
{
    public SeasonSpotData seasonSpot { get; set; }
}

public class SpotEnhanceResponse
{
    public SeasonSpotData seasonSpot { get; set; }
    public int rubySpotEnhanceRemainingCount { get; set; }
    /// <summary>
    /// Null when no reset time is given, so a countdown must allow for that.
    /// </summary>
    public DateTime? rubySpotEnhanceRemainingCountNextResetAt { get; set; }
    public int rubyHavingAmount { get; set; }
    public UserMeritPointRankingData userMeritPointRanking { get; set; }
}

/// <summary>
/// Brings phases and wars along with the spot, so a spot opened from chat can be shown without
/// loading the map first.
/// </summary>
public class SpotInfoForChatResponse
{
    public SeasonSpotForChatData seasonSpot { get; set; }
    public int rubySpotEnhanceRemainingCount { get; set; }
    public DateTime? rubySpotEnhanceRemainingCountNextResetAt { get; set; }
    public int phaseId { get; set; }
    public List<PhaseData> phases { get; set; }
    public List<PhaseWarData> phaseWars { get; set; }
    public bool isFactionExecutive { get; set; }
    /// <summary>
    /// Three states: voted, not voted, and null when no answer is given.
    /// </summary>
    public bool? isFactionExecutiveVoted { get; set; }
    public int? factionExecutiveVoteRemainingCount { get; set; }
}

public class SpotListForExecutiveVoteResponse
{
    public List<SeasonSpotWithVoteInfoData> seasonSpots { get; set; }
    public int voteRemainingCount { get; set; }
    /// <summary>
    /// Ids to match against seasonSpots in order to mark those already voted for.
    /// </summary>
    public List<int> votedSeasonSpotIds { get; set; }
}

public class SpotExecutiveVoteResponse;
