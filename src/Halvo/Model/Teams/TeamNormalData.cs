/*
 * Plain team data in a chain of types, so that a TeamWithRequirementData can be passed wherever a
 * TeamLargeData, TeamNormalData or TeamMinimumData is expected.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public partial class TeamNormalData : TeamMinimumData
{
    /// <summary>
    /// Null when no leader is given.
    /// </summary>
    public long? leaderUserId { get; set; }
    public List<long> subleaderUserIds { get; set; }
    public int maxSubleaderCount { get; set; }
    public int userNum { get; set; }
    public int maxUserNum { get; set; }
    public string comment { get; set; }
}

public class TeamLargeData : TeamNormalData;

public class TeamWithRequirementData : TeamLargeData
{
    public TeamRequirementData requirement { get; set; }
}
