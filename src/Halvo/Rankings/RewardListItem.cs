using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A band of places with its prizes, as many in a line as fit on the shelf.</summary>
public sealed class RewardListItem : ResizableScrollListItem<RewardListItemData>
{
    const float Width = 796, CaptionHeight = 60, LineHeight = 146;

    [Layout] int itemPerLine = 6;
    [Layout] Image ribbon = null!;
    [Layout] Sprite[] ribbonSprites = [];
    [Layout] Text caption = null!;
    [Layout] UiRect shelf = null!;
    [Layout] SceneObject grid = null!;

    readonly List<ItemThumbnailWithAmount> thumbnails = [];

    int Lines => ((data?.band.products.Count ?? 0) + itemPerLine - 1) / itemPerLine;

    public override Vector2 OnUpdateSize() => new(Width, CaptionHeight + Lines * LineHeight);

    protected internal override void OnDidUpdateData()
    {
        var (band, products) = (data!.band, data.band.products);
        ribbon.Sprite = ribbonSprites[data.grade];
        caption.Value = band.start == band.end ? $"{band.start}位" : $"{band.start}位 ～ {band.end}位";
        shelf.Height = Lines * LineHeight + 20;
        for (var i = 0; i < Math.Max(products.Count, thumbnails.Count); i++)
        {
            if (i == thumbnails.Count) thumbnails.Add(ItemThumbnailWithAmount.Create(ItemThumbnail.SizeType.Size110x110, ItemThumbnailWithAmount.AmountType.ShowUnderBgBlack, grid));
            thumbnails[i].Object.Active = i < products.Count;
            if (i < products.Count) thumbnails[i].SetData(products[i]).SetOnClickDefault();
        }
        Layout.Mark(grid.Rect);
        base.OnDidUpdateData();
    }
}
