/*
 * Holds the bundle and asset names for an image and takes the loaded sprite. ReplaceSource fills
 * the names first; EventPageContainerBase then loads the sprite and hands it to SetSprite.
 */
using Engine;

namespace Halvo.EventPage;

/// <summary>An image whose picture comes from a bundle of its own.</summary>
[PageElement]
public sealed class AssetBundleImageSupporter : PageContentsComponent
{
    [Layout] Image image = null!;
    /// <summary>
    /// Raw text from the page, which may hold placeholders; assetBundleName has the filled form.
    /// </summary>
    [Layout("assetBundleName")] string bundleSource = "";
    [Layout("assetName")] string assetSource = "";
    [Layout] bool isSetNativeSize = false;

    public string assetBundleName { get; private set; } = "";

    public string assetName { get; private set; } = "";

    public override void ReplaceSource(ReplaceDelegate replace) => (assetBundleName, assetName) = (replace(bundleSource), replace(assetSource));

    public void SetSprite(Sprite? sprite)
    {
        if (sprite == null)
        {
            // The message names the filled bundle and asset, so it tells which lookup came to
            // nothing.
            Log.Error($"画像が見つかりませんでした。 ABName:{assetBundleName} AssetName:{assetName} ImageName:{image.Object.Name}");
            image.Enabled = false;
            return;
        }
        image.ReplaceSprite(sprite);
        // Must follow the replacement, because the native size is that of the new sprite.
        if (isSetNativeSize) image.SetNativeSize();
    }

    public void RemoveImageSprite() => image.ReplaceSprite(null);
}
