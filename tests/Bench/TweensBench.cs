/*
 * Measures an empty frame without graphics first, then the same host with the tweens running, so
 * that the difference is their cost.
 */
using System.Numerics;
using Engine;

namespace Bench;

/// <summary>A thousand things that move: under 0.3 ms a frame.</summary>
public sealed class TweensBench : IBench
{
    const int Count = 1000;

    public string Name => "tweens";

    public void Run(Table table)
    {
        using var host = new EngineHost(new HostOptions { Graphics = false });
        table.Measure("an empty frame", () => host.Step());
        for (var i = 0; i < Count; i++)
        {
            var place = new SceneObject("Mover").Placement;
            // The remainder spreads the durations from 1 s to 1.6 s, so the tweens do not turn
            // round in the same frame.
            place.MoveLocalTo(new Vector3(i, 1, 0), 1 + i % 7 * 0.1).Loops(kind: LoopKind.BackAndForth);
        }
        table.Measure($"{Count} running tweens", () => host.Step());
    }
}
