/*
 * Adds leadership, size and comment to a team, and keeps a loaded team in step with what the
 * player does. The small methods apply a single change, while UpdateData takes values from a newer
 * record. The subleader list must be filled before the methods that read or change it are called.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class TeamNormalData : TeamMinimumData
{
    public long? leaderUserId { get; set; }
    public List<long> subleaderUserIds { get; set; }
    public int maxSubleaderCount { get; set; }
    public int userNum { get; set; }
    public int maxUserNum { get; set; }
    public string comment { get; set; }

    /// <summary>
    /// A team without a leader has null here, which equals no user id.
    /// </summary>
    public bool GetIsLeader(long userId) => leaderUserId == userId;

    public bool GetIsSubLeader(long userId) => subleaderUserIds.Contains(userId);

    public bool GetIsLeaderOrSubLeader(long userId) => GetIsLeader(userId) || GetIsSubLeader(userId);

    public bool IsMaxSubLeaderCount() => subleaderUserIds.Count == maxSubleaderCount;

    // What a call has changed, without asking for the team again
    public void EditComment(string newComment) => comment = newComment;
    /// <summary>
    /// Touches the leader alone; the subleader list changes through its own two methods.
    /// </summary>
    public void DelegateLeadership(long userId) => leaderUserId = userId;
    public void HireSubleader(long userId) => subleaderUserIds.Add(userId);
    /// <summary>
    /// An id that is not in the list is ignored.
    /// </summary>
    public void FireSubleader(long userId) => subleaderUserIds.Remove(userId);

    /// <summary>Takes over everything that can change.</summary>
    public void UpdateData(TeamNormalData data)
    {
        // The id, faction, name, privacy and team code of this object stay as they are.
        leaderUserId = data.leaderUserId;
        // Both objects hold the same list from here on, so a subleader hired through one appears
        // in the other.
        subleaderUserIds = data.subleaderUserIds;
        maxSubleaderCount = data.maxSubleaderCount;
        userNum = data.userNum;
        maxUserNum = data.maxUserNum;
        comment = data.comment;
        teamSymbolSettingData = data.teamSymbolSettingData;
    }
}

/// <summary>
/// Adds nothing, but lets responses and TeamWithRequirementData name a type of their own.
/// </summary>
public class TeamLargeData : TeamNormalData;

public class TeamWithRequirementData : TeamLargeData
{
    public TeamRequirementData requirement { get; set; }
}
