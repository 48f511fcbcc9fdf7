using Ardun;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed partial class MarketService : HalvoServiceBase<MarketService.Api>
{
    public enum Api { CheckPurchasable, PurchaseAppstore, PurchaseGoogleplay }

    public Operation<MarketCheckPurchasableResponse> CheckPurchasable(int marketItemId, CancellationToken? cancellationToken = null) =>
        Get<MarketCheckPurchasableResponse>(Api.CheckPurchasable, "api/market/check_purchasable", cancellationToken,
            ("market_item_id", marketItemId));

    public Operation<MarketPurchaseResponse> PurchaseAppstore(string receipt, CancellationToken? cancellationToken = null) =>
        Post<MarketPurchaseResponse>(Api.PurchaseAppstore, "api/market/purchase_appstore", new PurchaseAppstoreRequest(receipt), cancellationToken);

    public Operation<MarketPurchaseResponse> PurchaseGoogleplay(string signedData, string signature, CancellationToken? cancellationToken = null) =>
        Post<MarketPurchaseResponse>(
            Api.PurchaseGoogleplay, "api/market/purchase_googleplay", new PurchaseGoogleplayRequest(signedData, signature), cancellationToken);

    public sealed record PurchaseAppstoreRequest(string receipt) : SessionRequest;

    public sealed record PurchaseGoogleplayRequest(string signedData, string signature) : SessionRequest;
}
