/*
 * Fetches three rankings: weekly scores, user merit points and team merit points. All calls are
 * Gets, so there are no request records, and their arguments travel as key and value pairs. The
 * user rankings come in three views, which are top, around the user and friends, while teams have
 * only the first two. The views of one ranking share a response type, so the same code can take
 * the rows from any of them.
 */
using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

/// <summary>Rankings by page: from a rank on, or the rows just above or just below somebody.</summary>
public sealed class RankingService : HalvoServiceBase<RankingService.Api>
{
    /// <summary>
    /// Has a value for each view of each ranking, since the shared response type does not tell the
    /// views apart.
    /// </summary>
    public enum Api
    {
        WeeklyScoreRankingTop, WeeklyScoreRankingAroundSelf, WeeklyScoreRankingFriend, UserMeritPointRankingTop,
        UserMeritPointRankingAroundSelf, UserMeritPointRankingFriend, TeamMeritPointRankingTop, TeamMeritPointRankingAroundMyTeam,
    }

    /// <summary>
    /// The bounds are user ids, not ranks; a rank goes in targetRank. To start at rank 101, pass
    /// null, null, 101, which puts 101 under target_rank.
    /// </summary>
    public Operation<WeeklyScoreRankingResponse> WeeklyScoreRankingTop(
        long? upperThanUserId, long? lowerThanUserId, int? targetRank, CancellationToken? cancellationToken = null) =>
        Get<WeeklyScoreRankingResponse>(Api.WeeklyScoreRankingTop, "api/ranking/weekly_score_ranking/top", cancellationToken,
            ("upper_than_user_id", upperThanUserId), ("lower_than_user_id", lowerThanUserId), ("target_rank", targetRank));

    /// <summary>
    /// Sends no user id, so the request itself does not say whose surroundings are meant.
    /// </summary>
    public Operation<WeeklyScoreRankingResponse> WeeklyScoreRankingAroundSelf(CancellationToken? cancellationToken = null) =>
        Get<WeeklyScoreRankingResponse>(Api.WeeklyScoreRankingAroundSelf, "api/ranking/weekly_score_ranking/around_self", cancellationToken);

    /// <summary>
    /// Pages by user ids like the top view but has no target rank.
    /// </summary>
    public Operation<WeeklyScoreRankingResponse> WeeklyScoreRankingFriend(
        long? upperThanUserId, long? lowerThanUserId, CancellationToken? cancellationToken = null) =>
        Get<WeeklyScoreRankingResponse>(Api.WeeklyScoreRankingFriend, "api/ranking/weekly_score_ranking/friend", cancellationToken,
            ("upper_than_user_id", upperThanUserId), ("lower_than_user_id", lowerThanUserId));

    /// <summary>
    /// Takes the same arguments and keys as the weekly top view; path and response type differ.
    /// </summary>
    public Operation<UserMeritPointRankingResponse> UserMeritPointRankingTop(
        long? upperThanUserId, long? lowerThanUserId, int? targetRank, CancellationToken? cancellationToken = null) =>
        Get<UserMeritPointRankingResponse>(Api.UserMeritPointRankingTop, "api/ranking/user_merit_point_ranking/top", cancellationToken,
            ("upper_than_user_id", upperThanUserId), ("lower_than_user_id", lowerThanUserId), ("target_rank", targetRank));

    public Operation<UserMeritPointRankingResponse> UserMeritPointRankingAroundSelf(CancellationToken? cancellationToken = null) =>
        Get<UserMeritPointRankingResponse>(
            Api.UserMeritPointRankingAroundSelf, "api/ranking/user_merit_point_ranking/around_self", cancellationToken);

    public Operation<UserMeritPointRankingResponse> UserMeritPointRankingFriend(
        long? upperThanUserId, long? lowerThanUserId, CancellationToken? cancellationToken = null) =>
        Get<UserMeritPointRankingResponse>(Api.UserMeritPointRankingFriend, "api/ranking/user_merit_point_ranking/friend", cancellationToken,
            ("upper_than_user_id", upperThanUserId), ("lower_than_user_id", lowerThanUserId));

    /// <summary>
    /// The bounds are team ids here and use keys of their own. They are long like user ids, so a
    /// user id passed by mistake would compile.
    /// </summary>
    public Operation<TeamMeritPointRankingResponse> TeamMeritPointRankingTop(
        long? upperThanTeamId, long? lowerThanTeamId, int? targetRank, CancellationToken? cancellationToken = null) =>
        Get<TeamMeritPointRankingResponse>(Api.TeamMeritPointRankingTop, "api/ranking/team_merit_point_ranking/top", cancellationToken,
            ("upper_than_team_id", upperThanTeamId), ("lower_than_team_id", lowerThanTeamId), ("target_rank", targetRank));

    /// <summary>
    /// Centres on the user's team, which is not named in the request.
    /// </summary>
    public Operation<TeamMeritPointRankingResponse> TeamMeritPointRankingAroundMyTeam(CancellationToken? cancellationToken = null) =>
        Get<TeamMeritPointRankingResponse>(
            Api.TeamMeritPointRankingAroundMyTeam, "api/ranking/team_merit_point_ranking/around_my_team", cancellationToken);
}
