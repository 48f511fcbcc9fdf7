/*
 * Builds a growth map from 150 made-up steps and times its first appearance, a new layout, and
 * frames at rest and zoomed. The map is inactive while another screen is drawn, so that its first
 * picture is timed on an engine that has drawn before. The Zoomer comes only after the figure at
 * rest, since it changes the scale in each update.
 */
using System.Linq;
using Engine;
using Halvo;
using Halvo.Models.Data;

namespace Bench;

/// <summary>A growth map of 150 steps: opened, at rest, and zoomed.</summary>
public sealed class GrowthBench : IBench
{
    public string Name => "growth";

    public void Run(Table table)
    {
        using var host = Frames.OpenGame();
        var map = SceneObject.Instantiate(Layouts.Get("Characters/CharaGrowthTreeScene")!.Prototype.GetBelow<GrowthTreeMap>()!, new SceneObject("Page").Add<Canvas>().Object);
        // Ids 1 to 6 are roots and each later step hangs on the one six before it, which makes six
        // chains of 25 steps. Step 8 hangs on step 2 and shares its type, 2. The required level is
        // 0 up to id 59, 1 up to 119 and 2 from 120.
        var steps = GrowthTreeNodeParam.Build(Enumerable.Range(1, 150).Select(static id => new GrowthTreeMasterData
        {
            id = id, parentId = id <= 6 ? null : id - 6, growthType = (GrowthTree.GrowthType)((id - 1) % 6 + 1), value = id, requiredSouls = [], requiredLimitBreakLevel = id / 60,
        }), [.. Enumerable.Range(1, 70)]);
        // Another screen is seen before.
        var former = SceneObject.Instantiate(Layouts.Get("Widgets/GenericButton")!, new SceneObject("Former").Add<Canvas>().Object);
        former.Get<PlateButton>()!.text = "強化";
        map.Object.Active = false;
        host.DrawsPicture = true;
        for (var i = 0; i < 10; i++) host.Step();
        host.FinishPicture();
        map.Object.Active = true;
        // Both clocks start after the map is activated, so activation is not in the figures.
        var (start, worked) = (System.Diagnostics.Stopwatch.GetTimestamp(), ThreadClock.Milliseconds);
        map.Show(steps, limitBreakLevel: 0);
        // A part of the main thread's figure, not an addition: readings of 100, 130 and 150 give
        // 30 laid out of 50 worked.
        var laidOut = ThreadClock.Milliseconds - worked;
        host.Step();
        host.FinishPicture();
        table.Row("from the answer to the first picture", ("once", System.Diagnostics.Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms"), ("main thread", ThreadClock.Milliseconds - worked, "ms"), ("of it laid out", laidOut, "ms"));
        table.Measure("150 steps laid out", () => map.Show(steps, limitBreakLevel: 0), runs: 10, warmUp: 1);
        for (var i = 0; i < 30; i++) host.Step();
        table.Measure("the map at rest", host);
        map.Object.Add<Zoomer>().View = map.Object.GetBelow<PinchScaleScrollRect>()!;
        for (var i = 0; i < 60; i++) host.Step();
        table.Measure("zoomed in each frame", host);
    }

    sealed class Zoomer : Component
    {
        public PinchScaleScrollRect View { get; set; } = null!;

        protected override void OnUpdate()
        {
            // Swings between 0.4 and 1.4, once in about 126 frames. It follows the frame number,
            // so a slow machine draws the same scales as a fast one.
            var scale = 0.9f + 0.5f * System.MathF.Sin(Time.Frame * 0.05f);
            View.Content!.LocalScale = new System.Numerics.Vector3(scale, scale, 1);
        }
    }
}
