using System.Collections.Generic;
using Engine;

namespace Halvo;

public sealed class MissionTabManager : BaseScript, IUiComponent
{
    [Layout] List<MissionTabButton> tabButtons = [];

    public void Setup(MissionWindow window)
    {
        foreach (var button in tabButtons) button.Setup(window);
    }

    public void SetTabType(MissionWindow.TabType tabType)
    {
        foreach (var button in tabButtons) button.SetTabType(tabType);
    }

    public void SetNotification(MissionWindow.TabType tabType, int completedMissionCount, bool hasNewMission)
    {
        foreach (var button in tabButtons)
            if (button.tabType == tabType) button.SetNotification(completedMissionCount, hasNewMission);
    }
}
