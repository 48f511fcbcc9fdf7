using System.Numerics;
using Ardun.Practices.ServiceLocation;

namespace Halvo;

/// <summary>Where nobody answers mails: the page that helps, and the folder with log and saved game.</summary>
public sealed class SupportWays : PopupCustomContentBase<GeneralPopup>
{
    const int HelpWhenItFails = 123002;

    /// <param name="sceneManager">Opens the help.</param>
    /// <param name="isAtTitle">The way back from the help leads there.</param>
    public static void Open(SceneManager sceneManager, bool isAtTitle)
    {
        var from = isAtTitle ? HelpTopScene.FromSceneType.Top : HelpTopScene.FromSceneType.Default;
        Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
            .SetTitle("お問い合わせ").SetCustomContent(GeneralPopupManager.GetCustomContentPrefab<SupportWays>())
            .SetButtonSetting(GeneralPopupButtonSetting.OkAndTopRightClose).SetOkButtonText("ヘルプへ").SetSize(new Vector2(940, 390))
            .OnClickOkButton(() => sceneManager.ChangeScene<HelpTopScene>(new HelpTopScene.Param(HelpWhenItFails, from, "")))
            .Open();
    }
}
