using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.Globalization;
using System.Linq;

namespace Bench;

/// <summary>Collects rows of measured values and prints them in columns.</summary>
public sealed class Table(string name)
{
    readonly List<(string What, string[] Values)> rows = [];

    public void Row(string what, params (string Name, double Value, string Unit)[] values) =>
        rows.Add((what, values.Select(v => $"{v.Name} {v.Value.ToString(v.Value < 10 ? "0.00" : "0.#", CultureInfo.InvariantCulture)} {v.Unit}".TrimEnd()).ToArray()));

    /// <summary>Runs the action often and notes median and worst time, what the main thread and all threads together worked (a busy machine changes that little), and the bytes that a run allocates: the median one, and all of them on average.</summary>
    public void Measure(string what, Action action, int runs = 300, int warmUp = 60, params (string Name, double Value, string Unit)[] more)
    {
        for (var i = 0; i < warmUp; i++) action();
        _ = ThreadClock.Milliseconds; // the first question costs memory
        var (times, own, kept) = (new double[runs], new double[runs], new long[runs]);
        var all = Environment.CpuUsage.TotalTime;
        for (var i = 0; i < runs; i++)
        {
            var (start, worked, bytes) = (Stopwatch.GetTimestamp(), ThreadClock.Milliseconds, GC.GetAllocatedBytesForCurrentThread());
            action();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            own[i] = ThreadClock.Milliseconds - worked;
            kept[i] = GC.GetAllocatedBytesForCurrentThread() - bytes;
        }
        all = Environment.CpuUsage.TotalTime - all;
        Array.Sort(times);
        Array.Sort(own);
        Array.Sort(kept);
        Row(what, [("median", times[runs / 2], "ms"), ("95 %", times[runs * 95 / 100], "ms"), ("main thread", own[runs / 2], "ms"), ("its 95 %", own[runs * 95 / 100], "ms"), ("all threads", all.TotalMilliseconds / runs, "ms"), ("allocated", kept[runs / 2], "bytes"), ("on average", kept.Average(), "bytes"), .. more]);
    }

    internal void Print()
    {
        Console.WriteLine(name);
        if (rows.Count == 0) return;
        var first = rows.Max(row => row.What.Length);
        foreach (var (what, values) in rows)
            Console.WriteLine($"  {what.PadRight(first)}  {string.Join("   ", values.Select((value, column) => value.PadRight(rows.Max(row => row.Values.ElementAtOrDefault(column)?.Length ?? 0))))}".TrimEnd());
    }
}
