using System;
using System.Diagnostics;
using System.Threading;
using Engine;
using Halvo;
using Tour.Stops.Story;

namespace Tour.Stops.Battle;

/// <summary>In real time: from the tap that begins a quest without a boss to the first command.</summary>
public sealed class WaitStop : Stop
{
    const double Frame = 1 / 60.0, LongestWay = 8, LongestLoading = 4;

    public override string Name => "battle-wait";

    public override void Run(Visitor visitor)
    {
        visitor.GoToQuest(301);
        var clock = Stopwatch.StartNew();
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
            return clock.Elapsed.TotalSeconds;
        }
        visitor.BeginScenario();
        visitor.PassAdventure();
        var opening = Live(static () => World.Find<BattlePveStart>() is { Object.ActiveInHierarchy: true });
        Live(() => clock.Elapsed.TotalSeconds > opening + 1);
        visitor.Host.Pointer.Tap(568, 320);
        var command = Live(static () => Thumb.Battle is { logic: { } logic } && logic.IsInMyOrderTime());
        Console.WriteLine($"  {opening:0.00} s to the opening, {command:0.00} s to the first command, one of them to read");
        if (opening > LongestLoading || command > LongestWay) throw new TourException("The way into a battle is too long.");
    }
}
