using System;
using System.Globalization;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Who does nothing in an arena battle is warned, then the computer plays for him.</summary>
public sealed partial class BattleProceedManagerGvg
{
    const string PenaltyKey = "hvo_no_control_penalty_battle_id";

    GeneralPopup? _popup;

    /// <summary>By the real clock; far ahead while nobody watches.</summary>
    double _tapWatchStartTime = double.MaxValue;

    void WatchPlayer()
    {
        if (_popup != null || !_gvgLogic.isArena || _gvgLogic.isSettled) return;
        var idle = Time.Real - Math.Max(BaseScene.instance!.tapEffectManager.lastTapTime, _tapWatchStartTime);
        var isPunished = idle >= MasterData.Constant.GetConstant("battle_leave_penalty_second");
        if (isPunished)
        {
            ShowNoControlPopup();
            _gvgLogic.ReportNoControl();
            Preferences.Set(PenaltyKey, _gvgLogic.battleId.ToString(CultureInfo.InvariantCulture));
            Preferences.Save();
        }
        master.overlay.SetNoControlWarningVisible(!isPunished && idle >= MasterData.Constant.GetConstant("battle_leave_warning_second"));
    }

    void ShowNoControlPopup() => _popup = ServiceLocator.Current.GetInstance<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
        .SetTitle("警告").SetMessage("一定期間操作されなかったため、\nAI操作に切り替わりました。\nこのバトルでは報酬は受け取れません。")
        .SetButtonSetting(GeneralPopupButtonSetting.None).SetBackKeyDisable(true).Open();

    void StopWatching()
    {
        _tapWatchStartTime = double.MaxValue;
        _popup?.Close();
        _popup = null;
    }
}
