/*
 * Carries a product and the callback for closing to the popup. With an amount both product
 * properties hold the same object; without one productDataWithAmount stays null, which is how the
 * popup tells the cases apart.
 */
namespace Halvo;

public class UsualItemDetailPopupSceneParam
{
    /// <summary>
    /// The cast leads to the other constructor; without it the call would mean this one itself and
    /// not compile.
    /// </summary>
    public UsualItemDetailPopupSceneParam(ProductDataWithAmount product, ProductData.OnCloseDetail? onClose)
        : this((ProductData)product, onClose) => productDataWithAmount = product;

    public UsualItemDetailPopupSceneParam(ProductData product, ProductData.OnCloseDetail? onClose) => (productData, this.onClose) = (product, onClose);

    /// <summary>Null if the amount is not to be seen.</summary>
    public ProductDataWithAmount? productDataWithAmount { get; set; }

    public ProductData productData { get; set; }

    public ProductData.OnCloseDetail? onClose { get; set; }
}
