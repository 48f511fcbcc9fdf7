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
        Open<UsualItemDetailPopupScene>(sceneManager, new UsualItemDetailPopupSceneParam(product, onClose));

    public static void Open(SceneManager sceneManager, ProductData product, ProductData.OnCloseDetail? onClose) =>
        Open<UsualItemDetailPopupScene>(sceneManager, new UsualItemDetailPopupSceneParam(product, onClose));

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        param = (UsualItemDetailPopupSceneParam)sceneParam;
    }

    protected override void Show()
    {
        itemThumbnail ??= ItemThumbnailWithAmount.Create(ItemThumbnail.SizeType.Size110x110, ItemThumbnailWithAmount.AmountType.ShowUnderBgBlack, itemThumbnailRoot);
        var product = param.productData;
        itemName.Value = product.GetName();
        explanation.Value = product.type == Product.Type.Character ? "" : product.GetExplanation();
        explanationRoot.Active = explanation.Value != "";
        limit.Object.Active = false;
        if (param.productDataWithAmount is not { } counted) itemThumbnail.SetData(product);
        else
        {
            itemThumbnail.SetData(counted);
            ShowLimit(counted.GetItemData());
        }
    }

    protected override void OnClosed()
    {
        sceneManager.RemoveScene(GetType());
        param.onClose?.Invoke();
    }

    void ShowLimit(ItemData? item)
    {
        if (item?.category != Item.Category.GachaTicket || MasterData.gachas.FirstOrDefault(gacha => gacha.ticketItemId == item.id) is not { } gacha) return;
        limit.Object.Active = true;
        limit.Value = "引換期限 " + gacha.endAt.ToString("yyyy/M/d HH:mm", CultureInfo.InvariantCulture);
    }
}
