using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class TeamJoinRequestService : HalvoServiceBase<TeamJoinRequestService.Api>
{
    public enum Api { Request, Cancel, Accept, Reject, List }

    public Operation<TeamJoinRequestRequestResponse> Request(int targetTeamId, CancellationToken? cancellationToken = null) =>
        Post<TeamJoinRequestRequestResponse>(Api.Request, "api/team/join_request/request", new RequestRequest(targetTeamId), cancellationToken);

    public Operation<TeamJoinRequestCancelResponse> Cancel(CancellationToken? cancellationToken = null) =>
        Post<TeamJoinRequestCancelResponse>(Api.Cancel, "api/team/join_request/cancel", new CancelRequest(), cancellationToken);

    public Operation<TeamJoinRequestAcceptResponse> Accept(long teamJoinRequestId, CancellationToken? cancellationToken = null) =>
        Post<TeamJoinRequestAcceptResponse>(Api.Accept, "api/team/join_request/accept", new AcceptRequest(teamJoinRequestId), cancellationToken);

    public Operation<TeamJoinRequestRejectResponse> Reject(long teamJoinRequestId, CancellationToken? cancellationToken = null) =>
        Post<TeamJoinRequestRejectResponse>(Api.Reject, "api/team/join_request/reject", new RejectRequest(teamJoinRequestId), cancellationToken);

    public Operation<TeamJoinRequestListResponse> List(
        int? page, Sort.OrderType sortOrder, TeamJoinRequestList.SortColumn sortColumn, CancellationToken? cancellationToken = null) =>
        Get<TeamJoinRequestListResponse>(Api.List, "api/team/join_request/list", cancellationToken,
            ("page", page), ("sort_order", sortOrder), ("sort_column", sortColumn));

    public sealed record RequestRequest(int targetTeamId) : SessionRequest;

    public sealed record CancelRequest : SessionRequest;

    public sealed record AcceptRequest(long teamJoinRequestId) : SessionRequest;

    public sealed record RejectRequest(long teamJoinRequestId) : SessionRequest;
}
