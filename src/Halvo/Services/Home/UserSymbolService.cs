/*
 * Reads the player's symbols and stores a choice of up to three, each with a colour. List is a
 * plain GET, Edit a POST.
 */
using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class UserSymbolService : HalvoServiceBase<UserSymbolService.Api>
{
    public enum Api { List, Edit }

    public Operation<UserSymbolListResponse> List(CancellationToken? cancellationToken = null) =>
        Get<UserSymbolListResponse>(Api.List, "api/user/symbol/list", cancellationToken);

    /// <summary>
    /// The arguments are three pairs of symbol and colour. All six are int?, so the compiler does
    /// not notice a swapped pair; keep the order of EditRequest.
    /// </summary>
    public Operation<UserSymbolEditResponse> Edit(
        int? userSymbolMasterId1, int? colorId1, int? userSymbolMasterId2, int? colorId2, int? userSymbolMasterId3, int? colorId3,
        CancellationToken? cancellationToken = null) =>
        Post<UserSymbolEditResponse>(
            Api.Edit, "api/user/symbol/edit",
            new EditRequest(userSymbolMasterId1, colorId1, userSymbolMasterId2, colorId2, userSymbolMasterId3, colorId3),
            cancellationToken);

    public sealed record EditRequest(
        int? userSymbolMasterId1, int? colorId1, int? userSymbolMasterId2, int? colorId2, int? userSymbolMasterId3, int? colorId3) : SessionRequest;
}
