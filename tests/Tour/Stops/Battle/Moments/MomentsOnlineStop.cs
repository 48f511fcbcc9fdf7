using System;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Battle.Hud;

namespace Tour.Stops.Battle.Moments;

using Battle = Halvo.Models.Data.Battle;

/// <summary>The same in a battle between two teams: the toss, start cells, handicap, the last seconds, a rival burst.</summary>
public sealed class MomentsOnlineStop : SampleStop
{
    public override string Name => "moments-online";

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        var battle = new SampleBattle(visitor.Host, new SampleLogic(Battle.Type.Gvg, HudStop.Friends(), HudStop.Rivals()));
        var (overlay, logic) = (battle.Window.overlay, battle.Logic);
        overlay.SetAssetWindow(null, battle.Open<BattleGvgAssetWindow>());
        Play("toss", () =>
        {
            overlay.PrepareStartMessage(logic, null);
            overlay.PlayStartMessage(logic);
        }, 12, 18, 30, 32, 43, 22);
        overlay.DestroyStartMessage();
        battle.Run(0.3f);
        Play("place", () => overlay.ShowInitialPositionMessage("夕焼け組", Battle.OrderSequence.First, DateTime.Now.AddSeconds(12)), 20);
        overlay.HideInitialPositionMessage();
        battle.Run(0.6f);
        Play("turn", () => overlay.PlayInterTurnMessage(logic, false), 15, 25);
        Play("burst", () => overlay.PlayBurst(logic.enemyTeam!.GetActiveCharacters(), false, null, null), 18, 20);
        Play("ten", () => logic.SecondsLeft = 10.5f, 8);
        Play("three", () => logic.SecondsLeft = 3.5f, 4);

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
