using System;
using System.Linq;
using Engine;
using Halvo;
using Halvo.BattleCore;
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
        var battle = new SampleBattle(visitor.Host, new SampleLogic(Battle.Type.Gvg, Friends(), HudStop.Rivals()));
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
        Play("handicap", () => overlay.PlayHandicapDisplay(Stronger(logic)), 30);
        battle.Run(3);
        ShowFactions();
        Play("turn", () => overlay.PlayInterTurnMessage(logic, false), 15, 25);
        Play("burst", () => overlay.PlayBurst(logic.enemyTeam!.GetActiveCharacters(), false, null, null), 18, 20);
        Play("ten", () => logic.SecondsLeft = 10.5f, 8);
        Play("three", () => logic.SecondsLeft = 3.5f, 4);
        logic.SecondsLeft = 20;
        Play("waiting", () => overlay.ShowSelectReservedWindow(DateTime.Now.AddSeconds(9.5), [logic.FindCharacter(2)!]), 20);
        overlay.HideSelectReservedWindow();
        battle.Run(0.5f);
        logic.myCharacter!.ToKnockOut(DateTime.Now);
        Play("reserve", () => overlay.ShowSelectReservedWindow(DateTime.Now.AddSeconds(9.5), [logic.myCharacter!]), 30);
        overlay.HideSelectReservedWindow();
        battle.Run(0.5f);
        Play("won", () => Finish(Battle.ResultType.Win), 36, 56, 50);
        battle.Run(5);
        Play("lost", () => Finish(Battle.ResultType.Lose), 36, 56);

        void Finish(Battle.ResultType outcome) => overlay.StartRoutine(overlay.CoPlayResultFinishAnimation(
            Emblem(5), outcome, true, 5, BattleTeam.ArenaTeam.None, [.. logic.friendTeam!.GetActiveCharacters().Select(static character => character.npc).OfType<NpcData>()], Decide(outcome), static () => { }));

        string Decide(Battle.ResultType outcome)
        {
            (logic.friendTeam!.knockOutCount, logic.enemyTeam!.knockOutCount) = outcome == Battle.ResultType.Win ? (3, 1) : (1, 3);
            return BattleDecision.Tell(outcome, logic.friendTeam, logic.enemyTeam);
        }

        void ShowFactions()
        {
            var banner = SceneObject.Instantiate<FactionBattleStart>(Layouts.Get("Battle/Moments/FactionBattleStart")!, overlay.safeAreaCanvasTransform.Object);
            banner.Play(Emblem(1), Emblem(5), 1, 5, FactionData.Get(1), FactionData.Get(5), null);
            visitor.WaitForLoading(1);
            banner.Play();
            battle.Run(2);
            visitor.Picture("factions");
            banner.Object.Destroy();
        }

        Sprite Emblem(int faction) => Stage.Picture($"faction_{faction}", "faction_emblem_size_500x500");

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

    /// <summary>The player has somebody in reserve.</summary>
    static BattleTeam Friends()
    {
        var reserve = SampleLogic.Player(1, Cast.Shizuku, "レン太", 0, 0, 900, 900);
        (reserve.id, reserve.status) = (9, BattleCharacter.Status.Waiting);
        return SampleLogic.Team("夕焼け組", Battle.OrderSequence.First, 2, SampleLogic.Player(1, Cast.Ren, "レン太", 3, 2, 880, 1000, 200), SampleLogic.Player(2, Cast.Momo, "もも缶", 2, 1, 742, 900),
            SampleLogic.Player(3, Cast.Gou, "ゴウ番長", 1, 3, 1080, 1240), reserve);
    }

    static BattleCoreCharacter Stronger(SampleLogic logic)
    {
        var data = SampleLogic.Player(1, Cast.Ren, "レン太", 3, 2, 1320, 1320);
        (data.isHandicapped, data.defense, data.power, data.technique) = (true, 84, 120, 96);
        (data.baseHp, data.baseDefense, data.basePower, data.baseTechnique) = (1100, 70, 100, 96);
        return new BattleCoreCharacter(data, logic.friendTeam!, false);
    }
}
