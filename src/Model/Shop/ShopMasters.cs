/*
 * Holds the shop's master rows and the spending limit of an age band. A multi product carries the
 * price and texts, while its contents are rows of their own that point back through
 * shopProductMultiId, so one product can have several contents.
 */
namespace Halvo.Models.Data;

public class ExchangeStoneToCoinData : MasterRow<ExchangeStoneToCoinData>
{
    public int stone { get; set; }
    public int coin { get; set; }
    public int bonusCoin { get; set; }
    public string explanation { get; set; }
    public int imageId { get; set; }
}

public class ShopProductMultiData : MasterRow<ShopProductMultiData>
{
    public string name { get; set; }
    public string explanation { get; set; }
    public int stone { get; set; }
    public int sortOrder { get; set; }
    public int imageId { get; set; }
}

public class ShopProductContentData : MasterRow<ShopProductContentData>, Product
{
    public int productNumber { get; set; }
    public Product.Type productType { get; set; }
    public ProductParametersData? productParameters { get; set; }
    public int amount { get; set; }
    public int shopProductMultiId { get; set; }

    /// <summary>
    /// Looks up by productNumber alone without asking productType, so read it where productType is
    /// Item.
    /// </summary>
    public ItemData? itemData => ItemData.Get(productNumber);
}

public class ShopAgeAuthTypeLimitAmountData
{
    public Shop.AgeAuthType ageAuthType { get; set; }
    public int? limitAmount { get; set; }  // yen a month; null: no limit
}
