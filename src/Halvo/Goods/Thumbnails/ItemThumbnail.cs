/*
 * Draws a thumbnail with the images of the interface, while ItemThumbnailBase decides what is
 * shown and passes it to the overrides here. Create is the way in: it instantiates the prefab
 * under a parent and sets the size before there is any data. Hide and the fades touch only
 * picture, ground and frame, not level, stars or slots.
 */
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>The thumbnail of the interface.</summary>
public sealed class ItemThumbnail : ItemThumbnailBase, IUiComponent
{
    public const float DefaultSize = 180;

    /// <summary>The letter of the size covers the left end of the band with the stars.</summary>
    const float BesideSize = 18;

    [Layout] Image background = null!;
    [Layout] Image image = null!;
    [Layout] Image frame = null!;
    [Layout] HalvoDigitController levelValue = null!;
    [Layout] StarRow rareValue = null!;
    [Layout] Image[] passiveEffectSlots = [];

    /// <summary>All that is tinted together: not the dark band under the stars.</summary>
    [Layout] Graphic[] coloritems = [];

    public enum SizeType
    {
        Size72x72 = 0,
        Size80x80 = 1,
        Size110x110 = 2,
        Size180x180 = 3,
    }

    public override Placement backgroundTrans => background.Rect;

    /// <summary>Tints the whole thumbnail; gives the tint of the ground.</summary>
    public override Color color
    {
        get => background.Color;
        set
        {
            foreach (var graphic in coloritems) graphic.Color = value;
        }
    }

    public static ItemThumbnail Create(SizeType sizeType, SceneObject parent)
    {
        var thumbnail = SceneObject.Instantiate(Assets.Load<ItemThumbnail>("Prefabs/Thumbnails/ItemThumbnail")!, parent);
        thumbnail.Rect.LocalPosition = Vector3.Zero;
        thumbnail.SetSizeType(sizeType);
        return thumbnail;
    }

    public override Sprite? GetItemSprite() => image.Sprite;

    public override void SetThumbnailFrame(Sprite? background, Sprite? frame)
    {
        this.background.ReplaceSprite(background);
        this.frame.ReplaceSprite(frame);
        // Set both ways, as the thumbnail may be reused: 18 for a frame with a size, back to 0 for
        // others.
        rareValue.Rect.X = IsSized(frame) ? BesideSize : 0;
    }

    public override void SetColors(Color backgroundColor, Color frameColor) => (background.Color, frame.Color) = (backgroundColor, frameColor);

    /// <summary>
    /// Clears the same three images that FadeIn brings back, so it prepares a fade from nothing.
    /// </summary>
    public void Hide() => image.Color = background.Color = frame.Color = TweenPreset.whiteClear;

    public Sequence FadeIn(float duration) => Fade(1, duration);

    public Sequence FadeOut(float duration) => Fade(0, duration);

    protected override void PutImage(Sprite? sprite)
    {
        image.ReplaceSprite(sprite);
        // The size follows the sprite: at a factor of 0.5, one 200 wide is shown 100 wide. A null
        // sprite has no size to read, so the old one stays.
        if (sprite != null) image.Rect.Size = sprite.Size * FactorOf(sprite);
    }

    protected override void TintImage(Color color) => image.Color = color;

    protected override void PutLevel(int level) => levelValue.number = level;

    protected override void PutRare(int rare) => rareValue.number = rare;

    /// <summary>
    /// The slot counts from 0 and must lie within passiveEffectSlots.
    /// </summary>
    protected override void PutSlot(int slot, bool isShown, Sprite? mark)
    {
        passiveEffectSlots[slot].Object.Active = isShown;
        if (mark != null) passiveEffectSlots[slot].ReplaceSprite(mark);
        // After the replacement, so that the size is that of the new mark.
        passiveEffectSlots[slot].SetNativeSize();
    }

    /// <summary>
    /// Join runs the later fades beside the first, so a duration of 0.3 takes 0.3 in all and not
    /// 0.9.
    /// </summary>
    Sequence Fade(float alpha, float duration) =>
        new Sequence().Append(image.FadeTo(alpha, duration)).Join(background.FadeTo(alpha, duration)).Join(frame.FadeTo(alpha, duration));
}
