using System;
using System.Globalization;
using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>Says that something costs more stones than there are, and offers to buy some.</summary>
public sealed class StoneShortageCommonPopup : PopupCustomContentBase<GeneralPopup>
{
    [Layout] Text needStoneAmountText = null!;
    [Layout] Text havingStoneAmountText = null!;

    /// <param name="onComplete">Runs once, when this popup and the purchase that may follow are over.</param>
    public static void Open(int havingStoneAmount, int needStoneAmount, Action? onComplete = null)
    {
        var isOk = false;
        Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
            .SetTitle("ストーンが足りません")
            .SetSize(new Vector2(724, 400))
            .SetCustomContent(Assets.Load<StoneShortageCommonPopup>(Const.stoneShortageCommonPopupContentPath), new StoneShortageCommonPopupParam(havingStoneAmount, needStoneAmount))
            .SetButtonSetting(GeneralPopupButtonSetting.OkAndCancel)
            .SetOkButtonText("購入する")
            .OnClickOkButton(() => isOk = true)
            .OnClose(() =>
            {
                if (isOk) PurchaseStonePopupScene.Open(Managers.Get<SceneManager>(), onComplete);
                else onComplete?.Invoke();
            })
            .Open();
    }

    public override void InitWithParam(object popupParam)
    {
        base.InitWithParam(popupParam);
        var (having, need) = (StoneShortageCommonPopupParam)popupParam;
        needStoneAmountText.Value = need.ToString(CultureInfo.InvariantCulture);
        havingStoneAmountText.Value = having.ToString(CultureInfo.InvariantCulture);
    }
}
