using Engine;

namespace Halvo;

/// <summary>Makes attachments without pictures: each figure puts in its own. What has none is not drawn.</summary>
public sealed class PlaceholderAttachmentLoader : IAttachmentMaker
{
    PlaceholderAttachmentLoader()
    {
    }

    public static PlaceholderAttachmentLoader Instance { get; } = new();

    public static void SetPlaceholder(Attachment? attachment)
    {
        if (attachment is PictureAttachment picture) picture.Region = null;
    }
}
