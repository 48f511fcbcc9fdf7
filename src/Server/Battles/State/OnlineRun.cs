using System;
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>What only battles between players have: a clock, two rooms, and people who come and go.</summary>
sealed class OnlineRun
{
    public const int FinalTurn = 5;

    public bool IsArena { get; set; }

    /// <summary>The opponents are stronger, and a win counts more.</summary>
    public bool IsChallenge { get; set; }

    public int StageBackgroundId { get; set; }

    public int WarId { get; set; }

    /// <summary>The order in which the left room plays.</summary>
    public Battle.OrderSequence LeftOrder { get; set; }

    public int LeftFactionId { get; set; }

    public int RightFactionId { get; set; }

    public DateTime BeganAt { get; set; }

    /// <summary>Until when start cells can be chosen; null before everybody has loaded.</summary>
    public DateTime? PlacesUntil { get; set; }

    public DateTime OrderStart { get; set; }

    public DateTime OrderEnd { get; set; }

    /// <summary>The order is over on the server; the players still watch it.</summary>
    public bool IsShowing { get; set; }

    public DateTime? ReserveStart { get; set; }

    public DateTime? ReserveEnd { get; set; }

    public OrderCleanupInfoData? Cleanup { get; set; }

    /// <summary>Those who were knocked out and may be replaced now.</summary>
    public List<long> Fallen { get; set; } = [];

    /// <summary>Players whose screen has shown everything of the order.</summary>
    public List<long> Watched { get; set; } = [];

    /// <summary>Fighters of the computer that have done what they can in this order.</summary>
    public List<long> Rested { get; set; } = [];

    /// <summary>Whom a player has his eye on while he chooses a successor.</summary>
    public Dictionary<long, long> Choices { get; set; } = [];

    /// <summary>Players who left the fight to the computer: they are not rewarded.</summary>
    public List<long> Deserters { get; set; } = [];

    /// <summary>What happens by itself.</summary>
    public List<BoutStep> Steps { get; set; } = [];

    /// <summary>A developer has decided it: the result of the first side.</summary>
    public Battle.ResultType? Decided { get; set; }

    /// <summary>It could not be fought to its end: it costs nothing.</summary>
    public bool IsVoid { get; set; }

    public DateTime LastSeen { get; set; }

    public DateTime? ClosedAt { get; set; }

    /// <summary>Answers for the players, as long as they have not read them.</summary>
    public Dictionary<long, BattlePostInfoResponse> Results { get; set; } = [];

    public Dictionary<long, ArenaBattlePostInfoResponse> ArenaResults { get; set; } = [];

    public List<long> ReadBy { get; set; } = [];

    /// <summary>Time without the server does not count. Somebody may also have set his clock back meanwhile.</summary>
    public void Move(TimeSpan by)
    {
        (PlacesUntil, OrderStart, OrderEnd) = (PlacesUntil + by, Later(OrderStart, by), Later(OrderEnd, by));
        (ReserveStart, ReserveEnd, LastSeen, BeganAt) = (ReserveStart + by, ReserveEnd + by, Later(LastSeen, by), Later(BeganAt, by));
        Steps = Steps.ConvertAll(step => step with { At = step.At + by });
    }

    /// <summary>What has not been yet stays unknown.</summary>
    static DateTime Later(DateTime at, TimeSpan by) => at == default ? at : at + by;
}
