using System;
using System.IO;
using Tour;
using Tour.Stops.Battle;
using Tour.Stops.Home;

namespace Bench;

/// <summary>The real battle with everything that belongs to it: under 8 ms a frame, at most 110 draw calls, and no memory while it waits for a command.</summary>
public sealed class FightBench : IBench
{
    public string Name => "fight";

    public void Run(Table table)
    {
        Measure(table, "quest", static visitor => visitor.StartQuest(303));
        Measure(table, "factions", static visitor =>
        {
            visitor.GoHome(Halvo.Server.Stage.War);
            visitor.StartOnline(isArena: false);
        });
    }

    static void Measure(Table table, string where, Action<Visitor> enter)
    {
        using var visitor = new Visitor(new QuestStop(), Path.GetTempPath());
        enter(visitor);
        var thumb = new Thumb(visitor);
        while (Thumb.Battle is not { logic: { } logic } || !logic.IsInMyOrderTime())
        {
            thumb.PassPages();
            visitor.Wait(0.2f);
        }
        table.Measure($"{where}: friends act", visitor.Host);
        visitor.WaitUntil(static () => Thumb.Battle!.IsAllActionCompleted(false), "rest");
        visitor.Wait(3);
        table.Measure($"{where}: at rest", visitor.Host);
    }
}
