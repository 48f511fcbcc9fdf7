using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The picture of one gacha.</summary>
public sealed class GachaBannerItem : BaseScript, IUiComponent
{
    static readonly Color Grey = Color.Parse("#7C7C86");

    readonly PictureSlot picture = new();

    [Layout] Image image = null!;
    [Layout] ColorTintGroup color = null!;

    GachaData? data;

    public void Setup(GachaData? data)
    {
        Object.Active = data != null;
        if (data == null || this.data == data && (picture.isLoading || image.Enabled)) return;
        this.data = data;
        image.Enabled = false;
        picture.Load(ct => RowPictures.Load($"gacha_image_{data.id}", $"gacha_image_{data.id}", Object, ct), sprite =>
        {
            image.ReplaceSprite(sprite);
            image.Enabled = sprite != null;
        });
    }

    public void SetScale(float scale)
    {
        Rect.LocalScale = new(scale, scale, 1);
        color.tintColor = scale < 1 ? Grey : Color.White;
    }

    /// <summary>What did not arrive is asked for again at the next showing.</summary>
    protected override void Format()
    {
        picture.Dispose();
        data = null;
        base.Format();
    }
}
