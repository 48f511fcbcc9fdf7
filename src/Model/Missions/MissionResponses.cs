/*
 * Answers to mission requests. The ordinary ones carry two lists, where UserMissionData.missionId
 * refers to MissionData.id; the ordeal ones need one list, as OrdealUserMissionData holds its
 * mission itself.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class UserMissionListResponse
{
    public List<MissionData> missions { get; set; }
    public List<UserMissionData> userMissions { get; set; }
}

public class UserMissionReceiveRewardResponse
{
    public List<MissionData> missions { get; set; }
    public List<UserMissionData> userMissions { get; set; }
    public Product.WarnType warnType { get; set; }
}

public class UserMissionMultiReceiveRewardResponse
{
    public List<MissionData> missions { get; set; }
    public List<UserMissionData> userMissions { get; set; }
    /// <summary>
    /// These are long like UserMissionData.id, not int like the ids of MissionData.
    /// </summary>
    public List<long> receivedUserMissionIds { get; set; }
    /// <summary>
    /// A list, where the answer for a single reward has one value.
    /// </summary>
    public List<Product.WarnType> warnTypes { get; set; }
}

public class OrdealMissionInfoResponse
{
    public List<OrdealUserMissionData> missions { get; set; }
    public int replaceableCount { get; set; }
}

public class OrdealMissionReplaceResponse
{
    public List<OrdealUserMissionData> missions { get; set; }
    public int replaceableCount { get; set; }
}
