using System;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Battle.Hud;
using static Tour.Stops.Battle.Hud.SampleLogic;

namespace Tour.Stops.Battle.Moments;

using Battle = Halvo.Models.Data.Battle;

/// <summary>What takes the whole screen in a quest: its opening, turns and waves, a burst, the boss, both ends.</summary>
public sealed class MomentsQuestStop : SampleStop
{
    public override string Name => "moments-quest";

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        var battle = new SampleBattle(visitor.Host, new SampleLogic(Battle.Type.Pve, HudStop.Friends(),
            Foes(Foe(1, 901001, 5, 2, 410, 500), Foe(2, 901002, 7, 3, 300, 600), Foe(3, 910000303, 6, 1, 5210, 9000, isBoss: true))));
        var overlay = battle.Window.overlay;
        overlay.SetAssetWindow(battle.Open<BattlePveAssetWindow>(), null);
        Play("opening", () =>
        {
            overlay.PrepareStartMessage(battle.Logic, null);
            visitor.WaitForLoading();
            overlay.PlayPveStart();
        }, 3, 7, 16);
        World.Find<BattlePveStart>()!.PlayGameStartAnimation();
        battle.Run(0.1f);
        visitor.Picture("opening-leaves");
        overlay.DestroyStartMessage();
        Play("turn", () => overlay.PlayInterTurnMessage(battle.Logic, false), 15, 25);
        Play("wave", () => overlay.PlayInterTurnMessage(battle.Logic, true), 17, 2, 25, 32);
        Play("burst", () => overlay.PlayBurst(battle.Logic.friendTeam!.GetActiveCharacters(), true, null, null), 8, 4, 9, 20);
        Play("boss", () => overlay.PlayBossAppearMessage(battle.Logic.questBattleStartDisplayData!.enemyDescription, 8001), 20, 28, 30, 60);
        var rage = new UserCoroutine(overlay.CoPlayBossBuchikireCutIn(null, NpcData.Get(8001), 5));
        visitor.WaitUntil(() => !rage.MoveNext() || World.Find<BattleBossBuchikireCutIn>() is { currentFrame: > 8 }, "the boss's rage");
        visitor.Picture("rage-1");
        visitor.WaitUntil(() => !rage.MoveNext() || World.Find<BattleBossBuchikireCutIn>() is { currentFrame: > 30 }, "the boss's rage");
        visitor.Picture("rage-2");
        visitor.WaitUntil(() => !rage.MoveNext(), "its end");
        Play("over", overlay.PlayQuestGameOver, 14, 20, 40);
        World.Find<BattleQuestGameOver>()!.Object.Active = false;
        Play("clear", overlay.PlayQuestClear, 17, 22);

        // After so many frames each time.
        void Play(string name, Action start, params int[] frames)
        {
            start();
            visitor.WaitForLoading(0);
            for (var i = 0; i < frames.Length; i++)
            {
                battle.Run(frames[i] * Const.spf);
                visitor.Picture($"{name}-{i + 1}");
            }
        }
    }
}
