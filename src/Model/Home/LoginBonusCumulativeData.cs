/*
 * Describes the reward for a number of login days and whether it has been received, and can turn
 * it into a product with its amount.
 */
namespace Halvo.Models.Data;

public class LoginBonusCumulativeData : Identifiable, Product
{
    public int id { get; set; }
    public int productNumber { get; set; }
    public Product.Type productType { get; set; }
    public ProductParametersData? productParameters { get; set; }
    public int amount { get; set; }
    public int loginDays { get; set; }
    public bool isFeatured { get; set; }
    public LoginBonus.AcquireStatus status { get; set; }

    public LoginBonusCumulativeData()
    {
    }

    /// <summary>
    /// Leaves productParameters null, so set it afterwards for a product that needs it.
    /// </summary>
    public LoginBonusCumulativeData(int id, int loginDays, LoginBonus.AcquireStatus status, bool isFeatured,
        Product.Type productType, int productNumber, int amount)
    {
        this.id = id;
        this.loginDays = loginDays;
        this.status = status;
        this.isFeatured = isFeatured;
        this.productType = productType;
        this.productNumber = productNumber;
        this.amount = amount;
    }

    /// <summary>
    /// Builds a new object per call from the current values.
    /// </summary>
    public ProductDataWithAmount GetProductData() => new(productType, productNumber, amount, productParameters);
}
