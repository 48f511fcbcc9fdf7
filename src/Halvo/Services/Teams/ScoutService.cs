using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

/// <summary>Players who wish for a team, and teams who ask them. A request was sent by the team, an offer received by the player.</summary>
public sealed class ScoutService : HalvoServiceBase<ScoutService.Api>
{
    public enum Api
    {
        WishRegister, WishEdit, WishCancel, TopInfo, SearchByUserCode, Search, Request, RequestList, RequestCancel, OfferList,
        OfferAccept, OfferReject,
    }

    public Operation<ScoutWishRegisterResponse> WishRegister(
        TeamRequirement.PlayStyle playStyle, TeamRequirement.ActivityTime activityTime, string comment, bool? registered,
        CancellationToken? cancellationToken = null) =>
        Post<ScoutWishRegisterResponse>(
            Api.WishRegister, "api/scout/wish/register", new WishRegisterRequest(playStyle, activityTime, comment, registered), cancellationToken);

    public Operation<ScoutWishEditResponse> WishEdit(
        TeamRequirement.PlayStyle playStyle, TeamRequirement.ActivityTime activityTime, string comment, bool? registered,
        CancellationToken? cancellationToken = null) =>
        Post<ScoutWishEditResponse>(
            Api.WishEdit, "api/scout/wish/edit", new WishEditRequest(playStyle, activityTime, comment, registered), cancellationToken);

    public Operation<ScoutWishCancelResponse> WishCancel(CancellationToken? cancellationToken = null) =>
        Post<ScoutWishCancelResponse>(Api.WishCancel, "api/scout/wish/cancel", new WishCancelRequest(), cancellationToken);

    public Operation<ScoutTopInfoResponse> TopInfo(CancellationToken? cancellationToken = null) =>
        Get<ScoutTopInfoResponse>(Api.TopInfo, "api/scout/top_info", cancellationToken);

    public Operation<ScoutSearchByUserCodeResponse> SearchByUserCode(string userCode, CancellationToken? cancellationToken = null) =>
        Get<ScoutSearchByUserCodeResponse>(Api.SearchByUserCode, "api/scout/search_by_user_code", cancellationToken, ("user_code", userCode));

    public Operation<ScoutSearchResponse> Search(
        TeamRequirement.PlayStyle playStyle, TeamRequirement.ActivityTime activityTime, CancellationToken? cancellationToken = null) =>
        Get<ScoutSearchResponse>(Api.Search, "api/scout/search", cancellationToken, ("play_style", playStyle), ("activity_time", activityTime));

    public Operation<ScoutRequestResponse> Request(long targetUserId, CancellationToken? cancellationToken = null) =>
        Post<ScoutRequestResponse>(Api.Request, "api/scout/request", new RequestRequest(targetUserId), cancellationToken);

    public Operation<ScoutRequestListResponse> RequestList(int? page, CancellationToken? cancellationToken = null) =>
        Get<ScoutRequestListResponse>(Api.RequestList, "api/scout/request/list", cancellationToken, ("page", page));

    public Operation<ScoutRequestCancelResponse> RequestCancel(long teamScoutRequestId, CancellationToken? cancellationToken = null) =>
        Post<ScoutRequestCancelResponse>(
            Api.RequestCancel, "api/scout/request/cancel", new RequestCancelRequest(teamScoutRequestId), cancellationToken);

    public Operation<ScoutOfferListResponse> OfferList(int? page, CancellationToken? cancellationToken = null) =>
        Get<ScoutOfferListResponse>(Api.OfferList, "api/scout/offer/list", cancellationToken, ("page", page));

    public Operation<ScoutOfferAcceptResponse> OfferAccept(long teamScoutRequestId, CancellationToken? cancellationToken = null) =>
        Post<ScoutOfferAcceptResponse>(Api.OfferAccept, "api/scout/offer/accept", new OfferAcceptRequest(teamScoutRequestId), cancellationToken);

    public Operation<ScoutOfferRejectResponse> OfferReject(long teamScoutRequestId, CancellationToken? cancellationToken = null) =>
        Post<ScoutOfferRejectResponse>(Api.OfferReject, "api/scout/offer/reject", new OfferRejectRequest(teamScoutRequestId), cancellationToken);

    public sealed record WishRegisterRequest(
        TeamRequirement.PlayStyle playStyle, TeamRequirement.ActivityTime activityTime, string comment, bool? registered) : SessionRequest;

    public sealed record WishEditRequest(
        TeamRequirement.PlayStyle playStyle, TeamRequirement.ActivityTime activityTime, string comment, bool? registered) : SessionRequest;

    public sealed record WishCancelRequest : SessionRequest;

    public sealed record RequestRequest(long targetUserId) : SessionRequest;

    public sealed record RequestCancelRequest(long teamScoutRequestId) : SessionRequest;

    public sealed record OfferAcceptRequest(long teamScoutRequestId) : SessionRequest;

    public sealed record OfferRejectRequest(long teamScoutRequestId) : SessionRequest;
}
