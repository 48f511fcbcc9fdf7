using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>
/// A portrait in its full size. The layout may give it an image; without one it makes its own, which stands on the lower edge of the
/// rectangle.
/// </summary>
public sealed class CharacterImage : CharacterImageBase
{
    [Layout] Image? image;

    public override Graphic graphic => Picture;

    public override Sprite? sprite => Picture.Sprite;

    Image Picture => image ??= MakeImage();

    public override void SetImageSprite(Sprite? sprite)
    {
        Picture.ReplaceSprite(sprite);
        Picture.SetNativeSize();
    }

    Image MakeImage()
    {
        var made = new SceneObject("Image", Object).Add<Image>();
        made.Touchable = false;
        made.Rect.AnchorMin = made.Rect.AnchorMax = made.Rect.Pivot = new Vector2(0.5f, 0);
        made.Rect.AnchoredPosition = Vector2.Zero;
        return made;
    }
}
