using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Tour;
using Xunit;

namespace Halvo.Tests.Battles;

/// <summary>Whatever happens in a skill, its performance ends and leaves everybody as the result says.</summary>
public sealed class PerformanceTests : SkillTest
{
    const int Scenes = 120;
    const int Blow = 1001;

    public PerformanceTests() => BaseScene.Start();

    [Fact]
    public void EveryResultIsShownToItsEnd()
    {
        for (var seed = 0; seed < Scenes; seed++)
        {
            using var battle = new Rehearsal(Host, new RehearsalLogic(), battle => battle.ShowPlates());
            var random = new RandomScene(battle, new Random(seed));
            Assert.True(EndsWithin(40, random.Scene.Play(battle, 1)), $"{seed} does not end: {random}");
            Check(battle, random, seed);
            foreach (var (id, left) in random.Remaining)
                Assert.True(battle[id].gaugeHp + battle[id].gaugeBarrier == left, $"{seed}: {id} has {battle[id].gaugeHp}+{battle[id].gaugeBarrier}, not {left}, after {random}");
        }
    }

    [Fact]
    public void NothingIsLeftOfOneCutShort()
    {
        for (var seed = 0; seed < Scenes; seed++)
        {
            using var battle = new Rehearsal(Host, new RehearsalLogic(), battle => battle.ShowPlates());
            var chance = new Random(seed);
            var random = new RandomScene(battle, chance);
            var hasEnded = random.Scene.Play(battle, 1);
            for (var left = chance.Next(150); left > 0 && !hasEnded(); left--) Host.Step();
            random.Scene.Leave();
            // The next one begins at once and hears nothing of it.
            var gauges = ReadGauges(battle);
            long[] standing = [.. random.Remaining.Keys.Where(id => random.Remaining[id] > 0)];
            var next = new SkillScene(Blow, standing[0], standing[1]).Hit(standing[1], 10);
            Assert.True(EndsWithin(10, next.Play(battle, 2)), $"{seed}: nothing goes on after {random}");
            gauges[standing[1]] -= 10;
            Assert.Equal(gauges, ReadGauges(battle));
            Check(battle, random, seed);
        }
    }

    static Dictionary<long, int> ReadGauges(Rehearsal battle) => battle.playerController.players.ToDictionary(player => player.character.id, player => player.gaugeHp + player.gaugeBarrier);

    /// <summary>Its end was told, everybody stands as he should, and soon nothing of it is to be seen any more.</summary>
    void Check(Rehearsal battle, RandomScene random, int seed)
    {
        Assert.True(random.Scene.Ends == 1, $"{seed} ends {random.Scene.Ends} times: {random}");
        foreach (var id in random.Remaining.Keys.Where(id => random.Remaining[id] > 0))
        {
            var (player, (x, y), name) = (battle[id], random.Cells[id], $"{seed}: {id} after {random}");
            Assert.True((player.viewPosition.x, player.viewPosition.y) == (x, y), $"{name} is on {player.viewPosition}, not {x}, {y}");
            var figure = player.avatarController;
            Assert.True(Vector3.Distance(figure.Placement.LocalPosition, BattleUtil.ToWorldPosition(x, y)) < 0.01f, $"{name} stands at {figure.Placement.LocalPosition}");
            Assert.True(Vector3.Abs(figure.Placement.LocalScale) == Vector3.One, $"{name} has the size {figure.Placement.LocalScale}");
            Assert.True(!figure.isPlayingSkill && figure.avatarColor == Color.White, name);
        }
        Assert.True(EndsWithin(5, () => Leftover == null), $"{seed} leaves {Leftover?.effectName}: {random}");
    }

    /// <summary>Somebody's feelings are his own business.</summary>
    static BattleEffectBase? Leftover => World.FindAll<BattleEffectBase>().FirstOrDefault(effect => effect.Object.ActiveInHierarchy && !effect.effectName!.Contains("_feeling_"));
}
