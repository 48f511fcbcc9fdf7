using System;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>The present box.</summary>
static class Gifts
{
    const int Days = 30;

    public static UserGiftData Add(World world, long owner, Product product, string explanation, DateTime now)
    {
        var gift = new UserGiftData
        {
            productType = product.productType,
            productNumber = product.productNumber,
            productParameters = product.productParameters,
            amount = product.amount,
            explanation = explanation,
            createdAt = now,
            expiresAt = now.AddDays(Days),
        };
        gift.id = world.Entries.Add(owner, EntryKind.Gift, gift, expiresAt: gift.expiresAt).Id;
        return gift;
    }

    /// <summary>What is left of a product of which only a part fitted.</summary>
    public static Product Rest(Product product, int pieces) =>
        product.productType is Product.Type.Coin or Product.Type.Stone or Product.Type.Ruby
            ? new Prize(product.productType, pieces)
            : new Prize(product.productType, product.productNumber, pieces, product.productParameters);
}
