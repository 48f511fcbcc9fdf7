/*
 * Describes an item kind; its product form is built on first read and then reused.
 */
namespace Halvo.Models.Data;

public class ItemData : MasterRow<ItemData>
{
    public string name { get; set; }
    public Item.Category category { get; set; }
    public string shortExplanation { get; set; }
    public string explanation { get; set; }

    private ProductData? _productData;

    public ProductData productData => _productData ??= new ProductData(this);
}
