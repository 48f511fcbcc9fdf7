/*
 * Times three crowded cases built from the sample layouts: a resting board, a list kept moving by
 * a Roller, and a screen that Open builds and destroys. The first two run with pictures and
 * without, so that the difference shows what drawing costs. Each case has a host of its own,
 * disposed before the next one opens.
 */
using System;
using System.Linq;
using System.Numerics;
using Engine;
using Tour.Stops.Engine;

namespace Bench;

/// <summary>
/// Crowded screens: under 8 ms a frame, 1.5 ms of them without the drawing, no memory.
/// A screen of 300 objects opens within 30 ms.
/// </summary>
public sealed class CrowdsBench : IBench
{
    /// <summary>Together they have about 300 objects.</summary>
    const int Rows = 33;

    public string Name => "crowds";

    public void Run(Table table)
    {
        foreach (var pictures in (bool[])[true, false])
        {
            var kind = pictures ? "" : ", without drawing";
            using (var host = Frames.OpenSamples(pictures))
            {
                SceneObject.Instantiate(Layouts.Get("Engine/Board")!).Get<BoardPage>()!.Rest();
                table.Measure("battle of six fighters" + kind, host);
            }
            using (var host = Frames.OpenSamples(pictures))
            {
                var list = SceneObject.Instantiate(Layouts.Get("Engine/List")!).Get<ListPage>()!.List;
                // Walks from 1 down towards 0 by five rows a step, so that rows have been shown
                // along the whole list before the time is taken. With 100 rows a step is 0.05.
                for (var place = 1f; place > 0; place -= 5f / ListPage.Count)
                {
                    list.VerticalPosition = place;
                    host.Step();
                }
                list.Object.Add<Roller>().View = list;
                table.Measure($"{ListPage.Count} rows, scrolling" + kind, host);
            }
        }
        using (var host = Frames.OpenSamples())
        {
            // The count of the first call is dropped; the second gives the number for the label.
            Open(host, 0);
            var objects = Open(host, 0);
            table.Measure($"opening a screen of {objects} objects", () => Open(host, 0), runs: 60, warmUp: 20);
        }
    }

    /// <summary>
    /// Builds the rows, draws one frame and returns how many placements lie below the canvas. The
    /// canvas is destroyed within the timed run, or rows would pile up from run to run.
    /// </summary>
    static int Open(EngineHost host, int first)
    {
        var canvas = new SceneObject("Screen").Add<Canvas>();
        for (var i = 0; i < Rows; i++)
        {
            var row = SceneObject.Instantiate(Layouts.Get("Engine/ListRow")!, canvas.Object);
            row.Rect.AnchoredPosition = new Vector2(0, -i * 20);
            row.Get<ListRow>()!.Show(first + i);
        }
        host.Step();
        host.FinishPicture();
        var count = canvas.Object.GetAllBelow<Placement>().Count();
        canvas.Object.Destroy();
        return count;
    }

    /// <summary>Keeps a list moving up and down.</summary>
    sealed class Roller : Component
    {
        public ScrollView View { get; set; } = null!;

        protected override void OnUpdate()
        {
            // Pushes again only when the list has slowed below 400. At position 0.8 it gets 3000,
            // at 0.2 it gets -3000.
            if (MathF.Abs(View.Velocity.Y) < 400) View.Velocity = new Vector2(0, View.VerticalPosition > 0.5f ? 3000 : -3000);
        }
    }
}
