using Engine;

namespace Halvo;

/// <summary>A portrait within a polygon.</summary>
public sealed class CharacterImageMeshPolygon : CharacterImageBase
{
    [Layout] UIMeshPolygon image = null!;

    Sprite? shown;

    public override Graphic graphic => image;

    public override Sprite? sprite => shown.OrNull();

    public override void SetImageSprite(Sprite? sprite)
    {
        shown = sprite;
        if (sprite == null) return;
        image.ReplaceSprite(sprite);
        image.Rect.Size = sprite.Size;
    }
}
