using System;
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Everything a player owns and has done, one document in the saved game. What can be derived is not in it.</summary>
sealed class Player
{
    public long Id { get; set; }
    public string UserCode { get; set; } = "";
    public string Name { get; set; } = "";
    public string Comment { get; set; } = "";
    public int FactionId { get; set; }
    public UserSymbolSettingData Symbol { get; set; } = new();
    public DateTime CreatedAt { get; set; }
    public DateTime LastAccessedAt { get; set; }
    public int TutorialProgress { get; set; }

    public Purse Purse { get; set; } = new();
    public List<Fighter> Characters { get; set; } = [];
    public List<Card> Cards { get; set; } = [];
    public List<Gear> Gear { get; set; } = [];
    /// <summary>Amounts by master id.</summary>
    public Dictionary<int, int> Items { get; set; } = [];
    public Dictionary<int, int> Souls { get; set; } = [];
    public Dictionary<int, DateTime> Symbols { get; set; } = [];

    public Record Record { get; set; } = new();
    public Dictionary<int, DrawCount> Draws { get; set; } = [];
    public Dictionary<int, LoginSeries> LoginBonuses { get; set; } = [];
    public List<MissionState> Missions { get; set; } = [];
    public List<MissionState> Ordeals { get; set; } = [];
    public StoryProgress Stories { get; set; } = new();
    public List<Friendship> Friends { get; set; } = [];
    public Settings Settings { get; set; } = new();
    public Ranks Ranks { get; set; } = new();

    /// <summary>The last quest battle, 0 before the first; it may be over.</summary>
    public long Quest { get; set; }

    /// <summary>The last battle against other players.</summary>
    public long OnlineBattle { get; set; }

    /// <summary>Rubies given to leaders, by person.</summary>
    public Dictionary<int, int> Tributes { get; set; } = [];
}
