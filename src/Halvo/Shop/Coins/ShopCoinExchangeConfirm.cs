/*
 * Shows one exchange offer with its price and the player's stones, and passes the answer on
 * through two callbacks. Setup must run before the buttons mean anything, and it may run again for
 * another offer, replacing texts, callbacks and picture. The description comes from the list row's
 * Describe, so both places word an offer alike.
 */
using System;
using System.Globalization;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>One large tag and the question whether that is what the player wants.</summary>
public sealed class ShopCoinExchangeConfirm : BaseScript, IUiComponent
{
    readonly PictureSlot picture = new();

    [Layout] Image itemIconImage = null!;
    [Layout] Text itemNameText = null!;
    [Layout] Text itemDescriptionText = null!;
    [Layout] Text needStoneAmountText = null!;
    [Layout] Text havingStoneAmountText = null!;

    Action? onClickOk;
    Action? onClickCancel;

    public void Setup(ExchangeStoneToCoinData item, Action onClickOk, Action onClickCancel)
    {
        (this.onClickOk, this.onClickCancel) = (onClickOk, onClickCancel);
        needStoneAmountText.Value = item.stone.ToString(Const.ThreeDigitComma, CultureInfo.InvariantCulture);
        // Read once: a later change of the player's stones shows only after another Setup.
        havingStoneAmountText.Value = MyUserData.Instance!.stoneHavingAmount.ToString(Const.ThreeDigitComma, CultureInfo.InvariantCulture);
        itemNameText.Value = item.explanation;
        itemDescriptionText.Value = ShopCoinExchangeListItem.Describe(item);
        // Hidden until the load answers, so that the picture of the previous offer does not stand
        // beside the new name. A null sprite leaves it hidden.
        itemIconImage.Enabled = false;
        picture.Load(_ => item.LoadIconAsync(itemIconImage.Object), sprite =>
        {
            itemIconImage.Sprite = sprite;
            itemIconImage.Enabled = sprite != null;
        });
    }

    protected override void OnDestroy()
    {
        picture.Dispose();
        base.OnDestroy();
    }

    [Layout] void OnClickExchangeConfirmOkButton() => onClickOk?.Invoke();

    [Layout] void OnClickExchangeCancelButton() => onClickCancel?.Invoke();
}
