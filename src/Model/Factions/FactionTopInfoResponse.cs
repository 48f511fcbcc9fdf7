/*
 * Everything the faction top screen needs in one reply: seasons, phases, wars, spots, rankings,
 * chat and news. Nullable fields can be missing from a valid reply, so readers must handle their
 * absence.
 */
using System;
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class FactionTopInfoResponse
{
    public SeasonData season { get; set; }
    /// <summary>
    /// Null when no following season is given.
    /// </summary>
    public SeasonData? nextSeason { get; set; }
    /// <summary>The season before as it has ended, for whoever took part in it. Those that it holds have none.</summary>
    public FactionTopInfoResponse? endedSeason { get; set; }
    public int phaseId { get; set; }
    /// <summary>
    /// The whole list is sent, with phaseId beside it to point at one entry; PhaseData also needs
    /// the list to find the next war period across a phase change.
    /// </summary>
    public List<PhaseData> phases { get; set; }
    public List<PhaseWarData> phaseWars { get; set; }
    public List<PhaseWarsForMapData> phaseWarsForMapList { get; set; }
    public List<FactionRankData> factionRankings { get; set; }
    public List<SeasonSpotForListData> seasonSpots { get; set; }
    public bool isFactionExecutive { get; set; }
    /// <summary>
    /// Null is different from 0 here: 0 is a count with no votes left, null is no count at all.
    /// </summary>
    public int? factionExecutiveVoteRemainingCount { get; set; }
    public long? factionCommandChatId { get; set; }
    public string? factionCommandChatTitle { get; set; }
    public int rubySpotEnhanceRemainingCount { get; set; }
    public DateTime? rubySpotEnhanceRemainingCountNextResetAt { get; set; }
    public WeeklyScoreRankingData? weeklyScoreRanking { get; set; }
    /// <summary>
    /// Same shape as the current week's ranking, and either of the two can be present without the
    /// other.
    /// </summary>
    public WeeklyScoreRankingData? weeklyScoreRankingOfLastWeek { get; set; }
    public DateTime weekStartAt { get; set; }
    public DateTime weekEndAt { get; set; }
    public UserMeritPointRankingData? userMeritPointRanking { get; set; }
    public TeamMeritPointRankingData? teamMeritPointRanking { get; set; }
    public LatestChatInfoData latestChatInfo { get; set; }
    public bool hasTeamNewNotice { get; set; }
    public List<FactionQuickAnnouncementData> quickAnnouncements { get; set; }
    public List<FactionNewsData> newsList { get; set; }
}
