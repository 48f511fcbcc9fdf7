using Halvo.Models.Data;

namespace Halvo;

/// <summary>One mission, and whether the player has seen it.</summary>
public sealed class MissionWindowUserMissionData(MissionWindow.TabType tabType, UserMissionData userMissionData, MissionData missionData, bool isNew, MissionWindowState state)
{
    public MissionWindow.TabType tabType { get; } = tabType;

    public UserMissionData userMissionData { get; } = userMissionData;

    public MissionData missionData { get; } = missionData;

    public ProductDataWithAmount rewardData { get; } = missionData.GetRewardProductData();

    public bool isNew { get; private set; } = isNew;

    public bool isCompleted => userMissionData.status == Mission.Status.Completed;

    public void SetRead()
    {
        if (!isNew) return;
        isNew = false;
        state.SetUserMissionId(tabType, userMissionData.id);
    }
}
