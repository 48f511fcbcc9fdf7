using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What a battle can drop, the best first, each thing once.</summary>
public sealed class StoryRewardConfirmDropItemList : BaseScript
{
    [Layout] SceneObject thumbnailRoot = null!;

    public void SetData(IEnumerable<DropItemProductData> products)
    {
        foreach (var product in products.OrderByDescending(static product => product.sortOrder).DistinctBy(static product => (product.productType, product.productNumber)))
            ItemThumbnail.Create(ItemThumbnail.SizeType.Size80x80, thumbnailRoot).SetData(new ProductData(product.productType, product.productNumber)).SetOnClickDefault();
    }
}
