using System;
using System.Collections.Generic;
using System.Linq;
using Ardun.Data;
using Ardun.Practices.ServiceLocation;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Which missions the player has seen, kept over restarts.</summary>
public sealed class MissionWindowState : HalvoStateBase
{
    const string Key = "default";

    public List<long> readNormalUserMissionIds { get; set; } = [];

    public List<long> readDailyUserMissionIds { get; set; } = [];

    public List<long> readWeeklyUserMissionIds { get; set; } = [];

    public List<long> readEventUserMissonIds { get; set; } = [];

    public long readUserMissionMaxId => new[] { readNormalUserMissionIds, readDailyUserMissionIds, readWeeklyUserMissionIds, readEventUserMissonIds }.Max(ids => ids.DefaultIfEmpty().Max());

    public static MissionWindowState Obtain()
    {
        var scenes = Managers.Get<SceneManager>();
        if (scenes.IsStateRegistered<MissionWindowState>()) return scenes.GetState<MissionWindowState>();
        var state = RestoreOrNull<MissionWindowState>(Key, "ミッションの既読情報を読み込めませんでした") ?? new MissionWindowState();
        scenes.RegisterState(state);
        return state;
    }

    /// <summary>The list itself; ordeals have none, so they are always new.</summary>
    public List<long> GetReadUserMissionIds(MissionWindow.TabType tabType) => tabType switch
    {
        MissionWindow.TabType.Normal => readNormalUserMissionIds,
        MissionWindow.TabType.Daily => readDailyUserMissionIds,
        MissionWindow.TabType.Weekly => readWeeklyUserMissionIds,
        MissionWindow.TabType.Event => readEventUserMissonIds,
        MissionWindow.TabType.Ordeal => [],
        _ => throw new ArgumentException("Undefined TabType."),
    };

    public void SetUserMissionId(MissionWindow.TabType tabType, long userMissionId)
    {
        var ids = GetReadUserMissionIds(tabType);
        if (ids.Contains(userMissionId)) return;
        ids.Add(userMissionId);
        if (tabType != MissionWindow.TabType.Ordeal) Save();
    }

    /// <summary>Forgets what is no longer listed; an empty list forgets nothing.</summary>
    public void RemoveNotDisplayData(MissionWindow.TabType tabType, List<UserMissionData> userMissions)
    {
        if (userMissions.Count > 0) GetReadUserMissionIds(tabType).RemoveAll(id => !userMissions.Exists(mission => mission.id == id));
    }

    public override IResumable Resume() => this;

    public override void Dispose()
    {
    }
}
