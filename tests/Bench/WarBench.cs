/*
 * Measures two sides of the war. The first half moves a server's clock on by an hour at a time and
 * times the request that follows. The second half walks a visitor to the faction map and measures
 * frames while the map rests, moves and changes its scale.
 */
using System;
using System.Diagnostics;
using System.IO;
using System.Linq;
using Halvo;
using Halvo.Desktop;
using Tour;
using Tour.Stops.Factions;
using Moment = Halvo.Server.Stage;

namespace Bench;

/// <summary>What a season of the war costs the server, hour by hour, and how the map follows the finger.</summary>
public sealed class WarBench : IBench
{
    /// <summary>
    /// A week of 168 hours.
    /// </summary>
    const int Hours = 7 * 24;

    public string Name => "war";

    public void Run(Table table)
    {
        using (var house = new GameHouse(Folders.Content, open: true, seed: 1, new DateTime(2030, 5, 13, 1, 5, 0)))
        {
            // This first request is left out of the timing.
            house.Post("faction/top_info");
            var hours = new double[Hours];
            for (var i = 0; i < Hours; i++)
            {
                house.Wait(TimeSpan.FromHours(1));
                // The clock starts after the wait, so the row shows the request alone.
                var start = Stopwatch.GetTimestamp();
                house.Post("faction/top_info");
                hours[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            }
            table.Row("an hour of the season on the server", ("on average", hours.Average(), "ms"), ("worst", hours.Max(), "ms"));
        }

        using var visitor = new Visitor(new MapTopStop(), Path.GetTempPath());
        visitor.GoToFaction(Moment.War, FactionTopScene.DisplayView.Map);
        visitor.WaitUntil(() => Visitor.IsReady("FlagCountButton"), "the map");
        visitor.Wait(8);
        // Both actions below share this counter, so the zoom goes on from the number that the
        // movement reached.
        var (map, step) = (Engine.World.Find<FactionMapViewManager>()!, 0);
        table.Measure("the map at rest", visitor.Host);
        table.Measure("the map is moved", () =>
        {
            // Both coordinates use the same step, as it is raised after the cosine has read it.
            // The map stays within 300 across and 200 up and down.
            map.scrollRect.Content!.AnchoredPosition = new(300 * MathF.Sin(step * 0.05f), 200 * MathF.Cos(step++ * 0.07f));
            visitor.Host.Step();
            visitor.Host.FinishPicture();
        });
        table.Measure("the map is zoomed", () =>
        {
            // The scale swings between 0.45 and 1.15.
            map.SetScale(0.8f + 0.35f * MathF.Sin(step++ * 0.05f));
            visitor.Host.Step();
            visitor.Host.FinishPicture();
        });
    }
}
