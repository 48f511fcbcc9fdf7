using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Tour;
using Xunit;

namespace Halvo.Tests.Battles;

/// <summary>Fighters walk, fall, make room for others and stand still, whenever it happens.</summary>
public sealed class ActorTests : SkillTest
{
    const int LongestMove = 40;

    readonly Rehearsal battle;
    readonly RehearsalLogic logic;

    public ActorTests()
    {
        BaseScene.Start();
        battle = new Rehearsal(Host, logic = new RehearsalLogic());
    }

    public override void Dispose()
    {
        battle.Dispose();
        base.Dispose();
    }

    BattleGamePlayer Me => battle[RehearsalLogic.Me];

    /// <summary>Three ways of moving at once.</summary>
    int Scatter(List<string> ends)
    {
        Me.MoveForBattle(4, 3, null, null, () => ends.Add("jump"));
        var rivals = battle.playerController.enemies.ToList();
        rivals[0].Move(6, 4, () => ends.Add("walk"));
        rivals[1].MoveForBattle(7, rivals[1].viewPosition.y, null, null, () => ends.Add("dash"));
        rivals[1].Move(5, 2, () => ends.Add("walk back"));
        return 4;
    }

    void AssertSound(BattleGamePlayer player, string when)
    {
        Assert.False(player.IsMoving(), when);
        Assert.Equal((when, Color.White, Vector3.One), (when, player.avatarController.avatarColor, Vector3.Abs(player.avatarController.Placement.LocalScale)));
        var cell = player.viewPosition;
        if (player.isKnockedOutInView) Assert.True(player.worldPosition.Y > 1000 && cell.x == BattleUtil.UnsetCell, when);
        else Assert.Equal((when, BattleUtil.ToWorldPosition(cell.x, cell.y)), (when, player.avatarController.Placement.LocalPosition));
    }

    [Fact]
    public void FallsAtAnyFrameOfAMove()
    {
        for (var frame = 0; frame < LongestMove; frame++)
        {
            var ends = new List<string>();
            var moves = Scatter(ends);
            Frames(frame);
            foreach (var id in (long[])[1, 4, 5]) battle[id].KnockOut();
            Wait(() => ends.Count == moves);
            Frames(3);
            foreach (var player in battle.playerController.players) AssertSound(player, $"falls in frame {frame}");
            foreach (var character in logic.characters) character.Resurrect();
            battle.Run(battle.playerController.CoRefresh(battle));
            battle.playerController.AppearImmediatelyAll();
            Frames(2);
            foreach (var player in battle.playerController.players) AssertSound(player, $"is back after frame {frame}");
        }
    }

    [Fact]
    public void NextWaveTakesOverTheFallenAtAnyFrame()
    {
        var actors = battle.playerController.players.ToList();
        for (var frame = 0; frame < LongestMove; frame += 3)
        {
            Scatter([]);
            Frames(frame);
            foreach (var enemy in battle.playerController.enemies.ToList()) enemy.KnockOut();
            logic.BringNextWave(100 + frame * 10);
            battle.Run(battle.playerController.CoRefresh(battle));
            battle.playerController.AppearImmediatelyAll();
            Wait(() => !Me.IsMoving());
            Frames(2);
            Assert.Equal(actors, battle.playerController.players);
            Assert.Equal(logic.enemyTeam!.GetCharacters().Select(one => one.id), battle.playerController.enemies.Select(player => player.character.id).Order());
            foreach (var player in battle.playerController.players) AssertSound(player, $"wave after frame {frame}");
        }
    }

    [Fact]
    public void PausedMovesGoOn()
    {
        for (var frame = 0; frame < LongestMove; frame += 2)
        {
            var ends = new List<string>();
            var moves = Scatter(ends);
            Frames(frame);
            battle.playerController.SetAllAvatarTimeScale(0);
            Frames(80);
            battle.playerController.SetAllAvatarTimeScale(1);
            Wait(() => ends.Count == moves);
            Frames(2);
            foreach (var player in battle.playerController.players) AssertSound(player, $"paused in frame {frame}");
            battle.playerController.AppearImmediatelyAll();
            Frames(2);
        }
    }

    [Fact]
    public void MovesArePlayedInTheirOrder()
    {
        var told = new List<string>();
        Me.Move(5, 2, () => told.Add("walked"));
        Me.Jump(5, 4, to => told.Add("leaves"), () => told.Add("is there"), () => told.Add("landed"));
        Wait(() => !Me.IsMoving());
        Assert.Equal(["walked", "leaves", "is there", "landed"], told);
        told.Clear();
        Me.Move(0, 4, () => told.Add($"stopped at {BattleUtil.ToStageX(Me.worldPosition)}"));
        Frames(3);
        Me.MoveImmediately(7, 0);
        Wait(() => !Me.IsMoving());
        Assert.Equal("stopped at 4", Assert.Single(told));
        Assert.Equal(new IntVector2(7, 0), Me.viewPosition);
        AssertSound(Me, "put elsewhere");
    }
}
