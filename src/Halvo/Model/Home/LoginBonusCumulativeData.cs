/*
 * Describes the product granted at a given number of login days, with its acquire status, as
 * listed in LoginBonusData.
 */
namespace Halvo.Models.Data;

public partial class LoginBonusCumulativeData : Identifiable, Product
{
    public int id { get; set; }
    public int productNumber { get; set; }
    public Product.Type productType { get; set; }
    public ProductParametersData? productParameters { get; set; }
    public int amount { get; set; }
    public int loginDays { get; set; }
    public bool isFeatured { get; set; }
    public LoginBonus.AcquireStatus status { get; set; }
}
