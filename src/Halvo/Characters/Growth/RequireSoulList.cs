using System;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What growing costs, one tile for each kind of soul.</summary>
public sealed class RequireSoulList : ResizableScrollList<RequireSoulListItemData>
{
    [Layout] RequireSoulListItem itemTemplate = null!;

    public void Show(GrowthCost cost)
    {
        ClearData();
        // Few tiles stand in the middle.
        firstMargin = MathF.Max(0, (scrollRect.Rect.Width - cost.Souls.Count * itemTemplate.OnUpdateSize().X) / 2);
        Append(cost.Souls.Select(soul => new RequireSoulListItemData(itemTemplate.Object, soul)));
        scrollRect.HorizontalPosition = 0;
    }
}

public sealed record RequireSoulListItemData(SceneObject itemPrefab, GrowthCost.Soul soul) : IResizableScrollListItemData;

public sealed class RequireSoulListItem : ResizableScrollListItem<RequireSoulListItemData>
{
    [Layout] Vector2 contentSize = new(118, 150);
    [Layout] SceneObject thumbnailRoot = null!;
    [Layout] Text amount = null!;
    [Layout] Text requiredAmount = null!;
    [Layout] SceneObject disableOverImage = null!;

    ItemThumbnail? thumbnail;

    public override Vector2 OnUpdateSize() => contentSize;

    [Layout]
    public void OnClickItem()
    {
        if (SoulData.Get(data!.soul.id)?.productData is { } product) new ProductDataWithAmount(product, data.soul.amount).OpenDetail(sceneManager, null);
    }

    protected internal override void OnDidUpdateData()
    {
        base.OnDidUpdateData();
        var soul = data!.soul;
        thumbnail ??= ItemThumbnail.Create(ItemThumbnail.SizeType.Size80x80, thumbnailRoot);
        thumbnail.Reset();
        thumbnail.SetData(SoulData.Get(soul.id)?.productData);
        amount.Value = $"所持{soul.amount}個";
        requiredAmount.Value = $"x{soul.requiredAmount}";
        requiredAmount.Color = soul.isShort ? Const.HalvoAlert : HouseColours.Ink;
        disableOverImage.Active = soul.isShort;
    }
}
