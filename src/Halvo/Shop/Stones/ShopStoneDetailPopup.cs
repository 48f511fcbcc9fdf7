using System.Globalization;
using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>How many of the player's stones were bought, and how many were given.</summary>
public sealed class ShopStoneDetailPopup : PopupCustomContentBase<GeneralPopup>
{
    [Layout] Text purchasedStoneAmountText = null!;
    [Layout] Text giftedStoneAmountText = null!;

    public static GeneralPopup Open(ShopStoneDetailPopupParam param) => Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
        .SetTitle("所持ストーン内訳").SetSize(new Vector2(724, 360)).SetButtonSetting(GeneralPopupButtonSetting.OnlyTopRightClose)
        .SetCustomContent(GeneralPopupManager.GetCustomContentPrefab<ShopStoneDetailPopup>(), param).Open();

    public override void InitWithParam(object popupParam)
    {
        var (purchased, gifted) = (ShopStoneDetailPopupParam)popupParam;
        purchasedStoneAmountText.Value = purchased.ToString(Const.ThreeDigitComma, CultureInfo.InvariantCulture);
        giftedStoneAmountText.Value = gifted.ToString(Const.ThreeDigitComma, CultureInfo.InvariantCulture);
    }
}

public sealed record ShopStoneDetailPopupParam(int purchasedStoneAmount, int giftedStoneAmount);
