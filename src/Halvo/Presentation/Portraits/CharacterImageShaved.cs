using Engine;

namespace Halvo;

/// <summary>A portrait cut to a shape, in the size that the layout gives it.</summary>
public sealed class CharacterImageShaved : CharacterImageBase
{
    [Layout] ShavedImage image = null!;

    public override Graphic graphic => image;

    public override Sprite? sprite => image.sprite;

    public override void SetImageSprite(Sprite? sprite)
    {
        image.ReplaceSprite(sprite);
        image.MarkAll();
    }
}
