using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>What only the enemies of quests have.</summary>
sealed class EnemyPart
{
    public int Wave { get; set; }

    public bool IsReinforcement { get; set; }

    /// <summary>Calls the reinforcements when it is left alone.</summary>
    public bool Calls { get; set; }

    /// <summary>Decisions in one order.</summary>
    public int Actions { get; set; } = 1;

    /// <summary>Rages once, at half its hit points.</summary>
    public bool Rages { get; set; }

    public bool IsRaging { get; set; }

    /// <summary>The announced attack, which it carries out in its next order.</summary>
    public int? Warned { get; set; }

    public int Coins { get; set; }

    public int Souls { get; set; }

    public Battle.DropItemType Drop { get; set; }
}
