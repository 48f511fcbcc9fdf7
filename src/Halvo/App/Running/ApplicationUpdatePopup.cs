using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>What a popup shows when the program is too old to go on.</summary>
public sealed class ApplicationUpdatePopup : PopupCustomContentBase<GeneralPopup>
{
    const int HelpOnUpdates = 123002;

    Param? sceneParam;

    public static GeneralPopup Open(PopupUtil.OnCloseConfirm? onClose) => Managers.Get<GeneralPopupManager>()
        .Create(Const.PopupTagErrorUpdate, GeneralPopupManager.PopupDesign.CircleBlack)
        .SetTitle("お知らせ")
        .SetCustomContent(GeneralPopupManager.GetCustomContentPrefab<ApplicationUpdatePopup>(), new Param(onClose))
        .SetButtonSetting(GeneralPopupButtonSetting.None)
        .SetSize(new Vector2(800, 375))
        .Open();

    public static void OpenStore() => Browser.Open(Const.googlePlayStoreURL);

    public override void InitWithParam(object param) => sceneParam = param as Param;

    [Layout]
    void OnClickCloseButton()
    {
        sceneParam?.onCloseConfirm?.Invoke(true);
        OpenStore();
        popup.Close();
    }

    [Layout]
    void OnClickHelpButton()
    {
        sceneParam?.onCloseConfirm?.Invoke(false);
        popup.Close();
        OpenHelp(new HelpTopScene.Param(HelpOnUpdates, HelpTopScene.FromSceneType.Top, ""));
    }

    void OpenHelp(HelpTopScene.Param help)
    {
        if (sceneManager.currentMainScene != typeof(HelpTopScene))
        {
            sceneManager.ChangeScene<HelpTopScene>(help);
            return;
        }
        // Help is open already: it is loaded again at the other page, behind the loading shield.
        ShieldObject? wait = null;
        sceneManager.AddOnStartReloadScene(Cover);
        sceneManager.AddOnFinishReloadScene(Uncover);
        sceneManager.ReloadScene(typeof(HelpTopScene), help);

        void Cover()
        {
            sceneManager.RemoveOnStartReloadScene(Cover);
            wait = new ShieldObject(ShieldObject.Type.Loading);
        }

        void Uncover()
        {
            sceneManager.RemoveOnFinishReloadScene(Uncover);
            wait?.Dispose();
        }
    }

    public sealed record Param(PopupUtil.OnCloseConfirm? onCloseConfirm);
}
