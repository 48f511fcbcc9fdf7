using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A player's class with its name, and behind them the rank in the arena.</summary>
public sealed class ClassRankSubHeader : ClassSubHeader
{
    [Layout] UiRect arenaRankRoot = null!;
    [Layout] ArenaRank? arenaRank = null;
    [Layout] UiRect arenaRankBg = null!;
    [Layout] float rankClassSpace = 7;
    [Layout] float rootOffset = 103;
    [Layout] float bgSizeOffset = 141;

    public void Setup(UserBattleRankData? battleRank, UserArenaRankData? arenaRank)
    {
        this.arenaRank?.Setup(arenaRank);
        Setup(battleRank);
        this.arenaRank?.OnFitSize();
        OnFitSize();
    }

    public override float OnFitSize()
    {
        var right = base.OnFitSize();
        if (arenaRank == null) return 0;
        arenaRankBg.X = right + rankClassSpace;
        arenaRankRoot.X = arenaRankBg.X + rootOffset;
        arenaRankBg.SetSizeDeltaX(arenaRank.rectTransform.Width + bgSizeOffset);
        return arenaRankRoot.X;
    }
}
