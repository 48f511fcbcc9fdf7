/*
 * Exchanges the player's stones for coins or items and reports an age category to the server. Each
 * method wraps its one argument in a SessionRequest record and posts it, leaving the outcome to be
 * read from the response.
 */
using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class ShopService : HalvoServiceBase<ShopService.Api>
{
    public enum Api { UpdateAgeAuth, Coin, Item }

    public Operation<ShopUpdateAgeAuthResponse> UpdateAgeAuth(Shop.AgeAuthType ageAuthType, CancellationToken? cancellationToken = null) =>
        Post<ShopUpdateAgeAuthResponse>(Api.UpdateAgeAuth, "api/shop/update_age_auth", new UpdateAgeAuthRequest(ageAuthType), cancellationToken);

    /// <summary>
    /// Sends the id of an exchange offer and no amount, so the caller cannot set the rate.
    /// </summary>
    public Operation<ShopExchangeStoneToCoinResponse> Coin(int exchangeStoneToCoinId, CancellationToken? cancellationToken = null) =>
        Post<ShopExchangeStoneToCoinResponse>(Api.Coin, "api/shop/exchange/stone/coin", new CoinRequest(exchangeStoneToCoinId), cancellationToken);

    /// <summary>
    /// Takes no quantity; the product id alone describes the exchange.
    /// </summary>
    public Operation<ShopExchangeStoneToItemResponse> Item(int shopProductMultiId, CancellationToken? cancellationToken = null) =>
        Post<ShopExchangeStoneToItemResponse>(Api.Item, "api/shop/exchange/stone/item", new ItemRequest(shopProductMultiId), cancellationToken);

    public sealed record UpdateAgeAuthRequest(Shop.AgeAuthType ageAuthType) : SessionRequest;

    public sealed record CoinRequest(int exchangeStoneToCoinId) : SessionRequest;

    public sealed record ItemRequest(int shopProductMultiId) : SessionRequest;
}
