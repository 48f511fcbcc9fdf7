using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>The player tells his name.</summary>
public sealed partial class TutorialManager
{
    const string RegistrationTitle = "プレイヤー登録";

    static readonly System.Numerics.Vector2 registrationSize = new(806, 400);

    [Layout] GeneralTextInputPopup userNameInputPopupTemplate = null!;

    static GeneralPopupManager Popups => ServiceLocator.Current.GetInstance<GeneralPopupManager>();

    /// <summary>There is no way past it.</summary>
    public void OpenUserNameInputPopup(string userName)
    {
        var popup = Popups.Create(GeneralPopupManager.PopupDesign.Circle).SetTitle(RegistrationTitle);
        popup.SetCustomContent(userNameInputPopupTemplate, new GeneralTextInputPopup.GeneralTextInputPopupParam(userName))
            .SetButtonSetting(GeneralPopupButtonSetting.OnlyOk).SetSize(registrationSize).SetOkButtonText("登録")
            .OnClickOkButton(() => OnComfirmUsername(((GeneralTextInputPopup)popup.GetCustomContent()!).GetCurrentText()))
            .OnTryClose(static () => false).Open();
    }

    public void OnComfirmUsername(string username)
    {
        var isAnswered = false;
        var screen = ServiceLocator.Current.GetInstance<SceneManager>().currentMainScene;
        Popups.Create(GeneralPopupManager.PopupDesign.Circle).SetTitle(RegistrationTitle)
            .SetMessage($"ユーザ名は\n{Markup.Escape(username)}\nでよろしいですか ?")
            .SetButtonSetting(GeneralPopupButtonSetting.OkAndCancel).SetSize(registrationSize)
            .OnClickOkButton(() =>
            {
                isAnswered = true;
                SkipToLoginBonus(username);
            })
            .OnClickCancelButton(() =>
            {
                isAnswered = true;
                OpenUserNameInputPopup(username);
            })
            .OnClose(() =>
            {
                // A popup that went with its screen asks no further.
                if (!isAnswered && ServiceLocator.Current.GetInstance<SceneManager>().currentMainScene == screen) OpenUserNameInputPopup(username);
            }).Open();
    }
}
