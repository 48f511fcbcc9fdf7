using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>A team of computer players; its first member leads it. A row of teams.json.</summary>
public sealed class TeamDocument
{
    public int Id { get; set; }
    public int FactionId { get; set; }
    public string Name { get; set; } = "";
    public string Comment { get; set; } = "";
    public bool IsPrivate { get; set; }
    public TeamRequirement.PlayStyle PlayStyle { get; set; }
    public TeamRequirement.ActivityTime ActivityTime { get; set; }
    public TeamSymbolSettingData Symbol { get; set; } = new();
}
