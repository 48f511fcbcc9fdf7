/*
 * Runs a stone purchase from the first check to the report of the new balance. PurchaseProcess
 * asks the server whether the item may be bought; a refusal ends in a popup with the reason, an
 * approval leads to a confirmation popup. Pressing OK there posts the purchase, and Report shows
 * any overflow message before it calls the caller's OnPurchaseSuccess. The static steps hand the
 * callback and the token along as arguments and look the service up in Services, so it must be
 * available there.
 */
using Ardun;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

public sealed class MarketService : HalvoServiceBase<MarketService.Api>
{
    public enum Api { CheckPurchasable, PurchaseAppstore, PurchaseGoogleplay }

    public Operation<MarketCheckPurchasableResponse> CheckPurchasable(int marketItemId, CancellationToken? cancellationToken = null) =>
        Get<MarketCheckPurchasableResponse>(Api.CheckPurchasable, "api/market/check_purchasable", cancellationToken,
            ("market_item_id", marketItemId));

    public Operation<MarketPurchaseResponse> PurchaseAppstore(string receipt, CancellationToken? cancellationToken = null) =>
        Post<MarketPurchaseResponse>(Api.PurchaseAppstore, "api/market/purchase_appstore", new PurchaseAppstoreRequest(receipt), cancellationToken);

    /// <summary>
    /// Needs two values where the App Store call needs one receipt: the signed data and the
    /// signature that belongs to it, which must be passed as a matching pair.
    /// </summary>
    public Operation<MarketPurchaseResponse> PurchaseGoogleplay(string signedData, string signature, CancellationToken? cancellationToken = null) =>
        Post<MarketPurchaseResponse>(
            Api.PurchaseGoogleplay, "api/market/purchase_googleplay", new PurchaseGoogleplayRequest(signedData, signature), cancellationToken);

    public sealed record PurchaseAppstoreRequest(string receipt) : SessionRequest;

    public sealed record PurchaseGoogleplayRequest(string signedData, string signature) : SessionRequest;

    // A purchase without a store: it confirms and reports an empty receipt, for which the server gives nothing.

    /// <summary>Gets the stones that the player has after the purchase.</summary>
    public delegate void OnPurchaseSuccess(int afterStone);

    /// <summary>
    /// Returns nothing, so success is known through the callback alone. It is not called when the
    /// purchase is refused or the confirmation is not accepted.
    /// </summary>
    public static void PurchaseProcess(MarketItemLargeData item, OnPurchaseSuccess onPurchaseSuccess, CancellationToken cancellationToken) =>
        CheckPurchasableProcess(item, onPurchaseSuccess, cancellationToken);

    public static void CheckPurchasableProcess(MarketItemLargeData item, OnPurchaseSuccess onPurchaseSuccess, CancellationToken cancellationToken) =>
        Services.Get<MarketService>().CheckPurchasable(item.id, cancellationToken).ContinueWith(call =>
        {
            // The flow splits here: the callback travels on with an approval, while a refusal
            // drops it and keeps just the reason.
            if (call.Result.purchasable) ReceiveReceiptProcess(item, onPurchaseSuccess, cancellationToken);
            else NotPurchasableProcess(call.Result.reason);
        });

    /// <summary>
    /// A null reason becomes an empty message, so the popup still opens, with its title alone.
    /// </summary>
    public static void NotPurchasableProcess(string? reason) => Notice("ストーン購入不可", reason ?? "").Open();

    /// <summary>
    /// Decides which store the flow uses. Both receipt methods take the same arguments, so the
    /// steps before this one need not know the choice.
    /// </summary>
    public static void ReceiveReceiptProcess(MarketItemLargeData item, OnPurchaseSuccess onPurchaseSuccess, CancellationToken cancellationToken) =>
        ReceiveGooglePlayReceipt(item, onPurchaseSuccess, cancellationToken);

    /// <summary>
    /// The purchase is posted from the button handler, so nothing is sent to the purchase endpoint
    /// until the player presses OK.
    /// </summary>
    public static void ReceiveGooglePlayReceipt(MarketItemLargeData item, OnPurchaseSuccess onPurchaseSuccess, CancellationToken cancellationToken) =>
        Notice("確認", "GooglePlayの購入処理が入ります。")
            .OnClickOkButton(() => PurchaseGoogleplayProcess("", "", onPurchaseSuccess, cancellationToken)).Open();

    public static void ReceiveAppstoreReceipt(MarketItemLargeData item, OnPurchaseSuccess onPurchaseSuccess, CancellationToken cancellationToken) =>
        Notice("確認", "AppStoreの購入処理が入ります。")
            .OnClickOkButton(() => PurchaseAppstoreProcess("", onPurchaseSuccess, cancellationToken)).Open();

    public static void PurchaseGoogleplayProcess(
        string signedData, string signature, OnPurchaseSuccess onPurchaseSuccess, CancellationToken cancellationToken) =>
        Report(Services.Get<MarketService>().PurchaseGoogleplay(signedData, signature, cancellationToken), onPurchaseSuccess);

    public static void PurchaseAppstoreProcess(string receipt, OnPurchaseSuccess onPurchaseSuccess, CancellationToken cancellationToken) =>
        Report(Services.Get<MarketService>().PurchaseAppstore(receipt, cancellationToken), onPurchaseSuccess);

    public static void OpenOverFlowMessage(string message) => Notice("確認", message).Open();

    public static void PurchaseSuccess(int afterStone, OnPurchaseSuccess onPurchaseSuccess) => onPurchaseSuccess(afterStone);

    /// <summary>
    /// Shared ending for both stores, possible because their calls return the same response type.
    /// </summary>
    static void Report(Operation<MarketPurchaseResponse> purchase, OnPurchaseSuccess onPurchaseSuccess) => purchase.ContinueWith(call =>
    {
        if (!string.IsNullOrEmpty(call.Result.overflowMessage)) OpenOverFlowMessage(call.Result.overflowMessage);
        // Runs with or without an overflow message and is not tied to that popup being closed, so
        // callback code must cope with a popup that is still open.
        PurchaseSuccess(call.Result.afterStone, onPurchaseSuccess);
    });

    /// <summary>
    /// Returns the popup without opening it, so that a caller can attach an OK handler first. Each
    /// caller has to finish with Open, or the player sees nothing.
    /// </summary>
    static GeneralPopup Notice(string title, string message) => Managers.Get<GeneralPopupManager>()
        .Create(GeneralPopupManager.PopupDesign.Circle).SetTitle(title).SetMessage(message).SetButtonSetting(GeneralPopupButtonSetting.OnlyOk);
}
