using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>How far a quest battle has come.</summary>
sealed class QuestRun
{
    public const int OrderSeconds = 60;

    public int QuestId { get; set; }

    public long UserId { get; set; }

    public StoryKind Kind { get; set; }

    public int ScenarioId { get; set; }

    /// <summary>From 1.</summary>
    public int Wave { get; set; } = 1;

    /// <summary>The boards of the waves.</summary>
    public List<int> Waves { get; set; } = [];

    public Battle.WinningRequirementType Requirement { get; set; } = Battle.WinningRequirementType.KnockOutAll;

    public int? GaugeHeldUntilWave { get; set; }

    /// <summary>Its enemies choose badly.</summary>
    public bool IsEasy { get; set; }

    /// <summary>The last blows are left to the player.</summary>
    public bool IsPlayersFight { get; set; }

    /// <summary>The last turn in which he struck somebody or came nearer. Everybody gets the first one to look around.</summary>
    public int PlayedTurn { get; set; } = 1;

    /// <summary>How many steps he has been from the last one at least, since he struck.</summary>
    public int Nearest { get; set; } = int.MaxValue;

    /// <summary>Seconds of the player's order, as the client has told.</summary>
    public int Elapsed { get; set; }

    public bool? IsCleared { get; set; }

    /// <summary>What the winner got.</summary>
    public PveInfoResultResponse? Result { get; set; }
}
