using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo;
using Halvo.Models.Data;

namespace Tour.Stops.Battle;

/// <summary>Every way in which a skill is performed, on the board of a battle.</summary>
public sealed class SkillsStop : SampleStop
{
    const long Me = RehearsalLogic.Me, Momo = 2, Gou = 3, Shizuku = 4, Tetsu = 5, Kaiser = 6;

    static readonly (string Name, Func<SkillScene> Make)[] scenes =
    [
        ("normal", () => new SkillScene(12002, Me, Tetsu).Hit(Tetsu, 180)),
    ];

    public override string Name => "skills";

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        foreach (var (name, make) in scenes)
        {
            using var battle = new Rehearsal(visitor.Host, new RehearsalLogic());
            battle.stageScene.cameraController.Focus([battle[Me].character, battle[Tetsu].character]);
            visitor.Wait(1);
            var hasEnded = make().Play(battle, 1);
            visitor.Sheet(name, 6, Enumerable.Range(0, 48), _ => visitor.Wait(0.1f));
            visitor.WaitUntil(hasEnded, $"{name} ends");
        }
    }
}
