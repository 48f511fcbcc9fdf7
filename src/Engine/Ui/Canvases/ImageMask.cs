namespace Engine;

/// <summary>Multiplies what lies below it by the alpha of a picture, stretched over its rectangle. The innermost one counts.</summary>
[PageElement]
public class ImageMask : MaskComponent
{
    /// <summary>The picture of the image beside it unless set.</summary>
    [Layout]
    public Sprite? Sprite { get; set; }

    private protected override void Describe() => Mask.Picture = Sprite.OrNull() ?? Get<Image>()?.Sprite;
}
