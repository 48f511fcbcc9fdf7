using System;
using Halvo.Models.Data;

namespace Halvo;

public class ProductDataWithAmount : ProductData
{
    public ProductDataWithAmount(Product.Type type, int productNumber, int amount, ProductParametersData? productParameters)
        : base(type, productNumber, productParameters) => this.amount = amount;

    public ProductDataWithAmount(ProductData product, int amount)
        : this(product.type, product.productNumber, amount, product.productParameters)
    {
    }

    public int amount { get; }

    public int GetRewardAmount() => type is Product.Type.Coin or Product.Type.Stone or Product.Type.Ruby
        ? productNumber * Math.Max(amount, 1)
        : amount;
}
