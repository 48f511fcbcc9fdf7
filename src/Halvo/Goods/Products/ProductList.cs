using Engine;

namespace Halvo;

/// <summary>A scrolling list of products with their counts.</summary>
public sealed class ProductList : ResizableScrollList<ProductListItemData>
{
    [Layout] public ProductListItem itemTemplate { get; private set; } = null!;
}
