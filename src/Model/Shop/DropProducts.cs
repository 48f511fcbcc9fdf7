/*
 * Describes products that drop, once as a master row and once as a plain record of a drop. Both
 * implement Product, so code written against that interface can take either.
 */
namespace Halvo.Models.Data;

public class DropItemProductData : MasterRow<DropItemProductData>, Product
{
    public int productNumber { get; set; }
    public Product.Type productType { get; set; }
    public ProductParametersData? productParameters { get; set; }
    public int amount { get; set; }
    public int productSeriesId { get; set; }
    public int sortOrder { get; set; }
    public Product.DropItemBackLightColorType backLightId { get; set; }
}

/// <summary>
/// Not a master row: it adds how the drop was handed over, with separate amounts for received and
/// gift.
/// </summary>
public class DroppedProductData : Product
{
    public int productNumber { get; set; }
    public Product.Type productType { get; set; }
    public ProductParametersData? productParameters { get; set; }
    public int amount { get; set; }
    public Battle.DropItemType dropItemType { get; set; }
    public bool isOverflow { get; set; }
    public int receivedAmount { get; set; }
    public int giftAmount { get; set; }
}
