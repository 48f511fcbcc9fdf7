/*
 * Shows a motion as a sheet of still frames, with three body types side by side. Nothing plays by
 * itself: for each picked frame the sheet's callback writes the time into all three entries, then
 * steps the host by zero. Length and event frames are read from the first body's entry alone.
 */
using System;
using System.Linq;
using Engine;

namespace Tour;

/// <summary>Every frame of a motion, as each body type does it: "kick_spin". Frames with an event are red.</summary>
public sealed class MotionStop(string motion) : SampleStop
{
    static readonly int[] Bodies = [Cast.Ren, Cast.Momo, Cast.Gou];

    public override string Name => "motion";

    public override (int Width, int Height) Size => (640, 200);

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        var eye = Cast.Open(height: 2);
        var figures = Bodies.Select((body, i) => Cast.Add(visitor, Cast.Look(body), (i - 1) * 2, -0.85f, 0.85f)).ToArray();
        var entries = figures.Select(figure => figure.avatar!.skeletonAnimation!.State!.Set(motion) ?? throw new TourException($"there is no motion {motion}")).ToArray();
        var events = entries[0].Motion.Timelines.OfType<EventTimeline>().SelectMany(timeline => timeline.Events).Select(passed => (int)MathF.Round(passed.Time * 30)).ToHashSet();
        var frames = (int)MathF.Round(entries[0].Motion.Duration * 30);
        // Integer division thins long motions: 90 frames give every third one and 31 cells, 20
        // frames give 0, raised to 1, and 21 cells. Events on skipped frames get no red cell.
        var every = Math.Max(1, frames / 30);
        visitor.Sheet("", 5, Enumerable.Range(0, frames / every + 1).Select(i => i * every), frame =>
        {
            eye.ClearColor = Color.Parse(events.Contains(frame) ? "#A8324E" : frame % 2 == 0 ? "#574A86" : "#5E5090");
            foreach (var entry in entries) entry.Time = frame / 30f;
            visitor.Host.Step(0);
        });
        Console.WriteLine($"{motion}: {frames} frames, events at {string.Join(", ", events)}. artifacts/tour/motion.png");
    }
}
