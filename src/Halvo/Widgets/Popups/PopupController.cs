/*
 * Runs the animations of PopupCommonEffect under the clear shield, which is displayed at the call
 * and hidden when the animation completes. The shade's object is switched on before the opening
 * and off only after the closing, so its fades can be seen.
 */
using System;
using Engine;

namespace Halvo;

/// <summary>Opens and closes the body of a popup while nothing can be touched, and calls back.</summary>
public class PopupController : BaseScript
{
    [Layout] PopupCommonEffect popupEffect = null!;

    [Ardun.Practices.ServiceLocation.Inject] HalvoShield shield = null!;

    Image? Shade => popupEffect.popupShield;

    public void OpenPopup(Action? callback = null)
    {
        shield.clearShield.Display();
        ShowShade(true);
        popupEffect.Open().OnComplete(() =>
        {
            shield.clearShield.Hide();
            callback?.Invoke();
        });
    }

    public void ClosePopup(Action? callback = null)
    {
        shield.clearShield.Display();
        popupEffect.Close().OnComplete(() =>
        {
            ShowShade(false);
            try
            {
                callback?.Invoke();
            }
            finally
            {
                // Comes after the callback, which thus still runs under the shield, and happens
                // even if it throws. On opening, the shield goes before the callback.
                shield.clearShield.Hide();
            }
        });
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        ShowShade(false);
    }

    void ShowShade(bool shown)
    {
        if (Shade != null) Shade.Object.Active = shown;
    }
}
