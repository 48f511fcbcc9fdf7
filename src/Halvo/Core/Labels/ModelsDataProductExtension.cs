/*
 * Turns a product into the game's product data; the two methods differ only in whether the amount
 * goes along.
 */
using Halvo.Models.Data;

namespace Halvo;

public static class ModelsDataProductExtension
{
    public static ProductData GetProductData(this Product product) => new(product.productType, product.productNumber, product.productParameters);

    public static ProductDataWithAmount GetProductDataWithAmount(this Product product) =>
        new(product.productType, product.productNumber, product.amount, product.productParameters);
}
