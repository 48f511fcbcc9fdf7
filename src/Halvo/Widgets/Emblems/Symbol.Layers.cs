/*
 * Loads and tints the three layers of an emblem separately. The Update methods each serve one
 * layer, and the three-part LoadImage and SetColor pass through them. Picture and colour don't
 * wait for each other: a colour goes straight to the image, and a finished load leaves it as it
 * is.
 */
using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class Symbol
{
    [Layout] Image layer1 = null!;
    [Layout] Image layer2 = null!;
    [Layout] Image layer3 = null!;

    /// <summary>
    /// Built on first use rather than in OnCreate, so it works for calls that come earlier,
    /// provided the layout's images are set.
    /// </summary>
    LayerData[]? layers;

    /// <summary>From the front to the back.</summary>
    LayerData[] Layers => layers ??= [new(layer1), new(layer2), new(layer3)];

    LayerData Back => Layers[2];

    public void UpdateFrontImage(int? imageId) => LoadImage(Layers[0], imageId);

    public void UpdateMiddleImage(int? imageId) => LoadImage(Layers[1], imageId);

    public void UpdateBackImage(int? imageId) => LoadImage(Layers[2], imageId);

    public void UpdateFrontColor(int? colorId) => SetColor(layer1, colorId);

    public void UpdateMiddleColor(int? colorId) => SetColor(layer2, colorId);

    public void UpdateBackColor(int? colorId) => SetColor(layer3, colorId);

    public void LoadImage(int? front, int? middle, int? back)
    {
        UpdateFrontImage(front);
        UpdateMiddleImage(middle);
        UpdateBackImage(back);
    }

    public void SetColor(int? front, int? middle, int? back)
    {
        UpdateFrontColor(front);
        UpdateMiddleColor(middle);
        UpdateBackColor(back);
    }

    /// <summary>White without a colour.</summary>
    static void SetColor(Image layer, int? colorId) =>
        layer.Color = colorId is { } id && ColorData.Get(id) is { } row ? row.GetColor32() : Color.White;

    static void LoadImage(LayerData layer, int? imageId)
    {
        layer.Slot.Cancel();
        // Only the id that the layer already holds is shown at once; for null or another id the
        // layer is hidden, so an old picture doesn't stand in while the new one loads.
        layer.Image.Object.Active = imageId != null && imageId == layer.ImageId;
        if (imageId is not { } id || layer.Image.Object.Active) return;
        layer.ImageId = null;
        layer.Slot.Load(token => SymbolExt.LoadSymbolAsync(token, layer.Image.Object, id), sprite =>
        {
            if (sprite == null) return;
            layer.Image.Object.Active = true;
            layer.Image.ReplaceSprite(sprite);
            layer.Image.SetNativeSize();
            // Set only after the sprite is in place. A load that yields null leaves the layer
            // hidden and without an id, so the next request for the same id tries again.
            layer.ImageId = id;
        });
    }

    sealed class LayerData(Image image)
    {
        public Image Image { get; } = image;

        public PictureSlot Slot { get; } = new();

        /// <summary>What is shown or was shown last.</summary>
        public int? ImageId { get; set; }
    }
}
