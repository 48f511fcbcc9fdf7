using Engine;

namespace Halvo;

/// <summary>A portrait through a window.</summary>
public sealed class CharacterImageMesh : CharacterImageBase
{
    [Layout] UIMeshImage image = null!;

    Sprite? shown;

    public override Graphic graphic => image;

    public override Sprite? sprite => shown.OrNull();

    public override void SetImageSprite(Sprite? sprite)
    {
        shown = sprite;
        if (sprite == null) return;
        image.SetTexture(sprite.Texture);
        image.Rect.Size = sprite.Size;
    }
}
