using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class TeamService : HalvoServiceBase<TeamService.Api>
{
    public enum Api { Recommended, SearchByTeamCode, Transfer, Create, Info, UserList }

    public Operation<TeamRecommendedResponse> Recommended(
        TeamRequirement.TeamSearchPrivacyType privacyType, TeamRequirement.PlayStyle playStyle, TeamRequirement.ActivityTime activityTime,
        CancellationToken? cancellationToken = null) =>
        Get<TeamRecommendedResponse>(Api.Recommended, "api/team/recommended", cancellationToken,
            ("privacy_type", privacyType), ("play_style", playStyle), ("activity_time", activityTime));

    public Operation<TeamSearchByTeamCodeResponse> SearchByTeamCode(string teamCode, CancellationToken? cancellationToken = null) =>
        Get<TeamSearchByTeamCodeResponse>(Api.SearchByTeamCode, "api/team/search_by_team_code", cancellationToken, ("team_code", teamCode));

    public Operation<TeamTransferResponse> Transfer(int targetTeamId, CancellationToken? cancellationToken = null) =>
        Post<TeamTransferResponse>(Api.Transfer, "api/team/transfer", new TransferRequest(targetTeamId), cancellationToken);

    public Operation<TeamCreateResponse> Create(string teamName, bool isPrivate, CancellationToken? cancellationToken = null) =>
        Post<TeamCreateResponse>(Api.Create, "api/team/create", new CreateRequest(teamName, isPrivate), cancellationToken);

    public Operation<TeamInfoResponse> Info(int teamId, CancellationToken? cancellationToken = null) =>
        Get<TeamInfoResponse>(Api.Info, "api/team/info", cancellationToken, ("team_id", teamId));

    public Operation<TeamUserListResponse> UserList(
        int? page, Sort.OrderType sortOrder, TeamUserList.SortColumn sortColumn, int teamId, CancellationToken? cancellationToken = null) =>
        Get<TeamUserListResponse>(Api.UserList, "api/team/user_list", cancellationToken,
            ("page", page), ("sort_order", sortOrder), ("sort_column", sortColumn), ("team_id", teamId));

    public sealed record TransferRequest(int targetTeamId) : SessionRequest;

    public sealed record CreateRequest(string teamName, bool isPrivate) : SessionRequest;
}
