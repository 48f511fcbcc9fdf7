using System;

namespace Halvo;

public sealed class OrdealPopupScene : SceneRoot
{
    public enum DisplayType { List = 0, Progress = 1 }

    /// <summary>A window with nothing to tell must not open by itself.</summary>
    public static bool ShowsProgress => false;

    public static void Open(SceneManager sceneManager, DisplayType displayType, Action? onClosed, int legacyMissionCompleteCount, object? missionInfo) =>
        PopupUtil.ShowAlert("ミッション", $"達成したミッション：{legacyMissionCompleteCount}\n受け取り窓口は、ただいま準備中です。").OnClose(() => onClosed?.Invoke());
}
