/*
 * Finds players, handles friend requests from both sides and ends friendships. Request is aimed at
 * a user id; from then on the pending entry is addressed by its friendRequestId, which the sender
 * uses to cancel and the receiver to accept or reject. Reads go out through Get and changes
 * through Post. No method fetches a list again after a change, so the caller must do that to show
 * the new state.
 */
using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

/// <summary>A request was sent by the player, an offer received.</summary>
public sealed class FriendService : HalvoServiceBase<FriendService.Api>
{
    public enum Api { Info, Search, Request, RequestList, RequestCancel, List, OfferList, OfferAccept, OfferReject, BreakUp }

    public Operation<FriendInfoResponse> Info(CancellationToken? cancellationToken = null) =>
        Get<FriendInfoResponse>(Api.Info, "api/friend/info", cancellationToken);

    /// <summary>
    /// Looks a player up by a text code, while Request expects a numeric user id, so the code
    /// cannot be passed on directly.
    /// </summary>
    public Operation<FriendSearchResponse> Search(string userCode, CancellationToken? cancellationToken = null) =>
        Get<FriendSearchResponse>(Api.Search, "api/friend/search", cancellationToken, ("user_code", userCode));

    public Operation<FriendRequestResponse> Request(long targetUserId, CancellationToken? cancellationToken = null) =>
        Post<FriendRequestResponse>(Api.Request, "api/friend/request", new RequestRequest(targetUserId), cancellationToken);

    public Operation<FriendRequestListResponse> RequestList(int? page, CancellationToken? cancellationToken = null) =>
        Get<FriendRequestListResponse>(Api.RequestList, "api/friend/request/list", cancellationToken, ("page", page));

    /// <summary>
    /// Expects the id of the request, not of the player. Both are long, so the compiler does not
    /// catch a mix-up.
    /// </summary>
    public Operation<FriendRequestCancelResponse> RequestCancel(long friendRequestId, CancellationToken? cancellationToken = null) =>
        Post<FriendRequestCancelResponse>(
            Api.RequestCancel, "api/friend/request/cancel", new RequestCancelRequest(friendRequestId), cancellationToken);

    /// <summary>
    /// The sort order and column must be given, while page and factionId may be null. The enum
    /// values are passed as they are, which leaves their text form to Get.
    /// </summary>
    public Operation<FriendListResponse> List(
        int? page, Sort.OrderType sortOrder, FriendList.SortColumn sortColumn, int? factionId, CancellationToken? cancellationToken = null) =>
        Get<FriendListResponse>(Api.List, "api/friend/list", cancellationToken,
            ("page", page), ("sort_order", sortOrder), ("sort_column", sortColumn), ("faction_id", factionId));

    public Operation<FriendOfferListResponse> OfferList(int? page, CancellationToken? cancellationToken = null) =>
        Get<FriendOfferListResponse>(Api.OfferList, "api/friend/offer/list", cancellationToken, ("page", page));

    /// <summary>
    /// Takes the same kind of id as RequestCancel, seen from the receiving side.
    /// </summary>
    public Operation<FriendOfferAcceptResponse> OfferAccept(long friendRequestId, CancellationToken? cancellationToken = null) =>
        Post<FriendOfferAcceptResponse>(Api.OfferAccept, "api/friend/offer/accept", new OfferAcceptRequest(friendRequestId), cancellationToken);

    public Operation<FriendOfferRejectResponse> OfferReject(long friendRequestId, CancellationToken? cancellationToken = null) =>
        Post<FriendOfferRejectResponse>(Api.OfferReject, "api/friend/offer/reject", new OfferRejectRequest(friendRequestId), cancellationToken);

    /// <summary>
    /// Goes back to the user id, as in Request, because it concerns a friend and not a pending
    /// request.
    /// </summary>
    public Operation<FriendBreakUpResponse> BreakUp(long targetUserId, CancellationToken? cancellationToken = null) =>
        Post<FriendBreakUpResponse>(Api.BreakUp, "api/friend/break_up", new BreakUpRequest(targetUserId), cancellationToken);

    public sealed record RequestRequest(long targetUserId) : SessionRequest;

    public sealed record RequestCancelRequest(long friendRequestId) : SessionRequest;

    public sealed record OfferAcceptRequest(long friendRequestId) : SessionRequest;

    public sealed record OfferRejectRequest(long friendRequestId) : SessionRequest;

    public sealed record BreakUpRequest(long targetUserId) : SessionRequest;
}
