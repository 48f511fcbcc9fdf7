using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>The thumbnail as sprites in the world, for pictures that are drawn apart from the interface.</summary>
public sealed class ItemThumbnailSpriteRenderer : ItemThumbnailBase
{
    [Layout] SpriteRendererSupporter srSupporter = null!;
    [Layout] SpriteRenderer background = null!;
    [Layout] SpriteRenderer image = null!;
    [Layout] SpriteRenderer frame = null!;
    [Layout] SpriteRendererNumber levelValue = null!;
    [Layout] SpriteRendererNumber rareValue = null!;
    [Layout] SpriteRenderer[] passiveEffectSlots = [];
    [Layout] SpriteRenderer[] coloritems = [];

    public override Placement backgroundTrans => background.Placement;

    public override Color color
    {
        get => background.Color;
        set
        {
            foreach (var item in coloritems.Length > 0 ? coloritems : [.. Object.GetAllBelow<SpriteRenderer>()]) item.Color = value;
        }
    }

    public static ItemThumbnailSpriteRenderer Create(ItemThumbnail.SizeType sizeType, SceneObject parent)
    {
        var thumbnail = SceneObject.Instantiate(Assets.Load<ItemThumbnailSpriteRenderer>("Prefabs/Thumbnails/ItemThumbnail_sr")!, parent);
        thumbnail.Placement.LocalPosition = Vector3.Zero;
        thumbnail.SetSizeType(sizeType);
        return thumbnail;
    }

    public override Sprite? GetItemSprite() => image.Sprite;

    public override void SetRenderSetting(int orderInLayer, MaskMode maskInteraction)
    {
        (srSupporter.orderInLayer, srSupporter.maskInteraction) = (orderInLayer, maskInteraction);
        srSupporter.Setup();
    }

    public override void SetThumbnailFrame(Sprite? background, Sprite? frame)
    {
        this.background.ReplaceSprite(background);
        this.frame.ReplaceSprite(frame);
    }

    public override void SetColors(Color backgroundColor, Color frameColor) => (background.Color, frame.Color) = (backgroundColor, frameColor);

    protected override void PutImage(Sprite? sprite)
    {
        image.ReplaceSprite(sprite);
        if (sprite != null) image.Placement.LocalScale = new Vector3(FactorOf(sprite));
    }

    protected override void TintImage(Color color) => image.Color = color;

    protected override void PutLevel(int level) => levelValue.number = level;

    protected override void PutRare(int rare) => rareValue.number = rare;

    protected override void PutSlot(int slot, bool isShown, Sprite? mark)
    {
        passiveEffectSlots[slot].Object.Active = isShown;
        if (mark != null) passiveEffectSlots[slot].ReplaceSprite(mark);
    }
}
