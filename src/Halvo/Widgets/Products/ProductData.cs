using Halvo.Models.Data;

namespace Halvo;

/// <summary>A thing the player can receive, own or buy, as screens show it.</summary>
public class ProductData
{
    public ProductData(Product.Type type, int productNumber, ProductParametersData? productParameters = null)
    {
        this.type = type;
        this.productNumber = productNumber;
        this.productParameters = productParameters;
    }

    public ProductData(ItemData item) : this(Product.Type.Item, item.id)
    {
    }

    public ProductData(SoulData soul) : this(Product.Type.Soul, soul.id)
    {
    }

    public ProductData(BattleItemData battleItem) : this(Product.Type.BattleItem, battleItem.id)
    {
    }

    public Product.Type type { get; }
    public int productNumber { get; }
    public ProductParametersData? productParameters { get; }

    public ItemData? GetItemData() => type == Product.Type.Item ? ItemData.Get(productNumber) : null;

    public SoulData? GetSoulData() => type == Product.Type.Soul ? SoulData.Get(productNumber) : null;
}
