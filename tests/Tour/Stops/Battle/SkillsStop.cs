using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo;
using Halvo.Models.Data;

namespace Tour.Stops.Battle;

/// <summary>Every way in which a skill is performed, on the board of a battle, at the frames that tell it; 0 is the blow.</summary>
public sealed class SkillsStop : SampleStop
{
    const long Me = RehearsalLogic.Me, Momo = 2, Gou = 3, Shizuku = 4, Tetsu = 5, Kaiser = 6;

    static readonly Area part = new(380, 130, 600, 420);
    static readonly int[] blow = [-8, -2, 0, 1, 2, 3, 5, 6, 7, 8, 9, 12, 13, 15, 18, 22, 26, 30];

    static readonly int[] explore = [.. Enumerable.Range(0, 36).Select(i => -40 + i * 5)];

    static readonly Scene[] scenes =
    [
        new("light", blow, () => new SkillScene(12002, Me, Tetsu).Hit(Tetsu, 60)) { Value = 80 },
        new("normal", blow, () => new SkillScene(12002, Me, Tetsu).Hit(Tetsu, 180)),
        new("heavy", blow, () => new SkillScene(12002, Me, Tetsu).Hit(Tetsu, 486, hit => (hit.isCritical, hit.knockbackTo) = (true, new() { x = 6, y = 2 }))) { Value = 500 },
        new("additional", explore, () => new SkillScene(12002, Me, Tetsu).Hit(Tetsu, 180).Additional(Momo, Tetsu, 40).Additional(Gou, Tetsu, 50))
        {
            Prepare = battle =>
            {
                battle[Momo].MoveImmediately(5, 1);
                battle[Gou].MoveImmediately(6, 2);
            },
        },
        new("solo", explore, () => new SkillScene(2001, Me, Me)),
        new("tackle", explore, () => new SkillScene(13002, Me, Tetsu).Hit(Tetsu, 200, hit => hit.knockbackTo = new() { x = 6, y = 2 })),
        new("manipulate", explore, () => new SkillScene(94001, Me, Tetsu).Hit(Tetsu, 230)),
        new("shooting", explore, () => new SkillScene(32001, Me, Tetsu).Hit(Tetsu, 150)),
        new("draw", explore, () => new SkillScene(3006, Me, Shizuku).Hit(Shizuku, 80, hit => hit.drawTo = new() { x = 4, y = 2 })) { Prepare = battle => battle[Shizuku].MoveImmediately(7, 2) },
        new("throw", explore, () => new SkillScene(12001, Me, Tetsu).Hit(Tetsu, 150, hit => hit.knockbackTo = new() { x = 6, y = 2 })),
        new("cover", explore, () => new SkillScene(12002, Me, Tetsu).Hit(Shizuku, 90, hit => hit.coveredBattleCharacterId = Tetsu)),
        new("counter", explore, () => new SkillScene(12002, Me, Tetsu).Hit(Tetsu, 180).Counter(Tetsu, 60)),
        new("heal", explore, () => new SkillScene(2004, Me, Momo).Add(new() { toBattleCharacterId = Momo, healHp = 120 })),
        new("move", explore, () => new SkillScene(1007, Me, Me).Add(new() { toBattleCharacterId = Me, skillEffectType = BattleCharacter.SkillEffectType.Move, moveTo = new() { x = 5, y = 3 } })),
        new("swap", explore, () => new SkillScene(3003, Me, Momo).Add(new() { toBattleCharacterId = Momo, skillEffectType = BattleCharacter.SkillEffectType.DefenseBuff }).Add(new() { toBattleCharacterId = Momo, isPositionSwapped = true })),
    ];

    public override string Name => "skills";

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        foreach (var scene in scenes)
        {
            using var battle = new Rehearsal(visitor.Host, new RehearsalLogic(), ShowPlates);
            scene.Prepare?.Invoke(battle);
            battle.stageScene.cameraController.Focus([battle[Me].character, battle[Tetsu].character]);
            visitor.Wait(1);
            Film(visitor, scene.Name, scene.Frames, battle[Me].avatarController, scene.Make().Play(battle, 1, value: scene.Value));
            battle.overAvatarUiManager!.Object.Parent!.Destroy();
        }
    }

    static void ShowPlates(Rehearsal battle)
    {
        var canvas = new SceneObject("OverAvatars").Add<Canvas>();
        canvas.Order = 30;
        var plates = SceneObject.Instantiate<BattleOverAvatarUiManager>(Layouts.Get("Battle/Hud/OverAvatars")!, canvas.Object);
        plates.Setup(Camera.Main!, battle.stageScene.camera3d, battle);
        battle.overAvatarUiManager = plates;
        battle.Windows.Add(plates);
    }

    static void Film(Visitor visitor, string name, int[] frames, HalvoAvatarController performer, Func<bool> hasEnded)
    {
        var pictures = new Dictionary<int, Pixels>();
        var (frame, blow) = (0, int.MaxValue);
        performer.avatar!.skeletonAnimation!.State!.EventPassed += (_, passed) => blow = passed.Name == "impact" ? Math.Min(blow, frame) : blow;
        for (; !hasEnded() || frame < blow + frames[^1] && blow != int.MaxValue; frame++)
        {
            visitor.Wait(1 / 30f);
            if (blow == int.MaxValue || frames.Contains(frame - blow)) pictures[frame] = visitor.Host.Capture();
            if (blow == int.MaxValue) pictures.Remove(frame + frames[0] - 1);
            if (frame == 900) throw new TourException($"{name} does not end");
        }
        visitor.Sheet(name, 6, frames.Where(at => pictures.ContainsKey(blow + at)), at => pictures[blow + at], part);
    }

    sealed record Scene(string Name, int[] Frames, Func<SkillScene> Make)
    {
        public int Value { get; init; } = 200;

        public Action<Rehearsal>? Prepare { get; init; }
    }
}
