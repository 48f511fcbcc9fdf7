using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class TeamState
{
    public const int MaxMembers = 20, MaxSubleaders = 2;

    public int Id { get; set; }
    public int FactionId { get; set; }
    public string Name { get; set; } = "";
    public string Comment { get; set; } = "";
    public bool IsPrivate { get; set; }
    /// <summary>By which others find it.</summary>
    public string Code { get; set; } = "";
    public TeamSymbolSettingData Symbol { get; set; } = new();
    public TeamRequirementData Requirement { get; set; } = new();
    public long? LeaderId { get; set; }
    public List<long> SubleaderIds { get; set; } = [];
    public List<TeamMember> Members { get; set; } = [];

    public List<TeamBond> Bonds { get; set; } = [];

    public bool IsFull => Members.Count >= MaxMembers;

    public bool IsLed(long userId) => LeaderId == userId || SubleaderIds.Contains(userId);
}
