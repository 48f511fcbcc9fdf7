using System;
using System.Collections.Generic;
using Engine;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>What a player has done: counts for life, uses of whatever is limited by day, week or month, and for which days he was rewarded.</summary>
sealed class Record
{
    /// <summary>Who plays now and then has many gaps; those of last year are of no use to anybody.</summary>
    const int MostSpans = 100;

    public Dictionary<WorldCounter, int> Totals { get; set; } = [];
    /// <summary>By name of the limit.</summary>
    public Dictionary<string, Use> Uses { get; set; } = [];
    /// <summary>By name of the reward.</summary>
    public Dictionary<string, List<Span>> Rewarded { get; set; } = [];

    public sealed class Use
    {
        /// <summary>The first day of the period that it counts.</summary>
        public DateTime Period { get; set; }
        public int Count { get; set; }
    }

    /// <summary>Days, weeks or months in a row, by their numbers.</summary>
    public sealed class Span
    {
        public int From { get; set; }
        public int To { get; set; }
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

    public bool WasRewarded(string reward, int period) => Rewarded.TryGetValue(reward, out var spans) && spans.Exists(span => span.From <= period && period <= span.To);

    /// <summary>
    /// Every period of the calendar has its reward once. Clocks are set wrong and right again, so it does not matter in which order
    /// the periods come.
    /// </summary>
    /// <returns>False when it was given before.</returns>
    public bool Reward(string reward, int period)
    {
        if (WasRewarded(reward, period)) return false;
        if (!Rewarded.TryGetValue(reward, out var spans)) Rewarded[reward] = spans = [];
        var (before, after) = (spans.Find(span => span.To == period - 1), spans.Find(span => span.From == period + 1));
        if (before != null && after != null)
        {
            before.To = after.To;
            spans.Remove(after);
        }
        else if (before != null) before.To = period;
        else if (after != null) after.From = period;
        else spans.Add(new Span { From = period, To = period });
        if (spans.Count > MostSpans) spans.RemoveAt(0);
        return true;
    }
}
