using Engine;
using Halvo.Desktop;
using Halvo.Models.Data;
using Tour.Stops.Battle.Hud;

namespace Bench;

/// <summary>A battle that waits for a command, with and without its head-up display: no memory, fewer than 25 draw calls between the two.</summary>
public sealed class HudBench : IBench
{
    public string Name => "hud";

    public void Run(Table table)
    {
        using var host = Frames.Open(Folders.Content);
        Tour.Stage.OpenLayouts();
        using var shared = new Tour.Stage();
        var battle = new SampleBattle(host, new SampleLogic(Battle.Type.Gvg, HudStop.Friends(), HudStop.Rivals()));
        new SceneObject("Clock").Add<Clock>().Battle = battle;
        host.StepUntil(static () => false, seconds: 3);
        table.Measure("a faction battle at rest", host);
        foreach (var canvas in battle.Window.Object.GetAllBelow<Canvas>()) canvas.Enabled = false;
        table.Measure("without the head-up display", host);
    }

    sealed class Clock : Component
    {
        public SampleBattle Battle { get; set; } = null!;

        protected override void OnUpdate() => Battle.UpdatePerFrame(Time.Delta);
    }
}
