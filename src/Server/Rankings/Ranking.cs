using System;
using System.Collections.Generic;
using System.Linq;

namespace Halvo.Server;

/// <summary>Players or teams by score, the best first, and the parts of it that clients ask for.</summary>
sealed class Ranking
{
    const int PageSize = 20, Above = 9;

    readonly List<Standing> rows;
    Dictionary<long, Standing>? byId;

    public Ranking(IEnumerable<(long Id, int Score)> scores) =>
        rows = scores.OrderByDescending(row => row.Score).ThenBy(row => row.Id).Select((row, i) => new Standing(row.Id, row.Score, i + 1)).ToList();

    public Standing? Of(long id) => (byId ??= rows.ToDictionary(row => row.Id)).GetValueOrDefault(id);

    /// <summary>From the top, from a place, or the page just above or below somebody. Past an end there is nothing.</summary>
    public List<Standing> Page(Input input, string subject)
    {
        if (input.OptionalLong($"upper_than_{subject}_id") is { } upper)
        {
            var end = rows.FindIndex(row => row.Id == upper);
            return end <= 0 ? [] : rows.GetRange(Math.Max(0, end - PageSize), Math.Min(PageSize, end));
        }
        var start = input.OptionalLong($"lower_than_{subject}_id") is { } lower ? rows.FindIndex(row => row.Id == lower) + 1 : (input.OptionalInt("target_rank") ?? 1) - 1;
        return rows.Skip(Math.Max(0, start)).Take(PageSize).ToList();
    }

    /// <summary>Empty for who has no place.</summary>
    public List<Standing> Around(long id) => rows.FindIndex(row => row.Id == id) is >= 0 and var own ? rows.Skip(Math.Max(0, own - Above)).Take(PageSize).ToList() : [];
}
