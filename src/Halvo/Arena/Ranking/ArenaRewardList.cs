using System.Linq;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed class ArenaRewardList : ResizableScrollList<ArenaRewardListItemData>
{
    [Layout] ArenaRewardListItem itemTemplate = null!;
    [Layout] SceneObject emptyLabel = null!;

    public void Setup(UserArenaRankData mine, ArenaSeasonData season)
    {
        ClearData();
        var bands = ArenaRewardDetailData.OfSeason(season.id, mine);
        emptyLabel.Active = bands.Count == 0;
        if (bands.Count > 0) Append(bands.Select(band => new ArenaRewardListItemData(itemTemplate.Object, band)), new(bands.FindLastIndex(static band => band.isCurrent) is var at and >= 0 ? at : 0, 0, 0, true));
    }
}

public sealed record ArenaRewardListItemData(SceneObject itemPrefab, ArenaRewardDetailData detailData) : IResizableScrollListItemData;

/// <summary>A heading, and below it the rewards in rows of seven.</summary>
public sealed class ArenaRewardListItem : ResizableScrollListItem<ArenaRewardListItemData>
{
    const int ItemPerLine = 7;
    const float ItemHeight = 146;
    const float CaptionHeight = 60;

    [Layout] Image rank = null!;

    /// <summary>From E to S.</summary>
    [Layout] Sprite[] rankSprites = [];

    [Layout] Text places = null!;
    [Layout] SceneObject you = null!;
    [Layout] SceneObject grid = null!;

    public override Vector2 OnUpdateSize() => new(920, (data!.detailData.products.Count + ItemPerLine - 1) / ItemPerLine * ItemHeight + CaptionHeight);

    protected internal override void OnDidUpdateData()
    {
        if (data is not { detailData: var band }) return;
        rank.Sprite = rankSprites[(int)band.rank - 1];
        you.Active = band.isCurrent;
        places.Value = band.rank != User.ArenaRankCode.RankS ? $"{band.rank.ToString()[^1]}ランク" : band.start == band.end ? $"{band.start}位" : $"{band.start}位～{(band.end is { } end ? $"{end}位" : "")}";
        foreach (var product in band.products)
            ItemThumbnailWithAmount.Create(ItemThumbnail.SizeType.Size110x110, ItemThumbnailWithAmount.AmountType.ShowUnderBgWhite, grid).SetData(product).SetOnClickDefault();
    }

    protected override void OnWillClearData()
    {
        for (var i = grid.Children.Count - 1; i >= 0; i--) grid.Children[i].Destroy();
    }
}
