using System;
using System.Collections.Generic;
using System.Linq;
using Ardun.Util;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>One answer of the server, sorted into the tabs of the window.</summary>
public sealed class MissionWindowData
{
    readonly DateTime madeAt = DateTimeUtil.Now;

    public MissionWindowData(UserMissionListResponse answer) : this(answer.userMissions, answer.missions)
    {
    }

    public MissionWindowData(UserMissionReceiveRewardResponse answer) : this(answer.userMissions, answer.missions)
    {
    }

    public MissionWindowData(UserMissionMultiReceiveRewardResponse answer) : this(answer.userMissions, answer.missions)
    {
    }

    MissionWindowData(List<UserMissionData> userMissions, List<MissionData> missions)
    {
        var rules = new Dictionary<int, MissionData>();
        foreach (var mission in missions) rules[mission.id] = mission;
        var tabs = Enum.GetValues<MissionWindow.TabType>().ToDictionary(tab => tab, _ => new List<UserMissionData>());
        foreach (var userMission in userMissions)
        {
            if (!rules.TryGetValue(userMission.missionId, out var mission))
                throw new InvalidOperationException($"UserMissionId: {userMission.id}, MissionId: {userMission.missionId}が見つかりません");
            tabs[GetTabType(mission.type)].Add(userMission);
        }
        var state = MissionWindowState.Obtain();
        foreach (var (tab, listed) in tabs) tabDatas[tab] = new MissionWindowTabData(tab, listed, rules, state);
    }

    public SortedDictionary<MissionWindow.TabType, MissionWindowTabData> tabDatas { get; } = [];

    public int completedMissionCount => tabDatas.Values.Sum(tab => tab.completedMissionCount);

    static bool IsPlain => FeatureSwitch.HideDailyWeeklyMissionTab.IsEnable();

    public bool HasCompletedMission() => IsPlain ? tabDatas[MissionWindow.TabType.Normal].completedMissionCount > 0 : completedMissionCount > 0;

    /// <summary>A mission has ended since, or an event that brings some has begun.</summary>
    public bool IsOutdated(DateTime now) => tabDatas.Values.Any(tab => tab.userMissions.Exists(mission => mission.limit < now))
        || MasterData.eventmasters.Any(row => row.isMission && row.startAt > madeAt && row.startAt <= now);

    /// <summary>Where something can be received, else where something is to be done soon.</summary>
    public MissionWindow.TabType GetDefaultTabType()
    {
        if (IsPlain) return MissionWindow.TabType.Normal;
        MissionWindow.TabType[] soon = [MissionWindow.TabType.Event, MissionWindow.TabType.Daily, MissionWindow.TabType.Weekly];
        foreach (var tab in soon.Append(MissionWindow.TabType.Normal))
            if (tabDatas[tab].completedMissionCount > 0) return tab;
        foreach (var tab in soon)
            if (tabDatas[tab].missionCount > 0) return tab;
        return MissionWindow.TabType.Normal;
    }

    public List<ProductDataWithAmount> GetRecievedRewardList(ICollection<long> recievedIds) =>
        [.. tabDatas.Values.SelectMany(tab => tab.userMissions).Where(mission => recievedIds.Contains(mission.userMissionData.id)).SelectMany(mission => mission.rewardDatas)];

    static MissionWindow.TabType GetTabType(Mission.Type type) => type switch
    {
        Mission.Type.Normal => MissionWindow.TabType.Normal,
        Mission.Type.Daily => MissionWindow.TabType.Daily,
        Mission.Type.Weekly => MissionWindow.TabType.Weekly,
        Mission.Type.Startup or Mission.Type.Event => MissionWindow.TabType.Event,
        Mission.Type.OrdealNormal or Mission.Type.OrdealBeginner or Mission.Type.OrdealEvent => MissionWindow.TabType.Ordeal,
        _ => throw new ArgumentException("Undefined Mission.Type"),
    };
}
