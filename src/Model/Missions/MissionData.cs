/*
 * Definitions of missions with their rewards. A mission is itself a Product, and its products list
 * holds further ones with their own amounts and sort order.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class MissionData : Identifiable, Product
{
    public int id { get; set; }
    public int productNumber { get; set; }
    public Product.Type productType { get; set; }
    public ProductParametersData? productParameters { get; set; }
    public int amount { get; set; }
    public Mission.Type type { get; set; }
    public int value { get; set; }
    public string leadText { get; set; }
    public string title { get; set; }
    public string? link { get; set; }
    public int sortOrder { get; set; }
    public List<MissionIncentiveData> products { get; set; }

    /// <summary>
    /// Makes a new object from the mission's own product fields at each call; the entries in
    /// products are not included.
    /// </summary>
    public ProductDataWithAmount GetRewardProductData() => new(productType, productNumber, amount, productParameters);
}

public class MissionIncentiveData : Product
{
    public int productNumber { get; set; }
    public Product.Type productType { get; set; }
    public ProductParametersData? productParameters { get; set; }
    public int amount { get; set; }
    public int sortOrder { get; set; }
}
