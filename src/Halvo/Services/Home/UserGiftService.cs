/*
 * Lists the player's gifts page by page and receives those picked by id. List is a GET with its
 * arguments as named query parameters, while Receive is a POST with its arguments in a record.
 */
using System.Collections.Generic;
using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class UserGiftService : HalvoServiceBase<UserGiftService.Api>
{
    public enum Api { List, Receive }

    /// <summary>The first page is 0.</summary>
    public Operation<UserGiftListResponse> List(
        int? page, Sort.OrderType sortOrder, Gift.SortType sortType, IReadOnlyList<int> filterTypes, CancellationToken? cancellationToken = null) =>
        Get<UserGiftListResponse>(Api.List, "api/user/gift/list", cancellationToken,
            ("page", page), ("sort_order", sortOrder), ("sort_type", sortType), ("filter_types", filterTypes));

    /// <summary>
    /// Takes the page, order and filters of List beside the ids, so a caller should pass the values
    /// its list was fetched with. Both id types are numbers, but filterTypes holds ints and
    /// userGiftIds longs.
    /// </summary>
    public Operation<UserGiftReceiveResponse> Receive(
        int? page, Sort.OrderType sortOrder, Gift.SortType sortType, IReadOnlyList<int> filterTypes, IReadOnlyList<long> userGiftIds,
        CancellationToken? cancellationToken = null) =>
        Post<UserGiftReceiveResponse>(
            Api.Receive, "api/user/gift/receive", new ReceiveRequest(page, sortOrder, sortType, filterTypes, userGiftIds), cancellationToken);

    public sealed record ReceiveRequest(
        int? page, Sort.OrderType sortOrder, Gift.SortType sortType, IReadOnlyList<int> filterTypes,
        IReadOnlyList<long> userGiftIds) : SessionRequest;
}
