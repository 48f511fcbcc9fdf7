using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Things that a battle can drop.</summary>
public sealed class StoryRewardConfirmDropItemList : BaseScript
{
    [Layout] SceneObject thumbnailRoot = null!;

    public void SetData(IEnumerable<DropItemProductData> products)
    {
        foreach (var product in products)
            ItemThumbnail.Create(ItemThumbnail.SizeType.Size80x80, thumbnailRoot).SetData(new ProductData(product.productType, product.productNumber)).SetOnClickDefault();
    }
}
