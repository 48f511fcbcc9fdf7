using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Hearing;

namespace Tour.Stops.Battle;

/// <summary>Every way in which a skill is performed, on the board of a battle, at the frames that tell it: 0 is the blow.</summary>
public sealed class SkillsStop : SampleStop
{
    const long Me = RehearsalLogic.Me, Momo = 2, Gou = 3, Shizuku = 4, Tetsu = 5;

    static readonly Area part = new(300, 110, 680, 470);
    static readonly int[] blow = [-8, 0, 2, 3, 5, 6, 8, 12, 18, 26];

    static readonly Scene[] scenes =
    [
        new("light", blow, () => new SkillScene(12002, Me, Tetsu).Hit(Tetsu, 60)) { Value = 80, Sound = "se_battle_hit_light" },
        new("normal", blow, () => new SkillScene(12002, Me, Tetsu).Hit(Tetsu, 180)) { Sound = "se_battle_hit_middle" },
        new("heavy", blow, () => new SkillScene(12002, Me, Tetsu).Hit(Tetsu, 486, hit => (hit.isCritical, hit.knockbackTo) = (true, new() { x = 6, y = 2 }))) { Value = 500, Sound = "se_battle_hit_hard" },
        new("additional", [-20, -10, 0, 4, 10, 15, 20, 30, 40, 60], () => new SkillScene(12002, Me, Tetsu).Hit(Tetsu, 180).Additional(Momo, Tetsu, 40).Additional(Gou, Tetsu, 50))
        {
            Prepare = battle =>
            {
                battle[Momo].MoveImmediately(5, 1);
                battle[Gou].MoveImmediately(6, 2);
            },
        },
        new("solo", [-38, -20, -10, -5, -2, 0, 3, 6, 10, 20], () => new SkillScene(2001, Me, Me)),
        new("tackle", [-38, -18, -10, -3, 0, 3, 6, 12, 20, 45], () => new SkillScene(13002, Me, Tetsu).Hit(Tetsu, 200, hit => hit.knockbackTo = new() { x = 6, y = 2 })),
        new("manipulate", [-25, -12, 0, 8, 15, 22, 25, 28, 32, 45], () => new SkillScene(94001, Me, Tetsu).Hit(Tetsu, 230)),
        new("shooting", [-38, -10, -4, 0, 4, 8, 10, 13, 18, 30], () => new SkillScene(32001, Me, Tetsu).Hit(Tetsu, 150)),
        new("draw", [-30, -20, -15, -6, -4, 2, 8, 13, 20, 30], () => new SkillScene(3006, Me, Shizuku).Hit(Shizuku, 80, hit => hit.drawTo = new() { x = 4, y = 2 })) { Prepare = battle => battle[Shizuku].MoveImmediately(7, 2) },
        new("throw", [-20, -15, -8, 0, 2, 5, 9, 14, 22, 40], () => new SkillScene(12001, Me, Tetsu).Hit(Tetsu, 150, hit => hit.knockbackTo = new() { x = 6, y = 2 })),
        new("cover", [-44, -40, -35, -10, 0, 4, 10, 15, 20, 28], () => new SkillScene(12002, Me, Tetsu).Hit(Shizuku, 90, hit => hit.coveredBattleCharacterId = Tetsu)),
        new("counter", [-8, 0, 4, 10, 20, 30, 34, 36, 40, 50], () => new SkillScene(12002, Me, Tetsu).Hit(Tetsu, 180).Counter(Tetsu, 60)),
        new("heal", [-38, -15, -8, 0, 8, 16, 20, 24, 28, 34], () => new SkillScene(2004, Me, Momo).Add(new() { toBattleCharacterId = Momo, healHp = 120 })) { Prepare = battle => battle[Momo].MoveImmediately(4, 1) },
        new("move", [-48, -25, -12, -4, 0, 2, 4, 6, 8, 12], () => new SkillScene(1007, Me, Me).Add(new() { toBattleCharacterId = Me, skillEffectType = BattleCharacter.SkillEffectType.Move, moveTo = new() { x = 5, y = 3 } })) { HasBlow = false },
        new("swap", [-30, -8, 0, 4, 9, 14, 19, 30, 47, 66], () => new SkillScene(3003, Me, Momo).Add(new() { toBattleCharacterId = Momo, skillEffectType = BattleCharacter.SkillEffectType.DefenseBuff }).Add(new() { toBattleCharacterId = Momo, isPositionSwapped = true }))
        {
            HasBlow = false,
            Prepare = battle => battle[Momo].MoveImmediately(4, 2),
        },
    ];

    public override string Name => "skills";

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        foreach (var scene in scenes)
        {
            using var battle = new Rehearsal(visitor.Host, new RehearsalLogic(), battle => battle.ShowPlates());
            scene.Prepare?.Invoke(battle);
            battle.stageScene.cameraController.Focus([battle[Me].character, battle[Tetsu].character]);
            visitor.Wait(1);
            Film(visitor, battle, scene);
        }
    }

    static void Film(Visitor visitor, Rehearsal battle, Scene scene)
    {
        using var ear = new Ear(visitor);
        var pictures = new Dictionary<int, Pixels>();
        var (frame, moment, heardAt) = (0, int.MaxValue, 0.0);
        var performer = battle[Me].avatarController;
        performer.avatar!.skeletonAnimation!.State!.EventPassed += (_, passed) => Mark(passed.Name == "impact");
        var places = ReadPlaces(battle);
        var hasEnded = scene.Make().Play(battle, 1, value: scene.Value);
        for (; !hasEnded() || frame <= moment + scene.Frames[^1] && moment != int.MaxValue; frame++)
        {
            visitor.Wait(1 / 30f);
            Mark(!scene.HasBlow && !places.SequenceEqual(ReadPlaces(battle)));
            if (moment == int.MaxValue || scene.Frames.Contains(frame - moment)) pictures[frame] = visitor.Host.Capture();
            if (moment == int.MaxValue) pictures.Remove(frame + scene.Frames[0] - 1);
            if (frame == 900) throw new TourException($"{scene.Name} does not end");
        }
        visitor.Sheet(scene.Name, 5, scene.Frames.Where(at => pictures.ContainsKey(moment + at)), at => pictures[moment + at], part);
        if (scene.Sound is { } sound) ear.Expect(sound, heardAt, alike: 0.6);

        void Mark(bool isNow)
        {
            if (isNow && moment == int.MaxValue) (moment, heardAt) = (frame, ear.Now);
        }
    }

    static Vector3[] ReadPlaces(Rehearsal battle) => [.. battle.playerController.players.Select(player => player.avatarController.Placement.Position)];

    sealed record Scene(string Name, int[] Frames, Func<SkillScene> Make)
    {
        public int Value { get; init; } = 200;

        /// <summary>Else 0 is when the first of them leaves his place.</summary>
        public bool HasBlow { get; init; } = true;

        /// <summary>What is heard of the blow.</summary>
        public string? Sound { get; init; }

        public Action<Rehearsal>? Prepare { get; init; }
    }
}
