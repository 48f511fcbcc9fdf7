/*
 * Splits the stops into groups and visits each group in a child process of this same program. A
 * few workers draw groups from a shared queue, and the stops that no child reported as passed are
 * returned as failed.
 */
using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Diagnostics;
using System.Linq;
using System.Threading.Tasks;

namespace Tour;

/// <summary>Many stops at once, some in each process: every game leaves memory behind, and one that breaks off takes no other with it.</summary>
static class Crowd
{
    const int Together = 8;
    const long Room = 4L << 30;

    /// <summary>The names of those that failed.</summary>
    public static List<string> Run(IReadOnlyList<string> stops, string folder)
    {
        var groups = new ConcurrentQueue<string[]>(stops.Chunk(Together));
        var passed = new ConcurrentBag<string>();
        // One process for every two processors and every 4 GiB, from 1 to 4: 12 processors with 8
        // GiB give min(6, 2) = 2.
        var processes = Math.Clamp(Math.Min(Environment.ProcessorCount / 2, (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / Room)), 1, 4);
        Task.WaitAll(Enumerable.Range(0, processes).Select(_ => Task.Run(() =>
        {
            while (groups.TryDequeue(out var group)) Visit(group, folder, passed);
        })));
        return stops.Except(passed).ToList();
    }

    static void Visit(string[] group, string folder, ConcurrentBag<string> passed)
    {
        using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, ["--out", folder, .. group.SelectMany(static name => (string[])["--just", name])]) { RedirectStandardOutput = true })!;
        while (process.StandardOutput.ReadLine() is { } line)
        {
            if (line.EndsWith(" failed", StringComparison.Ordinal)) continue;
            Console.WriteLine(line);
            // A line such as "film 120 ms" marks "film" as passed, so a stop that never got to
            // report counts as failed.
            if (line.EndsWith(" ms", StringComparison.Ordinal)) passed.Add(line.Split(' ')[0]);
        }
        process.WaitForExit();
        if (process.ExitCode > 1) Console.WriteLine($"{string.Join(' ', group)}: broke off with {process.ExitCode}");
    }
}
