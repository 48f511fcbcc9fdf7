/*
 * Sends the calls around a user's collections: assembling and exchanging them, asking for parts
 * through wishes, and exchanging collection cards. Info, WishList and CardInfo read by Get, with
 * any arguments as key and value pairs; the other calls post a request record. A wish is made for
 * a parts id and an amount, and from then on it is cancelled, granted or hidden by its own wish
 * id.
 */
using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class UserCollectionService : HalvoServiceBase<UserCollectionService.Api>
{
    /// <summary>
    /// Identifies the call to the base class. Hide belongs to the wishes although its name lacks
    /// the prefix, as its path shows.
    /// </summary>
    public enum Api { Info, Assemble, Exchange, WishList, WishRequest, WishCancel, WishGrant, Hide, CardInfo, CardExchange }

    public Operation<UserCollectionInfoResponse> Info(CancellationToken? cancellationToken = null) =>
        Get<UserCollectionInfoResponse>(Api.Info, "api/user/collection/info", cancellationToken);

    /// <summary>
    /// The count lets several assemblies go out as one call.
    /// </summary>
    public Operation<UserCollectionAssembleResponse> Assemble(int collectionId, int assembleCount, CancellationToken? cancellationToken = null) =>
        Post<UserCollectionAssembleResponse>(
            Api.Assemble, "api/user/collection/assemble", new AssembleRequest(collectionId, assembleCount), cancellationToken);

    /// <summary>
    /// Expects the id of an incentive, not of a collection. Both are int, so the compiler would
    /// accept the wrong one.
    /// </summary>
    public Operation<UserCollectionExchangeResponse> Exchange(
        int collectionIncentiveId, int exchangeCount, CancellationToken? cancellationToken = null) =>
        Post<UserCollectionExchangeResponse>(
            Api.Exchange, "api/user/collection/exchange", new ExchangeRequest(collectionIncentiveId, exchangeCount), cancellationToken);

    /// <summary>
    /// The two ids are bounds for paging through the list and can be null independently. With an
    /// upper bound argument of null and a lower one of 500, the pair for
    /// lower_than_collection_wish_id carries 500 and the other carries null.
    /// </summary>
    public Operation<UserCollectionWishListResponse> WishList(
        long? upperThanCollectionWishId, long? lowerThanCollectionWishId, CancellationToken? cancellationToken = null) =>
        Get<UserCollectionWishListResponse>(Api.WishList, "api/user/collection/wish/list", cancellationToken,
            ("upper_than_collection_wish_id", upperThanCollectionWishId), ("lower_than_collection_wish_id", lowerThanCollectionWishId));

    /// <summary>
    /// Starts a wish from a parts id. The int id used here is not the long wish id that WishCancel,
    /// WishGrant and Hide need.
    /// </summary>
    public Operation<UserCollectionWishRequestResponse> WishRequest(int collectionPartsId, int amount, CancellationToken? cancellationToken = null) =>
        Post<UserCollectionWishRequestResponse>(
            Api.WishRequest, "api/user/collection/wish/request", new WishRequestRequest(collectionPartsId, amount), cancellationToken);

    public Operation<UserCollectionWishCancelResponse> WishCancel(long userCollectionWishId, CancellationToken? cancellationToken = null) =>
        Post<UserCollectionWishCancelResponse>(
            Api.WishCancel, "api/user/collection/wish/cancel", new WishCancelRequest(userCollectionWishId), cancellationToken);

    /// <summary>
    /// Carries an amount of its own, so a grant can differ in size from the amount that was wished
    /// for.
    /// </summary>
    public Operation<UserCollectionWishGrantResponse> WishGrant(long userCollectionWishId, int amount, CancellationToken? cancellationToken = null) =>
        Post<UserCollectionWishGrantResponse>(
            Api.WishGrant, "api/user/collection/wish/grant", new WishGrantRequest(userCollectionWishId, amount), cancellationToken);

    public Operation<UserCollectionWishHideResponse> Hide(long userCollectionWishId, CancellationToken? cancellationToken = null) =>
        Post<UserCollectionWishHideResponse>(Api.Hide, "api/user/collection/wish/hide", new HideRequest(userCollectionWishId), cancellationToken);

    /// <summary>
    /// Asks by the id of a card term, whereas CardExchange takes the id of a single card.
    /// </summary>
    public Operation<UserCollectionCardInfoResponse> CardInfo(int collectionCardTermId, CancellationToken? cancellationToken = null) =>
        Get<UserCollectionCardInfoResponse>(Api.CardInfo, "api/user/collection/card/info", cancellationToken,
            ("collection_card_term_id", collectionCardTermId));

    /// <summary>
    /// Has its own path and response, apart from Exchange, though both send an int id and a count.
    /// </summary>
    public Operation<UserCollectionCardExchangeResponse> CardExchange(
        int collectionCardId, int exchangeCount, CancellationToken? cancellationToken = null) =>
        Post<UserCollectionCardExchangeResponse>(
            Api.CardExchange, "api/user/collection/card/exchange", new CardExchangeRequest(collectionCardId, exchangeCount), cancellationToken);

    public sealed record AssembleRequest(int collectionId, int assembleCount) : SessionRequest;

    public sealed record ExchangeRequest(int collectionIncentiveId, int exchangeCount) : SessionRequest;

    /// <summary>
    /// The doubled word is the call's name, WishRequest, followed by the suffix that the other
    /// records share.
    /// </summary>
    public sealed record WishRequestRequest(int collectionPartsId, int amount) : SessionRequest;

    public sealed record WishCancelRequest(long userCollectionWishId) : SessionRequest;

    public sealed record WishGrantRequest(long userCollectionWishId, int amount) : SessionRequest;

    public sealed record HideRequest(long userCollectionWishId) : SessionRequest;

    public sealed record CardExchangeRequest(int collectionCardId, int exchangeCount) : SessionRequest;
}
