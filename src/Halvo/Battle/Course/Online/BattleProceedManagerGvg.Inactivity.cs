using System;
using System.Globalization;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Who does nothing in an arena battle is warned, then the computer plays for him.</summary>
public sealed partial class BattleProceedManagerGvg
{

    /// <summary>However long the program itself was held up.</summary>
    const double LongestFrame = 1;

    GeneralPopup? _popup;
    bool _isWatching;

    /// <summary>By the real clock; seconds in which the player could have done something, since his last touch.</summary>
    double _watchedAt, _idle;

    void StartWatching() => (_isWatching, _watchedAt, _idle) = (true, Time.Real, 0);

    void WatchPlayer()
    {
        if (!_isWatching || _popup != null || !_gvgLogic.isArena) return;
        if (_gvgLogic.isSettled)
        {
            StopWatching();
            return;
        }
        var (now, passed) = (Time.Real, Time.Real - _watchedAt);
        if (BaseScene.instance!.tapEffectManager.lastTapTime >= _watchedAt) _idle = 0;
        else if (_gvgLogic.IsInMyOrderTime() && _gvgLogic.myCharacter!.IsActive()) _idle += Math.Min(passed, LongestFrame);
        _watchedAt = now;
        var isPunished = _idle >= MasterData.Constant.GetConstant("battle_leave_penalty_second");
        if (isPunished)
        {
            ShowNoControlPopup();
            _gvgLogic.ReportNoControl();
            Preferences.Set(PlayerPrefsKey.NO_CONTROL_PENALTY_BATTLE_ID, _gvgLogic.battleId.ToString(CultureInfo.InvariantCulture));
            Preferences.Save();
        }
        master.overlay.SetNoControlWarningVisible(!isPunished && _gvgLogic.IsInMyOrderTime() && _idle >= MasterData.Constant.GetConstant("battle_leave_warning_second"));
    }

    void ShowNoControlPopup() => _popup = Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
        .SetTitle("警告").SetMessage("一定期間操作されなかったため、\nAI操作に切り替わりました。\nこのバトルでは報酬は受け取れません。")
        .AddMessageSpace(14).AddMessage("決着がつくまで、このままお待ちください。")
        .SetButtonSetting(GeneralPopupButtonSetting.None).SetBackKeyDisable(true).Open();

    void StopWatching()
    {
        _isWatching = false;
        master.overlay.SetNoControlWarningVisible(false);
        _popup?.Close();
        _popup = null;
    }
}
