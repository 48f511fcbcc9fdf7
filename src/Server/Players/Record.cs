using System;
using System.Collections.Generic;
using Engine;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>What a player has done: counts for life, and uses of whatever is limited by day, week or month.</summary>
sealed class Record
{
    public Dictionary<WorldCounter, int> Totals { get; set; } = [];
    /// <summary>By name of the limit.</summary>
    public Dictionary<string, Use> Uses { get; set; } = [];

    public sealed class Use
    {
        /// <summary>The first day of the period that it counts.</summary>
        public DateTime Period { get; set; }
        public int Count { get; set; }
    }

    /// <summary>Missions know of everything that was counted.</summary>
    [JsonIgnore] public bool IsSeen { get; set; }

    public int Total(WorldCounter what) => Totals.GetValueOrDefault(what);

    public void Count(WorldCounter what, int amount = 1)
    {
        Totals[what] = (int)Math.Min(int.MaxValue, (long)Total(what) + amount);
        IsSeen = false;
    }

    public int Used(string limit, DateTime period) => Uses.TryGetValue(limit, out var use) && use.Period == period ? use.Count : 0;

    public void Spend(string limit, DateTime period, int amount = 1) =>
        Uses[limit] = new Use { Period = period, Count = Used(limit, period) + amount };
}
