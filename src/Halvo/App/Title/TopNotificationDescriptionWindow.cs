using System;
using Engine;

namespace Halvo;

/// <summary>Explains notifications before the system asks for them the first time.</summary>
public sealed class TopNotificationDescriptionWindow : SceneRoot
{
    [Layout] PopupCommonEffect popupEffect = null!;
    [Layout] Text message = null!;

    Param? param;

    public override void InitWithParam(object sceneParam)
    {
        param = sceneParam as Param;
        message.Value = "プッシュ通知は<color=\"#EB185AFF\">お得情報</color>や\n<color=\"#EB185AFF\">ゲーム内イベント</color>をお届けします。";
        popupEffect.Open();
    }

    /// <summary>Not before it knows whom to tell of its closing.</summary>
    public override bool TryClose()
    {
        if (popupEffect.isOpen) Close();
        return true;
    }

    [Layout] void OnClickOkButton() => Close();

    void Close()
    {
        popupEffect.Hide();
        sceneManager.RemoveScene<TopNotificationDescriptionWindow>();
        param?.onClose?.Invoke();
    }

    public sealed record Param(Action? onClose);
}
