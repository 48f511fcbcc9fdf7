using Ardun.Rendering;
using Engine;

namespace Halvo;

/// <summary>Keeps an attachment showing a sprite, wherever the atlas moves it.</summary>
public sealed class AttachmentBinding
{
    readonly AtlasRegionManager regions;
    DynamicBatchedSprite sprite;

    public AttachmentBinding(PictureAttachment attachment, DynamicBatchedSprite sprite, AtlasRegionManager regions)
    {
        (Attachment, this.sprite, this.regions) = (attachment, sprite, regions);
        Follow(sprite);
    }

    public PictureAttachment Attachment { get; }

    public void UpdateBinding(DynamicBatchedSprite? sprite)
    {
        if (sprite == this.sprite) return;
        Release();
        if (sprite == null) PlaceholderAttachmentLoader.SetPlaceholder(Attachment);
        else Follow(this.sprite = sprite);
    }

    public void Release() => sprite.SpriteChanged -= Apply;

    void Follow(DynamicBatchedSprite followed)
    {
        followed.SpriteChanged += Apply;
        Apply(followed);
    }

    void Apply(DynamicBatchedSprite changed)
    {
        if (changed.IsCreated) Attachment.Region = regions.CreateRegion(Attachment.Name, changed);
    }
}
