/*
 * Obtains twelve effects from one pool, lays them out before a camera, lets them run for 120 steps
 * and times the drawn frame. Then it times taking a hit effect from the same pool and giving it
 * back, while the twelve are still out. No frame is stepped in that second part.
 */
using System.Numerics;
using Engine;
using Halvo;
using Halvo.Desktop;

namespace Bench;

/// <summary>A fight in which a lot is going on: twelve effects that run, drawn; then how long it takes to have one and give it back.</summary>
public sealed class EffectsBench : IBench
{
    /// <summary>
    /// Two names stand here twice, so the pool is asked for them again while the first ones are
    /// still out.
    /// </summary>
    static readonly string[] running =
    [
        "EF_dot_pa_loop", "EF_burn_pa_loop", "EF_hot_pa_loop", "EF_drug_pa_aura", "EF_charge_pa_wait", "EF_charge_pa_warning",
        "EF_battle_feeling_dying", "EF_status_ae_dome", "EF_status_ae_shackles", "EF_gravity_ae_field", "EF_dot_pa_loop", "EF_burn_pa_loop",
    ];

    public string Name => "effects";

    public void Run(Table table)
    {
        using var host = new EngineHost(new HostOptions { Content = Folders.Content, Window = true, Title = "bench" });
        Tour.Stage.OpenLayouts();
        HalvoAssetBundleManifest.Instance.RegisterAssetBundleDatabase([]);
        var eye = new SceneObject("Eye").Add<Camera>();
        eye.Placement.LocalPosition = new Vector3(0, 0, -10);
        using var pool = new BattleEffectController();
        for (var i = 0; i < running.Length; i++)
        {
            var effect = pool.Obtain(new BattleEffectData(new() { name = running[i] })).Result!;
            // Six to a row, by integer division: i = 7 is column 1 of row 1, at x = -2.4 and y =
            // 0.4.
            effect.Placement.LocalPosition = new Vector3(i % 6 * 1.6f - 4, i / 6 * 2.4f - 2, 0);
            (effect.scale, effect.loop) = (Vector3.One, true);
            effect.PlayAfterDelay(0);
        }
        for (var i = 0; i < 120; i++) host.Step();
        table.Measure($"{running.Length} effects running", host);
        var hit = new BattleEffectData(new() { name = "EF_hit_pa_middle" });
        table.Measure("one more, and back", () => pool.Obtain(hit).Result!.Return(), runs: 1000);
    }
}
