using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.IO;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Ardun.Scene;
using Halvo;
using Halvo.Models.Data;
using Tour;
using Tour.Stops.Home;
using Moment = Halvo.Server.Stage;

namespace Bench.Screens;

/// <summary>
/// Every screen of the game. It stands within 300 ms of the main thread, from the call to the first moment in which it can be touched, at the second
/// opening. At rest, a frame costs at most 8 ms and no memory.
/// </summary>
public sealed class ScreensBench : IBench
{
    const int Frames = 41, Unseen = 240, Patience = 90;

    public string Name => "screens";

    public void Run(Table table)
    {
        // The arena rests while the factions fight.
        Visit(Moment.Pause, static ways => ways.OfPeace(), table);
        Visit(Moment.War, static ways => ways.OfWar(), table);
        foreach (var (name, go) in Stays.All.Where(static stay => IsWanted(stay.Name)))
        {
            using var visitor = new Visitor(new BenchStop(), Path.GetTempPath());
            go(visitor);
            visitor.Wait(4);
            visitor.WaitForLoading();
            table.Row(name, AtRest(visitor));
        }
    }

    /// <summary>BENCH_SCREENS=Story,Shop looks only at those.</summary>
    static bool IsWanted(string name) => Environment.GetEnvironmentVariable("BENCH_SCREENS") is not { Length: > 0 } parts || parts.Split(',').Any(part => name.Contains(part, StringComparison.Ordinal));

    static void Visit(Moment moment, Func<Ways, IEnumerable<Way>> choice, Table table)
    {
        using var visitor = new Visitor(new BenchStop(), Path.GetTempPath());
        visitor.GoHome(moment);
        foreach (var lesson in Enum.GetValues<MyUserData.FirstTimeDescriptionType>()) MyUserData.SaveFirstTimeDescription(lesson);
        foreach (var way in choice(new Ways(visitor)).Where(static way => IsWanted(way.Name)).ToList())
        {
            try
            {
                Look(visitor, way, table);
            }
            catch (TourException error)
            {
                Console.Error.WriteLine($"{way.Name}: {error.Message}");
                visitor.Complaints.Clear();
            }
        }
    }

    static void Look(Visitor visitor, Way way, Table table)
    {
        Open(visitor, way);
        var (worked, longest, frames, pictures) = Open(visitor, way);
        Rest(visitor);
        table.Row(way.Name, [("stands after", worked, "ms"), ("longest frame", longest, "ms"), ("frames", frames, ""), ("pictures at most", pictures >> 20, "MB"), .. AtRest(visitor)]);
    }

    static (string, double, string)[] AtRest(Visitor visitor)
    {
        visitor.Host.DrawsPicture = true;
        var (times, kept) = (new double[Frames], new long[Frames]);
        for (var i = 0; i < Frames; i++)
        {
            var (start, bytes) = (ThreadClock.Milliseconds, GC.GetAllocatedBytesForCurrentThread());
            visitor.Host.Step();
            visitor.Host.FinishPicture();
            (times[i], kept[i]) = (ThreadClock.Milliseconds - start, GC.GetAllocatedBytesForCurrentThread() - bytes);
        }
        // What the last screen showed has to be out of sight for a while before it goes.
        for (var i = 0; i < Unseen; i++) visitor.Host.Step();
        visitor.Host.DrawsPicture = false;
        Array.Sort(times);
        Array.Sort(kept);
        return [("at rest", times[Frames / 2], "ms"), ("allocated", kept[Frames / 2], "bytes"), ("on average", kept.Average(), "bytes"), ("pictures", visitor.Host.PictureBytes >> 20, "MB")];
    }

    /// <returns>What the main thread worked until the screen could be touched, and the most memory that pictures took on the device.</returns>
    static (double Worked, double Longest, int Frames, long Pictures) Open(Visitor visitor, Way way)
    {
        var scenes = Managers.Get<SceneManager>();
        visitor.WaitUntil(() => IsQuiet(scenes), "the screen before");
        scenes.ChangeScene<MyPageMapScene>();
        visitor.WaitUntil(() => IsQuiet(scenes) && scenes.currentMainScene == typeof(MyPageMapScene), "the town");
        // A window over the town stays when the town is asked for again.
        if (way.Before == null && way.Screen != typeof(MyPageMapScene)) scenes.RemoveScene(way.Screen);
        way.Before?.Invoke();
        Rest(visitor);
        visitor.Host.DrawsPicture = true;
        var (worked, longest, frames, pictures, began) = (0d, 0d, 0, 0L, Stopwatch.GetTimestamp());
        var start = ThreadClock.Milliseconds;
        way.Open();
        do
        {
            visitor.Host.Step();
            visitor.Host.FinishPicture();
            var spent = ThreadClock.Milliseconds - start;
            (worked, longest, frames, pictures, start) = (worked + spent, Math.Max(longest, spent), frames + 1, Math.Max(pictures, visitor.Host.PictureBytes), start + spent);
            if (Stopwatch.GetElapsedTime(began).TotalSeconds > Patience) throw new TourException($"does not open: {string.Join("\n", visitor.Complaints)}");
        }
        while (!(scenes.IsActive(way.Screen) && IsQuiet(scenes)));
        visitor.Host.DrawsPicture = false;
        return (worked, longest, frames, pictures);
    }

    static bool IsQuiet(SceneManager scenes) => !scenes.isChanging && !scenes.isLoading && !Visitor.IsShieldUp();

    /// <summary>What moves once, moves; what is loaded, comes.</summary>
    static void Rest(Visitor visitor)
    {
        visitor.WaitForLoading(0.2f);
        for (var i = 0; i < 40; i++) visitor.Host.Step(0.1f);
    }

    sealed class BenchStop : Stop
    {
        public override string Name => "bench";

        public override void Run(Visitor visitor) { }
    }
}
