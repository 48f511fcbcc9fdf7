using System;

namespace Halvo;

public static class MissionTabTypeExtension
{
    public static string ToDisplayString(this MissionWindow.TabType tabType) => tabType switch
    {
        MissionWindow.TabType.Normal => "通常",
        MissionWindow.TabType.Daily => "デイリー",
        MissionWindow.TabType.Weekly => "週間",
        MissionWindow.TabType.Event => "イベント",
        MissionWindow.TabType.Ordeal => "",
        _ => throw new ArgumentException("Undefined TabType"),
    };
}
