using System;

namespace Halvo.Desktop.Bench;

/// <summary>Prints one row for each measured case.</summary>
public sealed class BenchTable
{
    bool begun;

    public void Add(string bench, string what, in FrameFigures figures, string note = "")
    {
        if (!begun) Console.WriteLine($"{"bench",-10} {"case",-28} {"median ms",10} {"90 % ms",10} {"best ms",10} {"engine ms",10} {"bytes",8} {"calls",6}");
        begun = true;
        Console.WriteLine($"{bench,-10} {what,-28} {figures.Median,10:f2} {figures.Slow,10:f2} {figures.Best,10:f2} {figures.Engine,10:f2} {figures.Bytes,8} {figures.DrawCalls,6} {note}");
    }
}
