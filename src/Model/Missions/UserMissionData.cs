/*
 * A user's state in a mission. The ordinary form names its mission by missionId; the ordeal form
 * derives from it, adds a slot and embeds the MissionData.
 */
using System;
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class UserMissionData : IdentifiableLong
{
    public long id { get; set; }
    public long userId { get; set; }
    public int missionId { get; set; }
    public Mission.Status status { get; set; }
    public int progress { get; set; }
    public DateTime? missionExpiresAt { get; set; }
    public DateTime? rewardExpiresAt { get; set; }
    public DateTime startAt { get; set; }
}

public class OrdealUserMissionData : UserMissionData
{
    public int slot { get; set; }
    public int slotSequenceNumber { get; set; }
    public bool isNew { get; set; }
    public Mission.ProgressStatus progressStatus { get; set; }
    public Mission.OrdealBonusType bonusType { get; set; }
    public MissionData mission { get; set; }
    public int? eventId { get; set; }
}

public class OrdealMissionInfoData : OrdealMissionInfo
{
    public List<OrdealUserMissionData> missions { get; set; }

    /// <summary>
    /// Keeps the given list itself, not a copy, so later changes by the caller show through
    /// missions, which is null until set.
    /// </summary>
    public void SetData(List<OrdealUserMissionData> list) => missions = list;
}
