using System.Collections.Generic;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What the ranks of a season earn, with the player's own marked.</summary>
public sealed class ArenaRewardPopup : PopupCustomContentBase<GeneralPopup>
{
    [Layout] ArenaRewardList rewardList = null!;

    public static void Open(ArenaRewardPopup template, UserArenaRankData arenaRank, ArenaSeasonData arenaSeason) => Managers.Get<GeneralPopupManager>()
        .Create(GeneralPopupManager.PopupDesign.CircleBlack).SetTitle("アリーナ報酬一覧").SetSubTitle($" {ArenaRankingPopupScene.Format(arenaSeason.startAt)} ～ {ArenaRankingPopupScene.Format(arenaSeason.battleEndAt)}")
        .SetCustomContent(template, new Param(arenaRank, arenaSeason)).SetButtonSetting(GeneralPopupButtonSetting.OnlyTopRightClose).SetSize(new(973, 548)).Open();

    public override void InitWithParam(object popupParam)
    {
        base.InitWithParam(popupParam);
        var param = (Param)popupParam;
        rewardList.Setup(param.arenaRank, param.arenaSeason);
    }

    public sealed record Param(UserArenaRankData arenaRank, ArenaSeasonData arenaSeason);
}

/// <summary>One band of ranks or, at the top, of places.</summary>
public sealed record ArenaRewardDetailData(User.ArenaRankCode rank, int? start, int? end, List<ProductDataWithAmount> products, bool isCurrent)
{
    public static List<ArenaRewardDetailData> OfSeason(int seasonId, UserArenaRankData mine)
    {
        var (bands, last) = (new List<ArenaRewardDetailData>(), 0);
        foreach (var section in MasterData.arenarankrewardsections.Where(row => row.arenaSeasonId == seasonId))
        {
            var (start, end) = (last + 1, section.lowestRank);
            var isCurrent = mine.rankCode == section.rankCode && (mine.rankCode != User.ArenaRankCode.RankS || start <= mine.rankOfRanking && mine.rankOfRanking <= end);
            bands.Add(new(section.rankCode, start, end, [.. MasterData.arenarankrewardsectionproducts.Where(row => row.sectionId == section.id)
                .Select(static row => new ProductDataWithAmount(row.productType, row.productNumber, row.amount, row.productParameters))], isCurrent));
            last = end ?? last;
        }
        return bands;
    }
}
