using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>What happened between two orders of the player.</summary>
sealed class EnemyOrder
{
    public required OrderCleanupInfoData PlayerEnd { get; init; }

    public OrderCleanupInfoData? EnemyEnd { get; set; }

    /// <summary>Those who flew into a rage before they moved.</summary>
    public required List<long> Raging { get; init; }

    public Batch Actions { get; set; } = new([]);

    public List<long> Callers { get; set; } = [];

    public List<long> Called { get; set; } = [];
}
