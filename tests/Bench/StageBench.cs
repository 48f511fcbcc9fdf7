/*
 * Measures a frame of one battle at three growing loads: the fighters alone, then with looping
 * effects, then with damage numbers as well. Run opens the host, the layouts and a shared Stage,
 * and Measure builds a Rehearsal on them, once for "quest" and once for "arena". The loads pile up
 * inside the same battle, so a later row contains the cost of the earlier ones.
 */
using System;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo;
using Halvo.Desktop;
using Tour;
using Stage = Tour.Stage;

namespace Bench;

/// <summary>
/// The board of a battle with six fighters, an audience and spotlights, 12 effects that go on, and three numbers in the air: under 8 ms a frame,
/// at most 90 draw calls, no memory.
/// </summary>
public sealed class StageBench : IBench
{
    const int Effects = 12;

    public string Name => "stage";

    public void Run(Table table)
    {
        using var host = Frames.Open(Folders.Content);
        Stage.OpenLayouts();
        using var shared = new Stage();
        Measure(table, host, "quest", new RehearsalLogic());
        Measure(table, host, "arena", new RehearsalLogic(stageId: 3, backgroundId: 101, isOnline: true));
    }

    static void Measure(Table table, EngineHost host, string where, RehearsalLogic logic)
    {
        using var battle = new Rehearsal(host, logic, battle => battle.ShowPlates());
        battle.stageScene.cameraController.Focus(logic.GetActiveCharacters());
        Settle(host);
        table.Measure($"{where}: six fighters", host);
        var loops = Layouts.All.Where(path => path.StartsWith("Effects/Comp", StringComparison.Ordinal) && path.EndsWith("_loop", StringComparison.Ordinal)).Select(path => path.Split('/')[^1]).ToList();
        // With fewer than 12 loops the remainder starts again at the first. An empty list would
        // end in a division by zero.
        for (var i = 0; i < Effects; i++)
        {
            var effect = BattleEffectBase.Create(loops[i % loops.Count])!;
            // Twelve effects on six fighters make two for each: 0 and 6 share the first fighter.
            effect.Placement.LocalPosition = battle.playerController.players.ElementAt(i % 6).worldPosition;
            effect.Placement.LocalAngles = new Vector3(BattleCameraController.DefaultAngleX, 0, 0);
            (effect.scale, effect.loop, effect.sortingOrder) = (Vector3.One, true, 200 + i);
            effect.PlayAfterDelay(0);
        }
        Settle(host);
        table.Measure($"{where}: and {Effects} effects", host);
        var clock = new SceneObject("Numbers").Add<Numbers>();
        clock.Battle = battle;
        Settle(host);
        table.Measure($"{where}: and 3 numbers", host);
        // The component reads the battle in its updates, so it goes before the battle is disposed.
        clock.Object.Destroy();
    }

    /// <summary>Pictures are loaded while the first frames pass.</summary>
    static void Settle(EngineHost host) => host.StepUntil(static () => false, seconds: 3);

    /// <summary>Three numbers are always in the air.</summary>
    sealed class Numbers : Component
    {
        float next;

        public Rehearsal Battle { get; set; } = null!;

        protected override void OnUpdate()
        {
            // The countdown starts at zero, so the first update already shows numbers; after that
            // 0.8 s pass between them.
            if ((next -= Time.Delta) > 0) return;
            next = 0.8f;
            foreach (var id in (long[])[4, 5, 6]) Battle[id].OnDidTakeDamage(1, false, false, null);
        }
    }
}
