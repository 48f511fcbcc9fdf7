/*
 * Names the product whose purchase failed, and the reason.
 */
namespace Ardun.Purchasing;

public sealed class AppStorePurchaseError
{
    public string message = "";
    public string productId = "";
}
