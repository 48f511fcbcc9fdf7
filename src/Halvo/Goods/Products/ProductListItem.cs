/*
 * Shows a product and its count in a cell of fixed size. The thumbnail is made at the first update
 * and reused for later data, while a tap goes to OpenDetail, which picks the popup by the
 * product's type.
 */
using System.Globalization;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A product and how many of it; a tap explains it.</summary>
public sealed class ProductListItem : ResizableScrollListItem<ProductListItemData>
{
    [Layout] Vector2 contentSize = new(121, 147);
    [Layout] UiRect thumbnailRoot = null!;
    [Layout] Text amount = null!;

    ItemThumbnail? itemThumbnail;

    public override Vector2 OnUpdateSize() => contentSize;

    [Layout] public void OnClickItem() => data?.product.OpenDetail(sceneManager, null);

    protected internal override void OnDidUpdateData()
    {
        // Without data the cell keeps what it showed.
        if (data is not { } shown) return;
        if (itemThumbnail == null)
        {
            itemThumbnail = ItemThumbnail.Create(ItemThumbnail.SizeType.Size110x110, thumbnailRoot.Object);
            (itemThumbnail.Placement.LocalPosition, itemThumbnail.Placement.LocalScale) = (Vector3.Zero, Vector3.One);
        }
        itemThumbnail.SetData(shown.product);
        // An amount of 12 reads "12個", whatever the culture of the device.
        amount.Value = string.Create(CultureInfo.InvariantCulture, $"{shown.product.amount}個");
        base.OnDidUpdateData();
    }
}
