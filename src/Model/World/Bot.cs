using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Models.World;

/// <summary>A player that the computer plays.</summary>
public class Bot
{
    public int id { get; set; }
    public string name { get; set; }
    public string comment { get; set; }
    public int factionId { get; set; }
    public int teamId { get; set; }
    /// <summary>1 to 10.</summary>
    public int strength { get; set; }
    public UserSymbolSettingData symbol { get; set; }
    /// <summary>Of different jobs; the first is its favourite.</summary>
    public List<BotCharacter> characters { get; set; }
}

public class BotCharacter
{
    public int characterMasterId { get; set; }
    /// <summary>Eight, the exclusive one first.</summary>
    public List<int> skillIds { get; set; }
}

public class BotTeam
{
    public int id { get; set; }
    public string name { get; set; }
    public string comment { get; set; }
    public int factionId { get; set; }
    public bool isPrivate { get; set; }
    public TeamRequirementData requirement { get; set; }
    public TeamSymbolSettingData symbol { get; set; }
}

/// <summary>Something that bots say.</summary>
public class WorldLine
{
    public WorldLineKind kind { get; set; }
    /// <summary>Null: any faction.</summary>
    public int? factionId { get; set; }
    /// <summary>When it fits.</summary>
    public Occasion occasion { get; set; }
    public string text { get; set; }
}

public enum WorldLineKind
{
    FactionChat = 1, TeamChat = 2, ExecutiveChat = 3, Answer = 4, MailAnswer = 5, Announcement = 6, CommandTitle = 7, CommandText = 8, MailGreeting = 9
}
