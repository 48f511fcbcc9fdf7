using System.Globalization;
using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>How many stones there were before a purchase, and how many there are now.</summary>
public sealed class ShopStonePurchaseCompletedPopup : PopupCustomContentBase<GeneralPopup>
{
    [Layout] Text beforeStoneAmountText = null!;
    [Layout] Text afterStoneAmountText = null!;

    public static GeneralPopup Open(ShopStonePurchaseCompletedPopupParam param) => Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
        .SetTitle("購入完了").SetSize(new Vector2(724, 340)).SetButtonSetting(GeneralPopupButtonSetting.OnlyOk)
        .SetCustomContent(GeneralPopupManager.GetCustomContentPrefab<ShopStonePurchaseCompletedPopup>(), param).Open();

    public override void InitWithParam(object popupParam)
    {
        var (before, after) = (ShopStonePurchaseCompletedPopupParam)popupParam;
        beforeStoneAmountText.Value = before.ToString(Const.ThreeDigitComma, CultureInfo.InvariantCulture);
        afterStoneAmountText.Value = after.ToString(Const.ThreeDigitComma, CultureInfo.InvariantCulture);
    }
}

public sealed record ShopStonePurchaseCompletedPopupParam(int beforeStone, int afterStone);
