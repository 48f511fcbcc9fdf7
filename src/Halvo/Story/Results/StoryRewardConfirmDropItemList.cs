using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Things that a battle can drop, below their heading. Without any there is no heading either.</summary>
public sealed class StoryRewardConfirmDropItemList : BaseScript
{
    [Layout] SceneObject thumbnailRoot = null!;

    public void SetData(IEnumerable<DropItemProductData> products, Action<ProductData> onClick)
    {
        Object.Active = products.Any();
        foreach (var product in products)
        {
            var thing = new ProductData(product.productType, product.productNumber);
            ItemThumbnail.Create(ItemThumbnail.SizeType.Size80x80, thumbnailRoot).SetData(thing).SetOnClick(() => onClick(thing));
        }
    }
}
