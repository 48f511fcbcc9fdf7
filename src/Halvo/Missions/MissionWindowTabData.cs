using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The missions of one tab.</summary>
public sealed class MissionWindowTabData
{
    public MissionWindowTabData(MissionWindow.TabType tabType, List<UserMissionData> userMissions, Dictionary<int, MissionData> missions, MissionWindowState state)
    {
        this.tabType = tabType;
        state.RemoveNotDisplayData(tabType, userMissions);
        var seen = state.GetReadUserMissionIds(tabType);
        this.userMissions =
        [
            .. userMissions.OrderByDescending(mission => mission.status == Mission.Status.Completed).ThenByDescending(mission => mission.startAt)
                .ThenBy(mission => missions[mission.missionId].sortOrder)
                .Select(mission => new MissionWindowUserMissionData(tabType, mission, missions[mission.missionId], !seen.Contains(mission.id), state)),
        ];
    }

    public MissionWindow.TabType tabType { get; }

    public List<MissionWindowUserMissionData> userMissions { get; }

    public int missionCount => userMissions.Count;

    public int completedMissionCount => userMissions.Count(mission => mission.isCompleted);

    public bool hasNew => userMissions.Exists(mission => mission.isNew);
}
