using Halvo;
using static Tour.Stops.Battle.Hud.SampleLogic;

namespace Tour.Stops.Battle.Hud;

using Battle = Halvo.Models.Data.Battle;

/// <summary>The head-up display of a faction battle.</summary>
public sealed class HudStop : SampleStop
{
    public override string Name => "hud";

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        var battle = new SampleBattle(visitor, new SampleLogic(Battle.Type.Gvg,
            Team("夕焼け組", Battle.OrderSequence.First, 2, Player(1, Cast.Ren, "レン太", 3, 2, 880, 1000, 200), Player(2, Cast.Momo, "もも缶", 2, 1, 742, 900), Player(3, Cast.Gou, "ゴウ番長", 1, 3, 1080, 1240)),
            Team("波止場組", Battle.OrderSequence.Second, 3, Player(4, Cast.Shizuku, "しずく氏", 6, 1, 655, 820), Player(5, Cast.Gou, "てつお", 5, 2, 96, 1100), Player(6, Cast.Ren, "カイザー", 7, 3, 790, 950))));
        battle.Window.AddScore(BattleScoreTotal.ScoreType.Attack, 120);
        battle.Window.AddScore(BattleScoreTotal.ScoreType.Coop, 45);
        battle.Run(visitor, 0.9f);
    }
}
