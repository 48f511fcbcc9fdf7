using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A thumbnail with the amount on a bar below it.</summary>
public sealed partial class ItemThumbnailWithAmount : BaseScript, IUiComponent
{
    const int BarGap = 3;

    /// <summary>Between a long number and the ends of the bar.</summary>
    const int Margin = 4;

    [Layout] UiRect itemThumbnailRoot = null!;
    [Layout] UiRect amountRoot = null!;
    [Layout] Image amountBgImage = null!;
    [Layout] AutoNarrowText amountText = null!;

    ProductData? productData;
    ProductDataWithAmount? productDataWithAmount;

    public enum AmountType
    {
        ShowUnderBgWhite = 0,
        ShowUnderBgBlack = 1,
    }

    public ItemThumbnail itemThumbnail { get; private set; } = null!;

    public UiRect rectTransform => Rect;

    public static ItemThumbnailWithAmount Create(ItemThumbnail.SizeType sizeType, AmountType amountType, SceneObject parent)
    {
        var thumbnail = SceneObject.Instantiate(Assets.Load<ItemThumbnailWithAmount>("Prefabs/Thumbnails/ItemThumbnailWithAmount")!, parent);
        thumbnail.Rect.LocalPosition = Vector3.Zero;
        thumbnail.Arrange(sizeType, amountType);
        return thumbnail;
    }

    public ItemThumbnailWithAmount SetData(ProductDataWithAmount product)
    {
        Clear();
        productDataWithAmount = product ?? throw new ArgumentNullException(nameof(product), "ProductDataWithAmount is null.");
        // A character has no amount.
        ShowAmount(product.type == Models.Data.Product.Type.Character ? "" : product.GetDisplayAmount());
        itemThumbnail.SetData(product);
        return this;
    }

    public ItemThumbnailWithAmount SetData(ProductData? product)
    {
        Clear();
        productData = product;
        ShowAmount("");
        itemThumbnail.SetData(product);
        return this;
    }

    /// <summary>A tap tells what the thing is. To be called after the data have been set.</summary>
    public ItemThumbnailWithAmount SetOnClickDefault()
    {
        itemThumbnail.SetOnClickCustom(shown =>
        {
            if ((productDataWithAmount ?? productData ?? shown) is { } product) product.OpenDetail(sceneManager, null);
            else Debug.LogError("データがありません");
        });
        return this;
    }

    public ItemThumbnailWithAmount SetOnClickCustom(Action<ProductDataWithAmount> onClick)
    {
        itemThumbnail.SetOnClickCustom(_ =>
        {
            if (productDataWithAmount != null) onClick(productDataWithAmount);
            else Debug.LogError("データがありません");
        });
        return this;
    }

    void Clear()
    {
        (productData, productDataWithAmount) = (null, null);
        itemThumbnail.Reset();
        itemThumbnail.DisableTouch();
    }

    void ShowAmount(string text)
    {
        amountRoot.Object.Active = text != "";
        amountText.Value = text;
    }

    void Arrange(ItemThumbnail.SizeType sizeType, AmountType amountType)
    {
        var side = Enum.IsDefined(sizeType) ? sizeType.GetSize().X : throw new ArgumentException("UndefinedSizeType");
        var (ground, letters) = amountType switch
        {
            AmountType.ShowUnderBgWhite => (Const.HalvoWhite, Const.HalvoBlack),
            AmountType.ShowUnderBgBlack => (HouseColours.Ink, Const.HalvoWhite),
            _ => throw new ArgumentException("UndefinedAmoutType"),
        };
        var isLarge = sizeType == ItemThumbnail.SizeType.Size180x180;
        var bar = isLarge ? 34 : 20;
        itemThumbnailRoot.Size = new Vector2(side);
        itemThumbnailRoot.Y = -side / 2;
        // Its ground reaches up behind the frame's lower edge.
        amountRoot.AnchoredPosition = new Vector2(0, -side - BarGap);
        amountRoot.Size = new Vector2(side, bar);
        amountBgImage.Color = ground;
        amountText.Color = letters;
        amountText.Size = isLarge ? 30 : 18;
        amountText.SetMaxLength(side - 2 * Margin);
        Rect.Size = new Vector2(side, side + BarGap + bar);
        itemThumbnail = ItemThumbnail.Create(sizeType, itemThumbnailRoot.Object);
        itemThumbnail.Rect.AnchoredPosition = Vector2.Zero;
    }
}
