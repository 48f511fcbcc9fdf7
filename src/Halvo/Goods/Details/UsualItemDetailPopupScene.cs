/*
 * Shows name, explanation and picture of a product. The chosen overload of Open decides whether an
 * amount is seen, as Show branches on productDataWithAmount. Show makes the thumbnail before it
 * calls one of the Set methods, which need it. Only a counted product of type Item goes on to
 * SetItemData, which may add the limit of a ticket.
 */
using System.Globalization;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Tells what an item, a soul, a currency or an emblem is.</summary>
public class UsualItemDetailPopupScene : PopupSceneRoot
{
    [Layout] Text itemName = null!;
    [Layout] Text explanation = null!;
    [Layout] SceneObject explanationRoot = null!;
    [Layout] SceneObject itemThumbnailRoot = null!;

    /// <summary>Until when a ticket is taken.</summary>
    [Layout] Text limit = null!;

    ItemThumbnailWithAmount? itemThumbnail;

    protected UsualItemDetailPopupSceneParam param { get; private set; } = null!;

    public static void Open(SceneManager sceneManager, ProductDataWithAmount product, ProductData.OnCloseDetail? onClose) =>
        Open<UsualItemDetailPopupScene>(sceneManager, new UsualItemDetailPopupSceneParam(product, PopupRoom.Make(onClose)));

    /// <summary>
    /// The declared type of the argument picks the overload: a ProductDataWithAmount held in a
    /// ProductData variable comes here and shows no amount.
    /// </summary>
    public static void Open(SceneManager sceneManager, ProductData product, ProductData.OnCloseDetail? onClose) =>
        Open<UsualItemDetailPopupScene>(sceneManager, new UsualItemDetailPopupSceneParam(product, PopupRoom.Make(onClose)));

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        param = (UsualItemDetailPopupSceneParam)sceneParam;
    }

    /// <summary>
    /// Can be called again to change the product, but only after Show, which makes the thumbnail.
    /// </summary>
    public void SetProductDataWithAmount(ProductDataWithAmount product)
    {
        ShowTexts(product);
        itemThumbnail!.SetData(product);
    }

    public void SetProductData(ProductData product)
    {
        ShowTexts(product);
        itemThumbnail!.SetData(product);
    }

    /// <summary>A ticket says until when it is taken.</summary>
    public void SetItemData(ProductData product)
    {
        // Has to follow ShowTexts, which hides the limit; on this early return it stays as it was.
        if (product.GetItemData() is not { } item)
        {
            Debug.LogError("itemData == null");
            return;
        }
        limit.Object.Active = false;
        // Takes the first gacha that uses this ticket. Any other item, or a ticket that no gacha
        // takes, leaves the limit hidden.
        if (item.category != Item.Category.GachaTicket || MasterData.gachas.FirstOrDefault(gacha => gacha.ticketItemId == item.id) is not { } gacha) return;
        limit.Object.Active = true;
        // Month and day have no leading zero, hours and minutes do. The invariant culture keeps
        // the separators the same in all languages of the device.
        limit.Value = "引換期限 " + gacha.endAt.ToString("yyyy/M/d HH:mm", CultureInfo.InvariantCulture);
    }

    protected override void Show()
    {
        // Made once; a later Show reuses it.
        itemThumbnail ??= ItemThumbnailWithAmount.Create(ItemThumbnail.SizeType.Size110x110, ItemThumbnailWithAmount.AmountType.ShowUnderBgBlack, itemThumbnailRoot);
        if (param.productDataWithAmount is { } counted)
        {
            SetProductDataWithAmount(counted);
            if (counted.type == Product.Type.Item) SetItemData(counted);
        }
        else SetProductData(param.productData);
    }

    protected override void OnClosed()
    {
        // The runtime type lets a derived popup remove itself. The callback comes after the
        // removal, so it may open another popup of this type.
        sceneManager.RemoveScene(GetType());
        param.onClose?.Invoke();
    }

    void ShowTexts(ProductData product)
    {
        itemName.Value = product.GetName();
        // Characters have none.
        explanation.Value = product.type == Product.Type.Character ? "" : product.GetExplanation();
        // Without a text its frame goes too.
        explanationRoot.Active = explanation.Value != "";
        limit.Object.Active = false;
    }
}
