using System;
using System.Collections.Generic;

namespace Halvo.Server;

/// <summary>The one source of chance. Values of a script come first, then those of the seed.</summary>
sealed class Dice(int seed)
{
    readonly Queue<double> script = new();
    Random random = new(seed);

    public void Load(IEnumerable<double> values, int? seed = null)
    {
        script.Clear();
        foreach (var value in values) script.Enqueue(value);
        if (seed is { } newSeed) random = new Random(newSeed);
    }

    /// <summary>From 0 up to, but not including, 1.</summary>
    public double Roll() => script.TryDequeue(out var value) ? Math.Clamp(value, 0, 1 - 1e-9) : random.NextDouble();

    /// <summary>From 0 to <paramref name="sides"/> - 1.</summary>
    public int Roll(int sides) => (int)(Roll() * sides);

    public bool Chance(double percent) => Roll() * 100 < percent;

    public T Pick<T>(IReadOnlyList<T> list) => list[Roll(list.Count)];
}
