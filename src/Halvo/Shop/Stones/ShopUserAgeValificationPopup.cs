using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Service;
using AgeAuthType = Halvo.Models.Data.Shop.AgeAuthType;

namespace Halvo;

/// <summary>Asks how old the player is: that limits what he can spend in a month.</summary>
public sealed class ShopUserAgeValificationPopup : PopupCustomContentBase<GeneralPopup>
{
    [Layout] Text descriptionText = null!;
    [Layout] List<Text> userAgeRangeTexts = [];
    [Layout] List<Text> limitTexts = [];

    ShopUserAgeValificationPopupParam param = null!;
    AgeAuthType? accepted;

    public static GeneralPopup Open(ShopUserAgeValificationPopupParam param) => Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
        .SetTitle("年齢確認").SetCustomContent(GeneralPopupManager.GetCustomContentPrefab<ShopUserAgeValificationPopup>(), param)
        .SetSize(new Vector2(724, 514)).SetOffset(new Vector2(0, -17)).SetButtonSetting(GeneralPopupButtonSetting.OnlyTopRightClose).Open();

    public override void InitWithParam(object popupParam)
    {
        param = (ShopUserAgeValificationPopupParam)popupParam;
        popup.OnClose(() =>
        {
            if (accepted is { } type) param.onClickUserAgeRangeButton?.Invoke(type);
            else param.onCancel();
        });
        descriptionText.Value = "本アプリでは、お客様の年齢により、\n有料コンテンツのご購入に\n金額の制限を設けています。";
        foreach (var (i, type) in Enum.GetValues<AgeAuthType>().Index())
        {
            userAgeRangeTexts[i].Value = type.GetButtonLabelString();
            limitTexts[i].Value = type.GetPayingMoneyLimitString();
        }
    }

    [Layout]
    void OnClickUserAgeRangeButton(int type) => Services.Get<ShopService>().UpdateAgeAuth((AgeAuthType)type).OnCompleted(call =>
    {
        if (!call.Success || this.IsGone()) return;
        accepted = (AgeAuthType)type;
        popup.Close();
    });
}

/// <param name="onClickUserAgeRangeButton">The server has taken the answer.</param>
/// <param name="onCancel">Closed without an answer.</param>
public sealed record ShopUserAgeValificationPopupParam(Action<AgeAuthType>? onClickUserAgeRangeButton, Action onCancel);
