/*
 * Builds a popup with one OK button whose content sets the coins before an exchange beside the
 * coins after it. Open puts the param to two uses: the OK handler keeps it to reach the scene, and
 * InitWithParam gets it as a plain object and fills the two texts. OK tells the scene to show its
 * list again.
 */
using System.Globalization;
using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>How many coins there were before an exchange, and how many there are now.</summary>
public sealed class ShopCoinExchangeCompletedPopup : PopupCustomContentBase<GeneralPopup>
{
    [Layout] Text beforeCoinAmountText = null!;
    [Layout] Text afterCoinAmountText = null!;

    /// <summary>
    /// The scene in the param may be null, and OK then calls nothing back.
    /// </summary>
    public static GeneralPopup Open(ShopCoinExchangeCompletedPopupParam param) => Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
        .SetTitle("交換完了").SetSize(new Vector2(724, 340)).SetButtonSetting(GeneralPopupButtonSetting.OnlyOk)
        .OnClickOkButton(() => param.shopCoinExchangeScene?.OnClickExchangeCompletedOkButton())
        .SetCustomContent(GeneralPopupManager.GetCustomContentPrefab<ShopCoinExchangeCompletedPopup>(), param).Open();

    public override void InitWithParam(object popupParam)
    {
        // The cast throws on anything but this popup's own param. The scene is dropped here
        // because only the OK handler needs it.
        var (_, before, after) = (ShopCoinExchangeCompletedPopupParam)popupParam;
        beforeCoinAmountText.Value = before.ToString(Const.ThreeDigitComma, CultureInfo.InvariantCulture);
        afterCoinAmountText.Value = after.ToString(Const.ThreeDigitComma, CultureInfo.InvariantCulture);
    }
}

/// <param name="shopCoinExchangeScene">Shows its list again after OK.</param>
public sealed record ShopCoinExchangeCompletedPopupParam(ShopCoinScene? shopCoinExchangeScene, int beforeCoin, int afterCoin);
