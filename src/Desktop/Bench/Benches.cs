using System;
using System.Collections.Generic;

namespace Halvo.Desktop.Bench;

public static class Benches
{
    public static IReadOnlyList<IBench> All { get; } =
    [
        new SpriteBench(),
    ];

    /// <summary>Runs those named, or all. Answers the number of unknown names.</summary>
    public static int Run(IReadOnlyList<string> names)
    {
        var table = new BenchTable();
        foreach (var bench in All)
            if (names.Count == 0 || Contains(names, bench.Name)) bench.Run(table);
        var unknown = 0;
        foreach (var name in names)
        {
            if (Contains(All, name)) continue;
            Console.Error.WriteLine($"There is no bench \"{name}\".");
            unknown++;
        }
        return unknown;
    }

    static bool Contains(IReadOnlyList<string> names, string name)
    {
        foreach (var item in names)
            if (item == name) return true;
        return false;
    }

    static bool Contains(IReadOnlyList<IBench> benches, string name)
    {
        foreach (var bench in benches)
            if (bench.Name == name) return true;
        return false;
    }
}
