using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>A computer player, ids 1 to 999. A row of bots.json.</summary>
public sealed class BotDocument
{
    public int Id { get; set; }
    public string Name { get; set; } = "";
    public string Comment { get; set; } = "";
    public int FactionId { get; set; }
    public int TeamId { get; set; }
    /// <summary>1 to 10: levels of characters, cards and gear, and how well it decides.</summary>
    public int Strength { get; set; }
    public List<int> CharacterMasterIds { get; set; } = [];
    public UserSymbolSettingData Symbol { get; set; } = new();
}
