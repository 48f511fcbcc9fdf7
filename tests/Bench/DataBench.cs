/*
 * Times how the master document is read and applied, then how the cells of each skill are walked.
 * Load sets the global data, so it comes before the loop over the skills. The first reading has a
 * row of its own, because the later ones run on warmed code.
 */
using System;
using System.Diagnostics;
using System.IO;
using System.Threading.Tasks;
using Engine;
using Halvo;
using Halvo.Desktop;
using Halvo.Models.Data;

namespace Bench;

/// <summary>Reading and applying the master document (under 150 ms), and the cells of a skill (under 20 µs, without allocation).</summary>
public sealed class DataBench : IBench
{
    const int Width = 9, Height = 5, Runs = 2000;

    public string Name => "data";

    public void Run(Table table)
    {
        var file = Path.Combine(Folders.Content, "documents", "master.json");
        Json.Prepare(typeof(ClientDataJsonResponse)); // as the game does while it starts
        var clock = Stopwatch.StartNew();
        Load(file);
        table.Row("master document, first time", ("", clock.Elapsed.TotalMilliseconds, "ms"));
        table.Measure("master document, again", () => Load(file), runs: 30, warmUp: 10);

        var (slowest, sum, bytes) = (0.0, 0.0, 0L);
        foreach (var skill in MasterData.skills)
        {
            for (var i = 0; i < Runs; i++) WalkCells(skill);
            // The counter is taken off before the timed loop and added after it, which leaves what
            // was allocated between: 5,000 before and 5,064 after add 64. The loop above only
            // warms up and stays outside.
            bytes -= GC.GetAllocatedBytesForCurrentThread();
            clock.Restart();
            for (var i = 0; i < Runs; i++) WalkCells(skill);
            // 40,000 µs for 2,000 runs make 20 µs for one walk.
            var time = clock.Elapsed.TotalMicroseconds / Runs;
            bytes += GC.GetAllocatedBytesForCurrentThread();
            (slowest, sum) = (Math.Max(slowest, time), sum + time);
        }
        table.Row("cells of a skill", ("average", sum / MasterData.skills.Count, "µs"), ("slowest", slowest, "µs"), ("allocated", bytes, "bytes"));
    }

    static void Load(string file)
    {
        // Reading and parsing run on a pool thread while this one waits, so the measured time
        // holds both. The tables are then set on the calling thread.
        var document = Task.Run(() => Json.Read<ClientDataJsonResponse>(File.ReadAllBytes(file))!).Result;
        document.SetGlobalValues();
        document.SetGameDb();
        SkillData.MakeSkillEffectMasterDataTable();
    }

    /// <summary>All cells that can be aimed at, and what is covered from the last of them.</summary>
    static int WalkCells(SkillData skill)
    {
        // The performer stands in the middle of the 9 by 5 board. The target starts on the same
        // cell and stays there if the skill has none to aim at.
        var (performer, target, count) = (new IntVector2(4, 2), new IntVector2(4, 2), 0);
        foreach (var cell in skill.EnumerateTargetableCells(performer.x, performer.y, Width, Height)) target = cell;
        foreach (var _ in skill.EnumerateEffectCells(performer.x, performer.y, target.x, target.y, Width, Height)) count++;
        return count;
    }
}
