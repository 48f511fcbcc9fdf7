using Engine;

namespace Halvo;

/// <summary>A product for a row of a <see cref="ProductList"/>.</summary>
public sealed class ProductListItemData(SceneObject itemTemplate, ProductDataWithAmount product) : IResizableScrollListItemData
{
    public SceneObject itemPrefab { get; } = itemTemplate;

    public ProductDataWithAmount product { get; } = product;

    public ProductDataWithAmount GetProductData() => product;

    public ProductDataWithAmount GetProductDataWithAmount() => product;
}
