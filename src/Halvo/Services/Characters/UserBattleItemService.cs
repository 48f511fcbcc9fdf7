/*
 * Enhances or sells the battle items a user owns, by posting their ids. Both calls wrap their
 * arguments in a record and return the pending operation.
 */
using System.Collections.Generic;
using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class UserBattleItemService : HalvoServiceBase<UserBattleItemService.Api>
{
    public enum Api { Enhance, Sell }

    /// <summary>
    /// The first id is the item that is improved and the list holds the materials; nothing here
    /// checks that the base is absent from the list.
    /// </summary>
    public Operation<UserBattleItemEnhanceResponse> Enhance(
        long baseUserBattleItemId, IReadOnlyList<long> materialUserBattleItemIds, CancellationToken? cancellationToken = null) =>
        Post<UserBattleItemEnhanceResponse>(
            Api.Enhance, "api/user/battle_item/enhance", new EnhanceRequest(baseUserBattleItemId, materialUserBattleItemIds), cancellationToken);

    public Operation<UserBattleItemSellResponse> Sell(IReadOnlyList<long> userBattleItemIds, CancellationToken? cancellationToken = null) =>
        Post<UserBattleItemSellResponse>(Api.Sell, "api/user/battle_item/sell", new SellRequest(userBattleItemIds), cancellationToken);

    public sealed record EnhanceRequest(long baseUserBattleItemId, IReadOnlyList<long> materialUserBattleItemIds) : SessionRequest;

    /// <summary>
    /// Keeps a reference to the caller's list, not a copy.
    /// </summary>
    public sealed record SellRequest(IReadOnlyList<long> userBattleItemIds) : SessionRequest;
}
