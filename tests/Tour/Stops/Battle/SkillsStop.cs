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
    static readonly int[] blow = [-8, -2, 0, 1, 2, 3, 5, 6, 7, 8, 9, 11, 13, 15, 18, 22, 26, 30];

    static readonly (string Name, int Value, int[] Frames, Func<SkillScene> Make)[] scenes =
    [
        ("light", 80, blow, () => new SkillScene(12002, Me, Tetsu).Hit(Tetsu, 60)),
        ("normal", 200, blow, () => new SkillScene(12002, Me, Tetsu).Hit(Tetsu, 180)),
        ("heavy", 500, blow, () => new SkillScene(12002, Me, Tetsu).Hit(Tetsu, 486, hit => (hit.isCritical, hit.knockbackTo) = (true, new() { x = 7, y = 2 }))),
    ];

    public override string Name => "skills";

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        foreach (var (name, value, frames, make) in scenes)
        {
            using var battle = new Rehearsal(visitor.Host, new RehearsalLogic());
            battle.stageScene.cameraController.Focus([battle[Me].character, battle[Tetsu].character]);
            visitor.Wait(1);
            Film(visitor, name, frames, battle[Me].avatarController, make().Play(battle, 1, value: value));
        }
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
}
