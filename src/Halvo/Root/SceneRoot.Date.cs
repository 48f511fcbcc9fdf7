using System;
using Ardun.Util;

namespace Halvo;

public abstract partial class SceneRoot
{
    /// <summary>
    /// Sends the player home when the game's day has changed since the last check. Top screens ask this when they start
    /// and do nothing more if it is true.
    /// </summary>
    public virtual bool CheckChangingDate()
    {
        if (!TutorialUtil.GetIsCleared(TutorialUtil.StartupComplete)) return false;
        var root = BaseScene.instance!;
        var now = DateTimeUtil.Now;
        var hasChanged = IsNewGameDay(root.lastSceneChangedDateTime, now);
        root.lastSceneChangedDateTime = now;
        if (hasChanged)
        {
            PopupUtil.ShowAlert("お知らせ", "日付が変わりました。\nマイページに戻ります。").OnClose(() => sceneManager.ChangeScene<MyPageScene>());
        }
        return hasChanged;
    }

    /// <summary>The first moment at or after five in the morning that belongs to another day than the last check; a first check finds no change.</summary>
    internal static bool IsNewGameDay(DateTime last, DateTime now)
    {
        var hour = Const.changeDayDateTime.Hour;
        if (last == DateTime.MinValue || last >= now || now.Hour < hour) return false;
        return last.Date < now.Date || last.Day == now.Day && last.Hour < hour;
    }
}
