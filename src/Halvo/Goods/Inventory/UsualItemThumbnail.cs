/*
 * Shows a product and its amount in a row of the inventory. It is made for the pool, and a row
 * that obtains it calls SetData, whose overloads for souls and items end in the one for products.
 * The inner ItemThumbnail is made at the first SetData and then kept for later products.
 */
using Ardun.Collections;
using Engine;

namespace Halvo;

/// <summary>A thing that the player has, with its amount; dark if he has none. A tap explains it.</summary>
public sealed class UsualItemThumbnail : BaseScript, IReusable, IUiComponent
{
    static readonly Color missing = new(0.5f, 0.5f, 0.5f);

    [Layout] ColorTintGroup color = null!;
    [Layout] SceneObject itemThumbnailRoot = null!;
    [Layout] Text amount = null!;
    [Layout] Image acountBgImage = null!;

    ItemThumbnail? itemThumbnail;
    ProductDataWithAmount? product;
    /// <summary>
    /// The parent at creation, to which GoHome returns it so that it outlives the row that borrowed
    /// it.
    /// </summary>
    SceneObject? home;

    public UiRect cachedRectTransform => Rect;

    public UsualItemThumbnail SetData(SoulDataWithAmount soul) => SetData(soul.productDataWithAmount);

    public UsualItemThumbnail SetData(ItemDataWithAmount item) => SetData(item.productDataWithAmount);

    public UsualItemThumbnail SetData(ProductDataWithAmount product)
    {
        itemThumbnail ??= ItemThumbnail.Create(ItemThumbnail.SizeType.Size80x80, itemThumbnailRoot);
        // SetData gives up before its own reset while an image is loading, so a thumbnail in reuse
        // is reset here first.
        itemThumbnail.Reset();
        itemThumbnail.SetData(product);
        amount.Value = product.GetDisplayAmount();
        // Follows the creation of the inner thumbnail, whose graphics do not exist before the
        // first call.
        color.UpdateGraphics(includeInactive: false);
        color.tintColor = product.HaveOneOrMore() ? Color.White : missing;
        this.product = product;
        return this;
    }

    public UsualItemThumbnail SetAmoutBackgroundColor(Color color)
    {
        acountBgImage.Color = color;
        return this;
    }

    [Layout]
    public void OnClickThumbnail()
    {
        if (product != null) UsualItemDetailPopupScene.Open(sceneManager, product, null);
    }

    public void Cleanup()
    {
    }

    public void Reset()
    {
    }

    /// <summary>Back to where it was made.</summary>
    internal void GoHome()
    {
        if (home != null) Object.SetParent(home);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        home = Object.Parent;
    }
}
