using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo;
using Halvo.Models.Data;

namespace Tour.Stops.Battle;

/// <summary>Every effect that master data names, as the pool of a battle lends it and the row places it: four moments of each.</summary>
public sealed class EffectsStop : SampleStop
{
    static readonly float[] moments = [0.07f, 0.1f, 0.16f, 0.24f];
    static readonly Area part = new(568 - 150, 320 - 118, 300, 330);

    /// <summary>What code shows, whatever master data says.</summary>
    static readonly string[] builtIn = ["EF_battle_feeling_dying", "EF_battle_move_smoke_run", "EF_battle_move_smoke_burst", "EF_battle_move_smoke_landing", "EF_status_ae_shackles", "EF_status_ae_dome"];

    public override string Name => "effects";

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        using var pool = new BattleEffectController();
        new Arena(visitor, 5, 3).Eye.FieldOfView = 22;
        var figure = Arena.Add(visitor, Cast.Ren, 0, 0);
        var named = MasterData.skillmotioneffects.Select(row => row.skillEffectData).Where(data => !data.isOnlySound).DistinctBy(data => data.name)
            .Concat(builtIn.Select(name => new BattleSkillEffectData(new() { name = name, spawnPos = 4, isTracking = true })));
        foreach (var sheet in named.OrderBy(data => data.name, StringComparer.Ordinal).Chunk(12).Index())
            Film(visitor, pool, figure, $"{sheet.Index + 1}", sheet.Item);
        Film(visitor, pool, figure, "aura", new[] { "Invoke", "Break", "BreakWithReleaseText", "Reflection" }.Select(show => new BattleSkillEffectData(
            new() { name = "EF_battle_passive_aura", animName = show, scale = 0.008f, isTracking = true, color = show == "Invoke" ? "#fff" : "#0f0" })));
    }

    static void Film(Visitor visitor, BattleEffectController pool, HalvoAvatarController figure, string title, IEnumerable<BattleSkillEffectData> effects)
    {
        BattleEffectBase? effect = null;
        visitor.Sheet(title, moments.Length * 3, effects.SelectMany(data => moments.Select((_, i) => (data, i))), step =>
        {
            if (step.i == 0)
            {
                pool.Return(ref effect);
                effect = Begin(visitor, pool, figure, step.data);
            }
            visitor.Wait(moments[step.i]);
        }, part);
        pool.Return(ref effect);
    }

    static BattleEffectBase Begin(Visitor visitor, BattleEffectController pool, HalvoAvatarController figure, BattleSkillEffectData data)
    {
        var obtained = pool.Obtain(data);
        visitor.WaitUntil(() => obtained.IsCompleted, data.name);
        if (obtained.Result is not { } effect || effect is BattleEmptyEffect) throw new TourException($"there is no effect {data.name}");
        effect.WarmUp(data, figure, isFor3dStage: true);
        // What flies or falls comes from where it begins to where he stands.
        var target = figure.Placement.Position + figure.Placement.DirectionToWorld(BattleEffectBaseExtension.centerOfAvatar);
        if (data.tween != BattleSkillEffectEnum.TweenType.Default && !data.isTracking) effect.MoveToByStraight(effect.Placement.Position - new Vector3(data.tween == BattleSkillEffectEnum.TweenType.Horizontal ? 2.5f : 0, 0, 0), target, data);
        if (effect is BattleStretchableEffect chain) chain.Play(1, 0.3f);
        else effect.Play(data, isPlaySe: false);
        return effect;
    }
}
