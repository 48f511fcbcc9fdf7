using System;
using System.Globalization;
using Engine;

namespace Halvo;

/// <summary>A tab with the number of missions that can be received there, or a mark for new ones.</summary>
public sealed class MissionTabButton : BaseScript, IUiComponent
{
    const int MostShown = 99;
    const float Edges = 16;

    [Layout] TabButton button = null!;
    [Layout] UiRect completedCountRoot = null!;
    [Layout] Text completedCountText = null!;
    [Layout] SceneObject hasNewMissionRoot = null!;

    MissionWindow? window;
    float minWidth;

    [Layout] public MissionWindow.TabType tabType { get; private set; }

    public void Setup(MissionWindow window)
    {
        this.window = window;
        button.text = tabType.ToDisplayString();
        Object.Active = !FeatureSwitch.HideDailyWeeklyMissionTab.IsEnable();
    }

    public void SetTabType(MissionWindow.TabType selected) => button.SetHighlighted(selected == tabType);

    public void SetNotification(int completedMissionCount, bool hasNewMission)
    {
        completedCountRoot.Object.Active = completedMissionCount > 0;
        completedCountText.Value = completedMissionCount > MostShown ? MostShown + "+" : completedMissionCount.ToString(CultureInfo.InvariantCulture);
        completedCountRoot.Width = MathF.Max(minWidth, completedCountText.PreferredWidth + Edges);
        hasNewMissionRoot.Active = completedMissionCount == 0 && hasNewMission;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        minWidth = completedCountRoot.Width;
        completedCountRoot.Object.Active = hasNewMissionRoot.Active = false;
    }

    [Layout] void OnClickTabButton() => window?.SetTabType(tabType);
}
