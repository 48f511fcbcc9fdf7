/*
 * Tells which product's thumbnail belongs in this place. ReplaceSource reads the product number
 * from the page's text before EventPageContainerBase creates the thumbnail below this object.
 */
using System.Globalization;
using Engine;

namespace Halvo.EventPage;

/// <summary>A place for the thumbnail of a product.</summary>
[PageElement]
public sealed class ItemThumbnailSupporter : PageContentsComponent
{
    [Layout("productNumber")] string source = "";

    /// <summary>See <see cref="Models.Data.Product.Type"/>.</summary>
    [Layout] public int productTypeNumber { get; private set; }

    /// <summary>See <see cref="ItemThumbnail.SizeType"/>.</summary>
    [Layout] public int sizeType { get; private set; }

    public int productNumber { get; set; }

    public override void ReplaceSource(ReplaceDelegate replace)
    {
        // Text that is no integer, an empty one included, keeps the earlier number, which is 0 if
        // none was set.
        if (int.TryParse(replace(source), NumberStyles.Integer, CultureInfo.InvariantCulture, out var parsed)) productNumber = parsed;
    }
}
