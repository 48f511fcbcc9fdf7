using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

public sealed partial class BattlePauseMenu
{
    [Layout] public void OnClickCancelButton() => Close();

    [Layout]
    public void OnClickRetryButton() => Ask("確認", "リトライしますか？").OnClickOkButton(() =>
    {
        // What follows moves in the game's time.
        SetPause(false);
        BattleScene.instance?.Retry();
    }).Open();

    /// <summary>The menu makes room for the question and comes back unless the player leaves.</summary>
    [Layout]
    public void OnClickRetireButton()
    {
        if (IsDisposed) return;
        root.Active = false;
        var retires = false;
        Ask("撤退確認", "撤退すると報酬を獲得できません。\n本当に撤退しますか？")
            .OnClickOkButton(() => retires = true)
            .OnClose(() =>
            {
                if (IsDisposed) return;
                if (!retires)
                {
                    root.Active = true;
                    return;
                }
                proceedManager.logic.Retire();
                Close();
            }).Open();
    }

    static GeneralPopup Ask(string title, string message) => ServiceLocator.Current.GetInstance<GeneralPopupManager>()
        .Create(GeneralPopupManager.PopupDesign.Circle).SetTitle(title).SetMessage(message).SetButtonSetting(GeneralPopupButtonSetting.OkAndCancel);
}
