using System;
using System.Diagnostics;
using System.Globalization;
using System.IO;
using System.Threading;
using Engine;
using Halvo;
using Tour.Stops.Home;

namespace Tour.Stops.Battle;

/// <summary>In real time, but for what other programs take of it: from the tap that begins a quest without a boss to the first command.</summary>
public sealed class WaitStop : Stop
{
    const double Frame = 1 / 60.0, LongestWay = 8, LongestLoading = 4;

    public override string Name => "battle-wait";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        visitor.Game!.Server!.Developer.Story(int.MaxValue);
        var (clock, crowded) = (Stopwatch.StartNew(), Crowded());
        double Live(Func<bool> until)
        {
            for (var last = clock.Elapsed.TotalSeconds; !until();)
            {
                var left = last + Frame - clock.Elapsed.TotalSeconds;
                if (left > 0) Thread.Sleep(TimeSpan.FromSeconds(left));
                var now = clock.Elapsed.TotalSeconds;
                visitor.Host.Step((float)(now - last));
                last = now;
                if (now > 60) throw new TourException("The battle does not begin.");
            }
            return clock.Elapsed.TotalSeconds - (Crowded() - crowded);
        }
        BattleWays.BeginQuest(301);
        var opening = Live(static () => World.Find<BattlePveStart>() is { Object.ActiveInHierarchy: true });
        var readUntil = clock.Elapsed.TotalSeconds + 1;
        Live(() => clock.Elapsed.TotalSeconds > readUntil);
        visitor.Host.Pointer.Tap(568, 320);
        var command = Live(static () => Thumb.Battle is { logic: { } logic } && logic.IsInMyOrderTime());
        Console.WriteLine($"  {opening:0.00} s to the opening, {command:0.00} s to the first command, one of them to read");
        if (opening > LongestLoading || command > LongestWay) throw new TourException("The way into a battle is too long.");
    }

    /// <summary>For how many seconds the main thread has waited for a processor. Only Linux tells.</summary>
    static double Crowded() => OperatingSystem.IsLinux() ? double.Parse(File.ReadAllText("/proc/self/schedstat").Split(' ')[1], CultureInfo.InvariantCulture) / 1e9 : 0;
}
