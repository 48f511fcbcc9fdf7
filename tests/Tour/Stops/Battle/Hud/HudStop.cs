using System.Linq;
using Halvo;
using Halvo.BattleCore;
using static Tour.Stops.Battle.Hud.SampleLogic;

namespace Tour.Stops.Battle.Hud;

using Battle = Halvo.Models.Data.Battle;

/// <summary>The head-up display of a faction battle: the player's turn, a blow, a fall, the rivals' turn.</summary>
public sealed class HudStop : SampleStop
{
    public override string Name => "hud";

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        var battle = new SampleBattle(visitor.Host, new SampleLogic(Battle.Type.Gvg, Friends(), Rivals()));
        var (window, logic) = (battle.Window, battle.Logic);
        window.AddScore(BattleScoreTotal.ScoreType.Attack, 120);
        window.AddScore(BattleScoreTotal.ScoreType.Coop, 45);
        battle.Run(0.9f);
        visitor.Picture("turn");

        var (me, friend) = (logic.myCharacter!, logic.friendTeam!.GetCharacters().Last());
        var (weak, other) = (logic.FindCharacter(5)!, logic.FindCharacter(4)!);
        window.OnComboSkillReceive(27, 1, 5, 30, true);
        for (var hit = 0; hit < 5; hit++)
        {
            window.OnComboSkillPlay(1);
            battle.Run(0.1f);
        }
        window.OnAdditionalAttackBegin(other, weak, null, false);
        window.OnSpeakEvent(BattleSpeakManager.Type.BattleStart, null, null, null, default);
        battle.Master.PlayEmoticon(battle.Master.playerController.players.First(player => player.character == friend), new EmoticonType(EmoticonType.MultiPlayerId.Nice));
        visitor.WaitForLoading(0.3f);
        battle.Run(0.7f);
        window.OnAdditionalAttackImpact(weak);
        battle.Run(0.07f);
        visitor.Picture("blow");

        window.OnOrderActionEnd();
        window.OnAdditionalAttackEnd();
        window.OnWillKnockOut(weak);
        battle.Run(0.5f);
        visitor.Picture("out");
        battle.Run(1.4f);
        visitor.Picture("soul");

        logic.UpdateTurn(4, Battle.OrderSequence.Second);
        (logic.SecondsLeft, _) = (7.5f, me);
        window.PlayInterTurnEffect(logic, newWave: false);
        window.OnWillOrderStart();
        battle.Run(1.2f);
    }

    public static BattleTeam Friends() => Team("夕焼け組", Battle.OrderSequence.First, 2,
        Player(1, Cast.Ren, "レン太", 3, 2, 880, 1000, 200), Player(2, Cast.Momo, "もも缶", 2, 1, 742, 900), Player(3, Cast.Gou, "ゴウ番長", 1, 3, 1080, 1240));

    public static BattleTeam Rivals() => Team("波止場組", Battle.OrderSequence.Second, 3,
        Player(4, Cast.Shizuku, "しずく氏", 6, 1, 655, 820), Player(5, Cast.Gou, "てつお", 5, 2, 96, 1100), Player(6, Cast.Ren, "カイザー", 7, 3, 790, 950));
}
