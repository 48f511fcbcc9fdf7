/*
 * Opens a round popup with the picture of the character received today and sizes it to fit. Open
 * passes the param along, and InitWithParam must store it before InitAsync reads it to load the
 * picture. InitAsync reports through onComplete whether the picture could be shown. Closing the
 * popup, also after a failed load, runs param.onClose, so the caller goes on in both cases.
 */
using System;
using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>The picture of a character that somebody has just been given.</summary>
public sealed class LoginBonusCharacterPopup : PopupCustomContentBase<GeneralPopup>
{
    const float Border = 32;

    [Layout] Image characterPopupImage = null!;

    LoginBonusCharacterPopupParam? popupParam;

    public static void Open(LoginBonusCharacterPopupParam param) => Managers.Get<GeneralPopupManager>()
        .Create(GeneralPopupManager.PopupDesign.Circle)
        .HideTitle().SetOffsetY(10).SetButtonSetting(GeneralPopupButtonSetting.OnlyOk)
        .SetCustomContent(GeneralPopupManager.GetCustomContentPrefab<LoginBonusCharacterPopup>(), param)
        .OnClose(() => param.onClose?.Invoke())
        .Open();

    public override void InitWithParam(object popupParam) => this.popupParam = (LoginBonusCharacterPopupParam)popupParam;

    public override void InitAsync(Action<bool> onComplete)
    {
        var bonus = popupParam!.loginBonusItemData;
        bonus.loginBonusData.LoadPopupAsync(Object, bonus.currentReward!.productNumber).OnCompleted(load =>
        {
            if (load is not { Success: true, Result: { } picture })
            {
                Debug.LogError("ABの参照に失敗しました");
                onComplete(false);
                // The presentation goes on without the picture.
                popup.Close();
                return;
            }
            characterPopupImage.ReplaceSprite(picture.AssetObject);
            characterPopupImage.SetNativeSize();
            // This needs the native size set just before; a 400 by 300 picture gives a 432 by 332
            // popup.
            popup.SetSize(characterPopupImage.Rect.Size + new Vector2(Border));
            onComplete(true);
        });
    }
}
