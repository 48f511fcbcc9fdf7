using System;
using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>What the two popups around an account's transfer share.</summary>
static class TransferPopups
{
    static readonly Color Off = new(0.25f, 0.25f, 0.25f, 1);

    /// <summary>Tells the caller only when the player has closed it, not after a transfer.</summary>
    public static GeneralPopup Open<T>(string path, string title, Action onClickCloseButton) where T : PopupCustomContentBase<GeneralPopup>
    {
        var isClosedByPlayer = false;
        return Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.CircleBlack)
            .SetTitle(title)
            .SetCustomContent(Assets.Load<T>(path))
            .SetButtonSetting(GeneralPopupButtonSetting.OnlyTopRightClose)
            .SetSize(new Vector2(1110, 580))
            .SetOffset(new Vector2(0, -14))
            .OnClickCancelButton(() => isClosedByPlayer = true)
            .OnClose(() =>
            {
                if (isClosedByPlayer) onClickCloseButton();
            })
            .Open();
    }

    public static void Tint(Image button, FeatureSwitch feature) => button.Color = feature.IsEnable() ? Color.White : Off;
}
