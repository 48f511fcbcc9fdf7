using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.Linq;
using System.Reflection;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Tour.Stops.Battle;
using Tour.Stops.Home;

namespace Tour.Soak;

/// <summary>
/// Many battles in a row through the real screens, in fast motion, with a player who taps wildly and a line that breaks:
/// <c>./tour --soak SEED:BATTLES</c>, or <c>SEED:BATTLES:FIRST</c> to begin with a later one. Each battle must end, the mirror must agree with the server in every order, and memory must not grow.
/// </summary>
public sealed class SoakStop : Stop
{
    /// <summary>After so many battles all that stays has been loaded once: layouts, motions, and the players whom the server keeps at hand.</summary>
    const int Warm = 30, Window = 20;

    readonly int seed, battles, first;
    int faults;

    public SoakStop(string wish)
    {
        var parts = wish.Split(':');
        seed = parts[0].Length > 0 ? int.Parse(parts[0]) : Environment.TickCount;
        battles = parts.Length > 1 ? int.Parse(parts[1]) : 20;
        first = parts.Length > 2 ? int.Parse(parts[2]) : 1;
    }

    public override string Name => "soak";

    public override void Run(Visitor visitor)
    {
        Console.WriteLine($"seed {seed}, {battles} battles");
        visitor.GoHome();
        BattleWays.SkipLessons();
        visitor.Game!.Server!.Developer.Story(int.MaxValue);
        GameClock.Start(visitor);
        // Layouts are read once and kept: whoever has seen more screens would seem to grow.
        foreach (var layout in Layouts.All.ToList()) Layouts.Get(layout);
        var chance = new Random(seed);
        var memory = new List<long>();
        for (var i = 1; i <= battles; i++)
        {
            var clock = Stopwatch.StartNew();
            var began = Time.Now;
            var (dice, mood) = (chance.Next(), chance.Next());
            if (i < first) continue;
            visitor.Game.Server.Developer.Dice([], dice);
            var fight = new WildFight(visitor, new Random(mood));
            try
            {
                fight.Begin();
                fight.Fight();
            }
            catch (TourException problem)
            {
                Console.WriteLine($"{i,4} FAILED {string.Join("\n", problem.Message.Split("\n").Where(static line => !line.StartsWith("   at ")))}");
                Console.WriteLine($"     {fight.Whereabouts}");
                Complain(visitor);
                throw;
            }
            memory.Add(Measure(visitor));
            Forgive(visitor, fight);
            Console.WriteLine($"{i,4} {fight.Title,-22} {fight.Orders,3} orders {fight.Looks,4} looks {Time.Now - began,5:0} s played {clock.Elapsed.TotalSeconds,5:0.0} s real {memory[^1] / 1024 / 1024,5} MB of {Environment.WorkingSet >> 20} {World.FindInMemory<Component>().Count(),6} parts  {fight.Story}");
        }
        if (faults > 0) throw new TourException("The program complained, see above.");
        if (memory.Count < Warm + 2 * Window) return;
        // Buffers that wait for their next use come and go; what is really kept shows in the least of some battles.
        var (before, after) = (memory.Skip(Warm).Take(Window).Min(), memory.TakeLast(Window).Min());
        Console.WriteLine($"memory once warm {before / 1048576} MB, after the last {after / 1048576} MB");
        if (after > before * 1.05) throw new TourException($"memory grows from {before / 1048576} to {after / 1048576} MB");
    }

    /// <summary>The line was broken on purpose; everything else that the program complains of is a fault.</summary>
    void Forgive(Visitor visitor, WildFight fight)
    {
        // Only in a quest does a call that fails end in a new entry.
        string[] provoked = fight.IsOnline ? ["FinishAnimation "] : ["PveService.", "Logic層で回復不能なエラーが発生した", "投入したアクションがスケジューラに流れず残っている", "PveRequestChainBurstResponse failed"];
        string[] steered = ["RestartOnEmergency", "ボスが死んでるのにブチキレが出たよ"];
        visitor.Complaints.RemoveAll(complaint => provoked.Any(complaint.Contains) || fight.IsSteered && steered.Any(complaint.Contains));
        // Each kind of fault is told once in a run of the game; here once in each battle.
        ((HashSet<Type>)typeof(PerFrameUpdatable).GetField("_reportedTypes", BindingFlags.Static | BindingFlags.NonPublic)!.GetValue(null)!).Clear();
        Complain(visitor);
    }

    void Complain(Visitor visitor)
    {
        faults += visitor.Complaints.Count;
        foreach (var complaint in visitor.Complaints.Distinct()) Console.WriteLine("     COMPLAINT " + string.Join('\n', complaint.Split('\n').Take(12)));
        visitor.Complaints.Clear();
    }

    /// <summary>At home, whatever screen the battle has led to.</summary>
    static long Measure(Visitor visitor)
    {
        visitor.WaitForScreen();
        Managers.Get<SceneManager>().ChangeScene<MyPageScene>();
        visitor.WaitForScreen();
        visitor.Wait(1);
        return Memory.Measure(visitor);
    }
}
